import type { NicheKey } from '@/contract/niche';
import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import type { Strings } from '@/strings/stringsFor';

type Examples = Strings['nicheExamples'];
export type ExampleKey = keyof Examples['neutral'];

/** What a form shows as an example; a niche may have its own. */
export function nicheExample({ byNiche, neutral }: Examples, niche: NicheKey | null, key: ExampleKey) {
  const own: Partial<Record<NicheKey, Partial<Examples['neutral']>>> = byNiche;
  return (niche && own[niche]?.[key]) || neutral[key];
}

export const useCurrentNiche = () => useCurrent().current?.niche ?? null;

/** Examples for the forms of the current community. */
export function useNicheExample() {
  const { nicheExamples } = useStrings();
  const niche = useCurrentNiche();
  return (key: ExampleKey) => nicheExample(nicheExamples, niche, key);
}

import type { Strings } from '@/strings/Strings';

/** What new members of a niche are asked. */
export interface NicheQuestion {
  key: string;
  prompt: string;
  options: { value: string; label: string }[];
}

const KEYS = { parenting_kids: 'child_age', exam_prep: 'exam', languages: 'level' } as const;

const isAsked = (niche: string | null | undefined): niche is keyof typeof KEYS =>
  Boolean(niche) && Object.hasOwn(KEYS, niche!);

/** The question of a niche; nothing for niches that ask none. */
export function memberQuestionOf(
  niche: string | null | undefined,
  { niche: { questions } }: Pick<Strings, 'niche'>,
): NicheQuestion | undefined {
  if (!isAsked(niche)) return undefined;
  const { prompt, options } = questions[niche];
  return {
    key: KEYS[niche],
    prompt,
    options: Object.entries(options).map(([value, label]) => ({ value, label })),
  };
}

/** What a stored answer says. */
export const optionLabel = (question: NicheQuestion, value: string) =>
  question.options.find((option) => option.value === value)?.label ?? value;

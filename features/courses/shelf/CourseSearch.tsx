import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { RoundIconButton } from '@/kit/buttons/RoundIconButton';
import { toHref } from '@/shell/toHref';

export const SEARCH_HREF = toHref('/(app)/discover?search=1');

/** Courses are found by the app's one search. */
export function CourseSearch() {
  const router = useRouter();
  const { home } = useStrings();
  return <RoundIconButton icon="search" label={home.search} onPress={() => router.push(SEARCH_HREF)} />;
}

import { useStrings } from '@/core/locale/useStrings';
import { byCode } from '@/strings/byCode';

/** What people call a topic. */
export function useTopicWord() {
  const { topics } = useStrings().shell.find;
  return (key: string) => byCode(topics, key) ?? key;
}

/*
 * One centred line below the rows, which says either that more is loading or that scrolling brings
 * more.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';

const LINE = { textAlign: 'center', paddingVertical: 14 } as const;

export function MoreLine({ loading }: { loading: boolean }) {
  const words = useStrings().homeChats;
  return (
    <Text variant="m" style={LINE}>
      {loading ? words.loadingMore : words.scrollMore}
    </Text>
  );
}

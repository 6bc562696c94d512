import { useStrings } from '@/core/locale/useStrings';

import { Note } from '../cards/Note';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';

/** Under a field: what somebody else has written there meanwhile. One's own words stay in the field. */
export function StandsNow({ text }: { text: string | undefined }) {
  const { standsNow, standsEmpty } = useStrings().forms;
  if (text === undefined) return null;
  return (
    <Note tone="gold" kitIcon="edit" title={standsNow}>
      <Text selectable style={typeStyle('meta')}>
        {text || standsEmpty}
      </Text>
    </Note>
  );
}

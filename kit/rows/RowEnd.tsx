import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { Count } from '../marks/Count';
import { Icon } from '../icons/Icon';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

export function TimeLabel({ text, on = false }: { text: string; on?: boolean }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={1} style={[typeStyle('time'), { color: on ? c.primary : c.meta }]}>
      {text}
    </Text>
  );
}

interface RowEndProps {
  time?: string | null;
  count?: number;
  /** Lights the time up; by itself it does so when there is a count. */
  on?: boolean;
  muted?: boolean;
}

/** The end of a list row: when it last moved, and how much is new. */
export function RowEnd({ time, count = 0, on, muted = false }: RowEndProps) {
  const { c } = useTheme();
  const { unread } = useStrings().switchCommunity;
  return (
    <View style={styles.end}>
      {time || muted ? (
        <View style={styles.line}>
          {muted ? <Icon name="bell-off" size={13} color={c.ink3} /> : null}
          {time ? <TimeLabel text={time} on={on ?? count !== 0} /> : null}
        </View>
      ) : null}
      {count === 0 ? null : (
        <View role="img" aria-label={unread(count)}>
          <Count n={count} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: 'flex-end', gap: 5, flexShrink: 0 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});

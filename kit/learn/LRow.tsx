import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import { Press } from '../press/Press';
import type { PressProps } from '../press/pressFeel';
import { Text } from '../text/Text';
import { useRowLines } from '../text/textSize';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface LRowProps extends Pick<PressProps, 'onPress' | 'onPressIn' | 'onLongPress'> {
  /** An `LDisc`, a person or a money mark. */
  leading?: ReactNode;
  title: ReactNode;
  /** Small words above the title. */
  label?: string;
  meta?: ReactNode;
  /** More small lines, one for each text. */
  metas?: readonly string[];
  under?: ReactNode;
  /** A small button or an `LTag`. */
  right?: ReactNode;
  chevron?: boolean;
  /** Sets everything to the top. */
  top?: boolean;
  /** Title and meta take the lines they need. */
  wrap?: boolean;
  style?: StyleProp<ViewStyle>;
}

const isText = (node: ReactNode) => typeof node === 'string' || typeof node === 'number';

function Words({ title, label, meta, metas, under, wrap }: LRowProps) {
  const { c } = useTheme();
  const few = useRowLines();
  const lines = wrap ? undefined : few;
  const small = [styles.meta, { color: c.meta }];
  return (
    <View style={styles.grow}>
      {label ? <Text style={[typeStyle('label'), { color: c.meta }]}>{label}</Text> : null}
      {isText(title) ? (
        <Text numberOfLines={lines} style={[typeStyle('row'), { color: c.ink }]}>
          {title}
        </Text>
      ) : (
        title
      )}
      {isText(meta) && meta !== '' ? (
        <Text numberOfLines={lines} style={[small, label ? styles.tight : null]}>
          {meta}
        </Text>
      ) : (
        meta || null
      )}
      {metas?.map((line) => (
        <Text key={line} numberOfLines={few} style={small}>
          {line}
        </Text>
      ))}
      {under}
    </View>
  );
}

export function LRow(props: LRowProps) {
  const { leading, right, chevron = false, top = false, style, onPress, onPressIn, onLongPress } = props;
  const { c } = useTheme();
  const frame = [styles.row, top && styles.top, style];
  const body = (
    <>
      {leading}
      <Words {...props} />
      {right}
      {chevron ? <KitIcon name="chev" size={20} color={c.ink3} /> : null}
    </>
  );
  if (!onPress && !onLongPress) return <View style={frame}>{body}</View>;
  return (
    <Press
      role="button"
      feel="row"
      {...{ onPress, onPressIn, onLongPress }}
      style={({ pressed }) => [frame, pressed && { backgroundColor: c.inset }]}
    >
      {body}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 16 },
  top: { alignItems: 'flex-start' },
  grow: { flex: 1, minWidth: 0 },
  meta: { ...typeStyle('rowMeta'), marginTop: 2 },
  tight: { marginTop: 0 },
});

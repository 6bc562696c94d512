import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/kit/cards/Card';
import { type AnyIconName, AnyIcon } from '@/kit/icons/AnyIcon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { instantPress } from '@/kit/press/instantPress';
import { Press } from '@/kit/press/Press';
import { useDescribed } from '@/kit/press/useDescribed';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface InRowProps {
  icon?: AnyIconName;
  iconColor?: string;
  title: string;
  meta?: string | null;
  metaTone?: string;
  /** Takes the place of the arrow. */
  right?: ReactNode;
  onPress?: () => void;
  /** "field": a label over its value. "question" and "add": the rows of a form that is being made. */
  look?: 'row' | 'add' | 'field' | 'question';
}

/** One row of a `RowsCard`. */
export function InRow({ icon, iconColor, title, meta, metaTone, right, onPress, look = 'row' }: InRowProps) {
  const { c } = useTheme();
  const { control, words } = useDescribed(meta);
  const isField = look === 'field';
  const isAdd = look === 'add';
  const body = (
    <>
      {icon ? (
        <AnyIcon name={icon} size={isAdd ? 18 : 20} color={isAdd ? c.primary : (iconColor ?? c.primary)} />
      ) : null}
      <View style={styles.words}>
        <Text
          numberOfLines={isField ? 1 : 2}
          style={
            isField
              ? [typeStyle('label'), { color: c.ink3 }]
              : [typeStyle(look === 'question' ? 'item' : 'row'), { color: isAdd ? c.primary : c.ink }]
          }
        >
          {title}
        </Text>
        {meta ? (
          <Text
            {...words}
            numberOfLines={isField ? 2 : 3}
            style={[
              typeStyle(isField ? 'value' : look === 'question' ? 'metaTight' : 'meta'),
              { color: metaTone ?? (isField ? c.ink : c.meta) },
            ]}
          >
            {meta}
          </Text>
        ) : null}
      </View>
      {right ?? (onPress && !isAdd ? <KitIcon name="chev" size={16} color={c.ink3} /> : null)}
    </>
  );
  const frame = [styles.row, look !== 'row' && styles.tight];
  if (!onPress) return <View style={frame}>{body}</View>;
  return (
    <Press
      {...instantPress}
      {...control}
      role="button"
      aria-label={title}
      feel="row"
      onPress={onPress}
      style={({ pressed }) => [frame, pressed && { backgroundColor: c.inset }]}
    >
      {body}
    </Press>
  );
}

/** Rows in one block, with a hairline between neighbours. */
export const RowsCard = ({ children }: { children?: ReactNode }) => (
  <Card kind="list" divided>
    {children}
  </Card>
);

type BlockRowProps = Pick<InRowProps, 'icon' | 'iconColor' | 'title' | 'meta' | 'right' | 'onPress'>;

/** A row that stands alone. */
export const BlockRow = (row: BlockRowProps) => (
  <Card kind="list">
    <InRow {...row} />
  </Card>
);

/** A small caption over a block of rows. */
export function Micro({ children }: { children: string }) {
  const { c } = useTheme();
  return (
    <Text role="heading" style={[typeStyle('kick'), { color: c.ink3, marginLeft: 4 }]}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14, paddingHorizontal: 16 },
  tight: { paddingVertical: 11 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});

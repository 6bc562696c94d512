/*
 * Lists items with two arrows each and reports a press as an id and a direction. It keeps no order
 * of its own: rows change place only when the parent passes the items in a new order.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';

interface ReorderProps {
  items: { id: string; title: string }[];
  /**
   * -1 is one place up, towards the start of the list; 1 is one place down.
   */
  onMove: (id: string, delta: -1 | 1) => void;
}

/** Modules or lessons, each with a step up and a step down. */
export function Reorder({ items, onMove }: ReorderProps) {
  const { c } = useTheme();
  const { moveUp, moveDown } = useStrings().courseEditor;
  // At an edge the arrow is disabled as well as dimmed, so a move past the end is not sent. The
  // first row cannot go up nor the last one down, and a lone item has both arrows off.
  const arrow = (id: string, label: string, delta: -1 | 1, atEdge: boolean) => (
    <Press
      role="button"
      aria-label={label}
      disabled={atEdge}
      onPress={() => onMove(id, delta)}
      style={[styles.arrow, { backgroundColor: c.inset }, atEdge && styles.off]}
    >
      <KitIcon name={delta < 0 ? 'chevUp' : 'chevDown'} size={20} color={c.ink} />
    </Press>
  );
  return (
    <Card kind="list" divided>
      {items.map(({ id, title }, place) => (
        <Row
          key={id}
          wrap
          title={title}
          right={
            <View style={styles.arrows}>
              {arrow(id, moveUp(title), -1, place === 0)}
              {arrow(id, moveDown(title), 1, place === items.length - 1)}
            </View>
          }
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  arrows: { flexDirection: 'row', gap: 8 },
  arrow: { width: 42, height: 42, borderRadius: 21, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.35 },
});

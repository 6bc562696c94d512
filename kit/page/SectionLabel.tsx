import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Button } from '../buttons/Button';
import { useInCard, useOnPopup } from '../contexts';
import type { KitIconName } from '../icons/kitIcons';
import { headingBlock } from './purposeBlocks';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { gap } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

interface SectionLabelProps {
  text: string;
  /** "100+" where nobody has counted further. */
  count?: number | string;
  meta?: string;
  /** At the line's end. An action takes the place of this and of `meta`. */
  trailing?: ReactNode;
  action?: string;
  onAction?: () => void;
  actionIcon?: KitIconName;
  actionMini?: boolean;
  /** A line under the heading. */
  sub?: string;
  /** Nothing stands above it. */
  first?: boolean;
  tight?: boolean;
  /** The gap that the container puts around it. */
  parentGap?: number;
}

function marginsOf({ first, tight, parentGap = 0 }: SectionLabelProps): ViewStyle {
  return {
    marginTop: first ? 0 : Math.max(0, gap.micTop - parentGap),
    marginBottom: (tight ? gap.micTight : gap.micBottom) - parentGap,
  };
}

/** The heading of a section of a page. */
export function SectionLabel(props: SectionLabelProps) {
  const { text, count, meta, trailing, action, onAction, actionIcon, sub } = props;
  const { c } = useTheme();
  const inCard = useInCard();
  const onPopup = useOnPopup();
  const margins = { ...marginsOf(props), marginHorizontal: inCard || onPopup ? 0 : 12 };
  const quiet = [typeStyle('meta'), { color: c.meta }];
  const row = (
    <View style={[styles.row, !sub && margins]}>
      <Text
        role="heading"
        numberOfLines={1}
        style={[typeStyle('section'), meta && !action ? styles.beside : styles.title, { color: c.ink }]}
      >
        {text}
        {count === undefined ? null : <Text style={quiet}>{`  ${count}`}</Text>}
      </Text>
      {meta && !action ? (
        <Text numberOfLines={1} style={[quiet, styles.meta]}>
          {meta}
        </Text>
      ) : null}
      {action ? (
        <Button
          variant="mini"
          miniTone={inCard ? 'soft' : 'w'}
          title={action}
          kitIcon={actionIcon}
          onPress={onAction}
        />
      ) : (
        trailing
      )}
    </View>
  );
  if (!sub) return row;
  return (
    <View style={[{ gap: 2 }, margins]}>
      {row}
      <Text style={quiet}>{sub}</Text>
    </View>
  );
}
headingBlock(SectionLabel);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, minWidth: 0 },
  // Where both do not fit, the heading keeps its words.
  beside: { flexGrow: 1, flexShrink: 0, maxWidth: '70%' },
  meta: { flexShrink: 1, minWidth: 0, marginLeft: 'auto' },
});

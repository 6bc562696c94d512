import { StyleSheet, View } from 'react-native';

import { usePopupKind, useSheetCanvas } from '../contexts';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Press } from '../press/Press';
import { FitText } from '../text/FitText';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { TILE_TONES, type TileTone } from '../theme/tileTones';
import { useTheme } from '../theme/useTheme';

export interface SheetListItem {
  key: string;
  label: string;
  meta?: string;
  icon?: KitIconName;
  tone?: TileTone;
  danger?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  /** Given for every item of a list that marks the current choice. */
  picked?: boolean;
}

interface SheetListProps {
  items: SheetListItem[];
  iconSize?: number;
  iconColor?: string;
}

/** The actions of a sheet or menu, or the choices of a picker. */
export function SheetList({ items, iconSize = 24, iconColor }: SheetListProps) {
  const { c } = useTheme();
  const menu = usePopupKind() === 'menu';
  const onCanvas = useSheetCanvas() && !menu;
  const picks = items.some(({ picked }) => picked !== undefined);
  return (
    <View
      role={picks ? 'radiogroup' : undefined}
      style={
        onCanvas && { backgroundColor: c.sheet, borderRadius: 22, overflow: 'hidden', marginHorizontal: -8 }
      }
    >
      {items.map((item, at) => (
        <View key={item.key}>
          {at > 0 && (
            <View
              style={{ height: 1, backgroundColor: c.hairline, marginHorizontal: onCanvas || menu ? 16 : 0 }}
            />
          )}
          <Item
            item={item}
            picks={picks}
            iconSize={iconSize}
            iconColor={iconColor}
            paddingX={onCanvas || menu ? 16 : 0}
          />
        </View>
      ))}
    </View>
  );
}

interface ItemProps {
  item: SheetListItem;
  picks: boolean;
  iconSize: number;
  iconColor?: string;
  paddingX: number;
}

function Item({ item, picks, iconSize, iconColor, paddingX }: ItemProps) {
  const { c, mode } = useTheme();
  const { label, meta, icon, tone, danger, onPress, disabled = false, picked } = item;
  const ink = danger ? c.danger : tone ? TILE_TONES[mode][tone].ink : (iconColor ?? c.primary);
  const ticked = picked || icon === 'check';
  return (
    <Press
      feel="row"
      role={onPress ? (picks ? 'radio' : 'button') : undefined}
      accessibilityState={{ disabled, ...(picks && { checked: ticked }) }}
      disabled={disabled || !onPress}
      onPress={onPress}
      style={[styles.row, { paddingHorizontal: paddingX }]}
    >
      {icon && !picks ? (
        <View style={[iconSize === 24 && styles.frame, disabled && styles.off]}>
          <KitIcon name={icon} size={iconSize} color={ink} />
        </View>
      ) : null}
      <View style={styles.words}>
        <FitText style={[typeStyle('row'), { color: danger ? c.danger : c.ink }, disabled && styles.off]}>
          {label}
        </FitText>
        {meta ? (
          <Text style={[typeStyle('meta'), { color: c.meta }]} numberOfLines={2}>
            {meta}
          </Text>
        ) : null}
      </View>
      {picks ? (
        <View style={[styles.tick, ticked && { backgroundColor: c.primarySolid }]}>
          {ticked ? <KitIcon name="check" size={14} stroke={2.4} color="#FFFFFF" /> : null}
        </View>
      ) : null}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 12 },
  off: { opacity: 0.45 },
  frame: { width: 30, alignItems: 'center' },
  words: { flex: 1, gap: 2 },
  tick: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});

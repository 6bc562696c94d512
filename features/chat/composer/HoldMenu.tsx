import { Pressable, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

/** Distances from the edges of the window. */
export interface MenuPlace {
  right: number;
  bottom: number;
}

interface HoldMenuProps {
  place: MenuPlace;
  onClose: () => void;
  onSend: () => void;
  onSchedule: () => void;
}

/** Now or later, above the send button. */
export function HoldMenu({ place, onClose, onSend, onSchedule }: HoldMenuProps) {
  const { c } = useTheme();
  const { feed, common } = useStrings();
  const row = (icon: KitIconName, label: string, onPress: () => void) => (
    <Press role="menuitem" feel="row" onPress={onPress} style={styles.row}>
      <KitIcon name={icon} size={20} color={c.ink} />
      <Text numberOfLines={1} style={[typeStyle('menu'), { color: c.ink }]}>
        {label}
      </Text>
    </Press>
  );
  return (
    <ModalWindow open animation="fade" label={feed.sched.holdTip} onClose={onClose}>
      <Pressable
        role="button"
        aria-label={common.cancel}
        onPress={onClose}
        style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(13,17,28,0.18)' }]}
      />
      <View role="menu" style={[styles.menu, place, { backgroundColor: c.popup, boxShadow: c.shadow.toast }]}>
        {row('send', feed.sched.sendNow, onSend)}
        <View style={{ height: 1, backgroundColor: c.hairline }} />
        {row('clock', feed.schedule, onSchedule)}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    minWidth: 200,
    overflow: 'hidden',
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
});

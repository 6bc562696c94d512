/*
 * Draws two radio buttons, light and dark, for the look of the share card. It keeps no state: the
 * owner passes the current look, and a press goes back through onLook. The app's own theme colours
 * the control but does not decide which part is on.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useLargeLetters } from '@/kit/text/textSize';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import type { ShareLook } from '@/media/sharing/cards/shareCardUrl';

interface LookSwitchProps {
  look: ShareLook;
  /**
   * Also called when the part that is already on is pressed.
   */
  onLook: (look: ShareLook) => void;
}

/**
 * Each key is both the value given to onLook and the key of its word in the strings, so a new look
 * needs an entry there as well.
 */
const LOOKS = [
  { key: 'light', icon: 'sun' },
  { key: 'dark', icon: 'moon' },
] as const;

/** Whether the card is light or dark, whatever the app itself is. */
export function LookSwitch({ look, onLook }: LookSwitchProps) {
  const { c } = useTheme();
  const { looksLabel, looks } = useStrings().shareNL;
  // Large letters need the room beside the card for themselves.
  const hasIcons = !useLargeLetters();
  return (
    <View role="radiogroup" aria-label={looksLabel} style={[styles.track, { backgroundColor: c.sheet }]}>
      {LOOKS.map(({ key, icon }) => {
        // Exactly the part whose key equals the look is checked; its words and icon turn white to
        // be read on the solid primary colour.
        const isOn = key === look;
        const ink = isOn ? '#FFFFFF' : c.ink;
        return (
          <Press
            key={key}
            role="radio"
            accessibilityState={{ checked: isOn, selected: isOn }}
            onPress={() => onLook(key)}
            style={[styles.part, isOn && { backgroundColor: c.primarySolid }]}
          >
            {hasIcons ? <KitIcon name={icon} size={15} stroke={2} color={ink} /> : null}
            <Text numberOfLines={1} style={[typeStyle('type'), { color: ink }]}>
              {looks[key]}
            </Text>
          </Press>
        );
      })}
    </View>
  );
}

/**
 * The inner radius of 11 plus the padding of 3 makes the outer 14, so the corners run parallel.
 */
const styles = StyleSheet.create({
  track: { flexDirection: 'row', gap: 2, padding: 3, borderRadius: 14, borderCurve: 'continuous' },
  part: {
    flex: 1,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 6,
    borderRadius: 11,
    borderCurve: 'continuous',
  },
});

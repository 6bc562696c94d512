/*
 * Offers the looks of a share card as a column of round radio buttons. The choice lives with the
 * caller: a press reports its key through onLook, and the filled disc moves once look comes back
 * changed.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';
import type { ShareLook } from '@/media/sharing/cards/shareCardUrl';

interface LookPickProps {
  look: ShareLook;
  onLook: (look: ShareLook) => void;
}

/**
 * Each key is both a look and the name of its label in the strings. Without "as const" the keys
 * would be plain strings, which onLook does not take.
 */
const LOOKS = [
  { key: 'light', icon: 'sun' },
  { key: 'dark', icon: 'moon' },
] as const;

/** The two looks of a card as round buttons. */
export function LookPick({ look, onLook }: LookPickProps) {
  const { c } = useTheme();
  const { looksLabel, looks } = useStrings().shareKit;
  return (
    <View role="radiogroup" aria-label={looksLabel} style={styles.pair}>
      {LOOKS.map(({ key, icon }) => {
        // Shown by color and told to screen readers by state; a press on the one that is on
        // reports it again.
        const isOn = key === look;
        return (
          <Press
            key={key}
            role="radio"
            aria-label={looks[key]}
            accessibilityState={{ checked: isOn, selected: isOn }}
            onPress={() => onLook(key)}
            style={[styles.disc, { backgroundColor: isOn ? c.primarySolid : c.inset }]}
          >
            <KitIcon name={icon} size={20} stroke={2} color={isOn ? '#FFFFFF' : c.ink} />
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { gap: 10 },
  disc: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});

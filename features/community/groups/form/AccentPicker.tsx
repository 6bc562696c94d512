/*
 * Draws the accent colours as round swatches that act as one radio group, with a last swatch for
 * no colour. The parent owns the choice: a press only hands the key, or null, to `onChange`, and
 * the tick moves once `value` comes back changed. In compact form the names are not drawn, yet
 * screen readers still get them as labels.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Icon } from '@/kit/icons/Icon';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { ACCENT_KEYS, type AccentKey, accents } from '@/kit/theme/accents';
import { useTheme } from '@/kit/theme/useTheme';

interface AccentPickerProps {
  /**
   * Null is a real choice here and ticks the last swatch; it does not mean that nothing has been
   * chosen yet.
   */
  value: AccentKey | null;
  onChange: (accent: AccentKey | null) => void;
  /** Smaller swatches without their names. */
  compact?: boolean;
}

/** A group's own colour, or none. */
export function AccentPicker({ value, onChange, compact = false }: AccentPickerProps) {
  const { c } = useTheme();
  const { createGroup, groupSettings } = useStrings();
  // The disc's corner radius is fixed at 20, half of the larger side, so both sizes come out as
  // circles. A side above 40 would need a larger radius.
  const side = compact ? 34 : 40;
  return (
    <View role="radiogroup" aria-label={createGroup.colour} style={[styles.row, compact && styles.compact]}>
      {[...ACCENT_KEYS, null].map((key) => {
        // Also serves as the React key, so the accent names and the word for none must differ from
        // one another in each language.
        const name = key ? createGroup.accents[key] : groupSettings.accentNone;
        const on = key === value;
        // Null has no entry in `accents`, so it must not be looked up there; the theme's inset
        // colour fills that disc instead.
        const backgroundColor = key ? accents[key].color : c.inset;
        return (
          <Press
            key={name}
            accessibilityRole="radio"
            accessibilityLabel={name}
            accessibilityState={{ checked: on }}
            hitSlop={5}
            style={compact ? undefined : styles.item}
            onPress={() => onChange(key)}
          >
            <View style={[styles.disc, { width: side, height: side, backgroundColor }]}>
              {on ? <KitIcon name="check" size={20} color={key ? '#FFFFFF' : c.ink} /> : null}
              {!on && !key ? <Icon name="slash" size={16} color="muted" /> : null}
            </View>
            {compact ? null : (
              <Text variant="caption" tone={on ? 'ink' : 'muted'} style={styles.name}>
                {name}
              </Text>
            )}
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  compact: { gap: 10, marginTop: 4 },
  item: { width: 64, alignItems: 'center', gap: 4 },
  disc: { borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  name: { textAlign: 'center' },
});

import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

export type Audience = 'fan' | 'creator';

interface AudiencePickProps {
  value: Audience;
  onChange: (value: Audience) => void;
  style?: StyleProp<ViewStyle>;
}

/** Whether a person comes to follow others or to lead. */
export function AudiencePick({ value, onChange, style }: AudiencePickProps) {
  const { c, isDark } = useTheme();
  const { audienceA11y, asFan, asCreator } = useStrings().final1121Auth;
  const picked = isDark
    ? { fill: c.primarySoft, ink: c.primaryStrong }
    : { fill: c.primarySolid, ink: '#FFFFFF' };
  const choice = (audience: Audience, word: string) => {
    const { fill, ink } = value === audience ? picked : { fill: c.sheet, ink: c.ink };
    return (
      <Press
        role="radio"
        accessibilityState={{ checked: value === audience }}
        onPress={() => onChange(audience)}
        style={[styles.choice, { backgroundColor: fill }]}
      >
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.word, { color: ink }]}>
          {word}
        </Text>
      </Press>
    );
  };
  return (
    <View role="radiogroup" aria-label={audienceA11y} style={[styles.row, style]}>
      {choice('fan', asFan)}
      {choice('creator', asCreator)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  choice: {
    flex: 1,
    minWidth: 0,
    minHeight: 46,
    paddingHorizontal: 10,
    borderRadius: 16,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  word: { fontFamily: font.rn.semibold, fontSize: 15, lineHeight: 20, letterSpacing: 0 },
});

/*
 * Lists three password rules and colours the tick of each one that is met. The verdicts come from
 * passwordChecks on every render, so nothing is stored here.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { passwordChecks } from './passwordRules';

/** What a good password has, ticked off while it is typed. */
export function PasswordRules({ password, phone }: { password: string; phone?: string }) {
  const { c } = useTheme();
  const { password: texts, account } = useStrings();
  const { length, mix, notPhone } = passwordChecks(password, phone);
  // For "monsoons" without a phone, length and notPhone are met but mix is not, as it has letters
  // only. An empty password meets none of the three.
  const rules = [
    { text: texts.minChars, met: length },
    { text: account.ruleMix, met: mix },
    { text: account.ruleNotPhone, met: notPhone },
  ];
  // The text doubles as the key, so the three rules need different wording in every language.
  return (
    <View role="list" style={[styles.box, { backgroundColor: c.sheet }]}>
      {rules.map(({ text, met }) => (
        <View key={text} role="listitem" aria-checked={met} style={styles.rule}>
          <KitIcon name="check" size={16} color={met ? c.mint.ink : c.ink3} />
          <Text style={[typeStyle('meta'), { color: c.ink }]}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 10, paddingVertical: 14, paddingHorizontal: 16, borderRadius: 17, borderCurve: 'continuous' },
  rule: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});

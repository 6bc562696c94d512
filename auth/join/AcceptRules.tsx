/*
 * Draws the checkbox row by which a person agrees to a community's rules. The parent holds both
 * the answer and the `missed` flag: a press only hands the opposite answer to `onChange`, and the
 * box changes when the parent renders again. While a missed yes is still open, the border takes
 * the danger colour and an alert line appears below the label.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { checkboxFace } from '@/kit/choices/checkboxFace';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface AcceptRulesProps {
  accepted: boolean;
  /** The person pressed "Join" without a yes: the row says what it waits for. */
  missed?: boolean;
  onChange: (accepted: boolean) => void;
}

/** Says yes to the rules of a community. */
export function AcceptRules({ accepted, missed = false, onChange }: AcceptRulesProps) {
  const { c, isDark } = useTheme();
  const { acceptRules, acceptFirst } = useStrings().discover;
  // A yes hides the warning even while `missed` stays true, so the parent need not reset the flag.
  // Taking the yes back brings the warning up again.
  const asks = missed && !accepted;
  return (
    <Press
      feel="row"
      role="checkbox"
      accessibilityState={{ checked: accepted }}
      onPress={() => onChange(!accepted)}
      style={styles.row}
    >
      <View
        style={[
          styles.box,
          checkboxFace(accepted, { primary: c.primarySolid }, isDark),
          asks && { borderColor: c.danger },
        ]}
      >
        {accepted ? <KitIcon name="check" size={14} stroke={2.6} color="#FFFFFF" /> : null}
      </View>
      <View style={styles.words}>
        <Text style={typeStyle('item')}>{acceptRules}</Text>
        {asks ? (
          <Text role="alert" style={[typeStyle('meta'), { color: c.danger }]}>
            {acceptFirst}
          </Text>
        ) : null}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  box: { width: 22, height: 22, borderRadius: 7, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1 },
});

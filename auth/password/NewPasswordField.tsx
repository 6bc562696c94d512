import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { TextFieldProps } from '@/kit/fields/TextField';

import { PasswordField } from './PasswordField';
import { passwordChecks } from './passwordRules';
import { PasswordRules } from './PasswordRules';
import { StrengthMeter } from './StrengthMeter';

interface NewPasswordFieldProps extends TextFieldProps {
  value: string;
  /** The password must not be this number: who knows it could sign in. */
  phone?: string;
}

/** A field for a new password, with what makes one good under it from the first letter on. */
export function NewPasswordField({ value, phone, ...rest }: NewPasswordFieldProps) {
  const { account, password } = useStrings();
  const isPhone = value !== '' && !passwordChecks(value, phone).notPhone;
  return (
    <View style={styles.block}>
      <PasswordField
        label={password.newPassword}
        autoComplete="new-password"
        textContentType="newPassword"
        passwordRules="minlength: 8;"
        {...rest}
        error={isPhone ? account.ruleNotPhone : rest.error}
        value={value}
      />
      {value ? (
        <>
          <StrengthMeter password={value} phone={phone} />
          <PasswordRules password={value} phone={phone} />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 12 } });

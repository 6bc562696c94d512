/*
 * Wraps TextField with a lock, an eye button and the settings that suit a password.
 */
import { useState } from 'react';

import { KitIcon } from '@/kit/icons/KitIcon';
import { TextField, type TextFieldProps } from '@/kit/fields/TextField';
import { useTheme } from '@/kit/theme/useTheme';

import { PasswordEye } from './PasswordEye';

/** Hides what is typed until the person wants to see it. */
export function PasswordField(props: TextFieldProps) {
  const { c } = useTheme();
  const [shown, setShown] = useState(false);
  // The caller's props are spread last, so they win over everything set here: passing
  // secureTextEntry or trailing would disconnect the eye.
  return (
    <TextField
      secureTextEntry={!shown}
      autoCapitalize="none"
      autoCorrect={false}
      spellCheck={false}
      leading={<KitIcon name="lock" size={18} color={c.ink3} />}
      trailing={<PasswordEye shown={shown} onToggle={() => setShown(!shown)} />}
      {...props}
    />
  );
}

import { AndroidHaptics, performAndroidHapticsAsync } from 'expo-haptics';

const kinds = {
  tap: AndroidHaptics.Keyboard_Tap,
  press: AndroidHaptics.Virtual_Key,
  confirm: AndroidHaptics.Confirm,
};

/** Asks for one short pulse. Fails on phones that do not know the kind. */
export const vibrate = (kind: keyof typeof kinds) => performAndroidHapticsAsync(kinds[kind]);

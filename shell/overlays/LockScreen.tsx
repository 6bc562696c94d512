/*
 * Covers the app while it is locked and asks for biometrics. The first request goes out by itself
 * once the app is active; later ones come from the button. The outcome is split: `useLock` keeps
 * whether the app is locked and whether the last try failed, while `stuck` stays local and decides
 * which words and buttons are shown.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { unlockWithBiometrics } from '@/core/session/biometricUnlock';
import { useAuth } from '@/core/session/useAuth';
import { useLock } from '@/core/session/useLock';
import { appStateNow, onAppState } from '@/device/appState';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { space } from '@/kit/theme/sizes';
import { useModeTheme } from '@/kit/theme/useTheme';

/** Asks for the person's finger or face as soon as it is in front, and again whenever they ask. */
export function LockScreen() {
  const strings = useStrings().shell.lock;
  const { c } = useModeTheme();
  const failed = useLock((lock) => lock.failed);
  const setLock = useLock((lock) => lock.set);
  const signOut = useAuth((auth) => auth.signOut);
  const [stuck, setStuck] = useState(false);
  // A ref, since nothing drawn depends on it. It lasts as long as this mount, so the next lock
  // screen asks by itself again.
  const asked = useRef(false);

  const unlock = async () => {
    // Any outcome but "ok" leaves `locked` untouched and only notes the failure.
    const outcome = await unlockWithBiometrics(strings.prompt);
    if (outcome === 'ok') setLock({ locked: false, failed: false });
    else setLock({ failed: true });
    // "unavailable" hides the unlock button and leaves signing out; another outcome brings the
    // button back.
    setStuck(outcome === 'unavailable');
  };

  /** A person who has said no is not asked again by itself. */
  const askOnce = useEffectEvent(() => {
    // The mark is set before the prompt opens. A system prompt can make the app inactive and then
    // active again, and that change would otherwise start a second request.
    if (asked.current || appStateNow() !== 'active') return;
    asked.current = true;
    void unlock();
  });

  // The direct call serves an app that is already active, the listener one that was locked in the
  // background. What `onAppState` returns is handed to React as the cleanup.
  useEffect(() => {
    askOnce();
    return onAppState(() => askOnce());
  }, []);

  const trouble = stuck ? strings.unavailable : strings.failed;
  return (
    <View style={[styles.page, { backgroundColor: c.bg }]}>
      <KitIcon name="lock" size={44} color={c.primary} />
      <Text variant="title" style={styles.centred} accessibilityRole="header">
        {strings.title}
      </Text>
      <Text tone="muted" style={styles.centred} accessibilityLiveRegion="polite">
        {failed ? trouble : strings.body}
      </Text>
      <View style={styles.actions}>
        {stuck ? null : <Button title={strings.unlock} onPress={unlock} />}
        {failed ? <Button title={strings.signOut} variant="quiet" onPress={signOut} /> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space[5], gap: space[3] },
  centred: { textAlign: 'center', maxWidth: 320 },
  actions: { width: '100%', maxWidth: 360, gap: space[2], marginTop: space[4] },
});

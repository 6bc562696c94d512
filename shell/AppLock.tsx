import { type ReactNode, useEffect, useState } from 'react';
import { Modal } from 'react-native';

import { useIsLocked, useLock } from '@/core/session/useLock';
import { watchLock } from '@/core/session/watchLock';
import { blockScreenshots } from '@/device/window/screenshots';

import { LockScreen } from './overlays/LockScreen';
import { SessionPending } from './SessionPending';

/** Covers the app until the person has unlocked it. */
export function AppLock({ children }: { children: ReactNode }) {
  const armed = useLock((lock) => lock.armed);
  const covered = useLock((lock) => lock.covered);
  const [opened, setOpened] = useState(false);
  const shut = useIsLocked();

  useEffect(watchLock, []);
  // Once the app is left it is too late: a slow phone has its picture for the app switcher by then.
  useEffect(() => (armed ? blockScreenshots('lock') : undefined), [armed]);

  // Until the first unlock nothing is drawn: dialogs that the app opens by itself would lie above the lock.
  if (!opened && (armed === null || shut)) return shut ? <LockScreen /> : <SessionPending />;
  if (!opened) setOpened(true);

  return (
    <>
      {children}
      {armed ? (
        <Modal visible={shut || covered} animationType="none" onRequestClose={() => undefined}>
          {shut ? <LockScreen /> : <SessionPending />}
        </Modal>
      ) : null}
    </>
  );
}

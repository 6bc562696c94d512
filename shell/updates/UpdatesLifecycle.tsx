import { useEffect, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useIsLocked } from '@/core/session/useLock';
import { onAppState } from '@/device/appState';
import { appUpdates } from '@/device/appUpdates';
import { followZone } from '@/device/followZone';
import { isUnsaved } from '@/kit/layout/leaveAskers';

import { UpdateDialog } from './UpdateDialog';

/** Calls back once when a new version has been fetched. Looks for one now and whenever the app comes back. */
function watchUpdates(onFetched: () => void) {
  let isTold = false;
  const check = async () => {
    try {
      if (!(await appUpdates.isAvailable())) return;
      await appUpdates.fetch();
      // The restart would take unsaved words with it: the next return to the app asks again.
      if (isTold || isUnsaved()) return;
      onFetched();
      isTold = true;
    } catch {
      // The next return to the app tries again.
    }
  };
  void check();
  return onAppState((state) => {
    if (state === 'active') void check();
  });
}

/** Fetches a new version of the app and offers to start it. In another time zone, the app starts anew by itself. */
export function UpdatesLifecycle() {
  const [isOffered, setOffered] = useState(false);
  const isLocked = useIsLocked();
  const strings = useStrings().common;

  useEffect(() => followZone(() => !isUnsaved()), []);
  useEffect(() => (appUpdates.isEnabled ? watchUpdates(() => setOffered(true)) : undefined), []);

  // It would lie above the lock.
  if (!isOffered || isLocked) return null;
  return (
    <UpdateDialog
      title={strings.updateTitle}
      body={strings.updateBody}
      update={strings.updateNow}
      later={strings.updateLater}
      onUpdate={() => void appUpdates.restart()}
      onLater={() => setOffered(false)}
    />
  );
}

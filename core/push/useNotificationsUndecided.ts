import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';

import { notificationPermission } from '@/device/notifications';

/** Whether this phone could still be asked to show notifications; looked up again whenever the page is back. */
export function useNotificationsUndecided() {
  const [isUndecided, setUndecided] = useState(false);
  useFocusEffect(
    useCallback(() => {
      notificationPermission().then(
        (permission) => setUndecided(permission === 'undecided'),
        () => undefined,
      );
    }, []),
  );
  return isUndecided;
}

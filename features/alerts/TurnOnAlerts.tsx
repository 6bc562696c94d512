import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { useNotificationsUndecided } from '@/core/push/useNotificationsUndecided';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';

/** Leads people whose phone has not been asked yet to the page that explains alerts. */
export function TurnOnAlerts() {
  const { tabPages } = useStrings().shell;
  const router = useRouter();
  if (!useNotificationsUndecided()) return null;
  return (
    <Note
      kitIcon="bell"
      title={tabPages.alertsOff}
      text={tabPages.alertsOffBody}
      action={
        <Button variant="mini" title={tabPages.alertsTurnOn} onPress={() => router.push('/(app)/notify')} />
      }
      style={{ marginBottom: 12 }}
    />
  );
}

/*
 * Puts the alerts on their tab, with no settings of its own.
 */
import { AlertsTab } from '@/features/alerts/AlertsTab';

export default function ActivityTab() {
  return <AlertsTab />;
}

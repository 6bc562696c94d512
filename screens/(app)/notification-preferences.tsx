import { useLocalSearchParams } from 'expo-router';

import { NotificationPreferences } from '@/features/alerts/prefs/NotificationPreferences';

export default function NotificationPreferencesScreen() {
  return <NotificationPreferences type={useLocalSearchParams<{ type?: string }>().type} />;
}

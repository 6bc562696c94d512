/*
 * Shows message settings, remounted per community; a mode of 'ask' puts the topics first.
 */
import { useLocalSearchParams } from 'expo-router';

import { DmSettingsView } from '@/features/inbox/tools/settings/DmSettingsView';

export default function InboxSettings() {
  const { id, mode } = useLocalSearchParams<{ id: string; mode?: string }>();
  return <DmSettingsView key={id} communityId={id} topicsFirst={mode === 'ask'} />;
}

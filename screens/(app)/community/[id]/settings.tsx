/*
 * Opens community settings, at an optional section. A changed section arrives as a prop, without a
 * remount.
 */
import { CommunitySettings } from '@/features/admin/settings/CommunitySettings';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function CommunitySettingsRoute() {
  const { id, section } = useCommunityParams();
  return <CommunitySettings communityId={id} section={section} />;
}

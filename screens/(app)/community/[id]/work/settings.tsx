/*
 * Edits order settings, keyed by community so unsaved values do not cross over.
 */
import { OrderSettings } from '@/features/work/styles/OrderSettings';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function WorkSettingsScreen() {
  const { id } = useCommunityParams();
  return <OrderSettings key={id} communityId={id} />;
}

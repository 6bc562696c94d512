/*
 * Edits a style, or starts one under the key 'new' when no style id is given.
 */
import { EditStyleScreen } from '@/features/work/styles/EditStyleScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function EditStyle() {
  const { id, styleId } = useCommunityParams();
  return <EditStyleScreen key={styleId ?? 'new'} communityId={id} styleId={styleId} />;
}

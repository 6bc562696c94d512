/*
 * Shows a made-to-order style inside the owner preview wrapper. A missing style id reaches the
 * screen as an empty string.
 */
import { OwnerPreview } from '@/features/payments/owner/OwnerPreview';
import { StyleScreen } from '@/features/work/store/StyleScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function Style() {
  const { id, styleId = '' } = useCommunityParams();
  return (
    <OwnerPreview communityId={id}>
      <StyleScreen communityId={id} styleId={styleId} />
    </OwnerPreview>
  );
}

import { useMay } from '@/core/communities/useMay';

import { CreatorAppeals } from './creator/CreatorAppeals';
import { MemberRecord } from './MemberRecord';

/** What was decided about the reader: a creator manages it, everybody else reads it. */
export function Moderation({ communityId, appeal }: { communityId: string; appeal?: string }) {
  if (useMay(communityId)('creator')) return <CreatorAppeals communityId={communityId} />;
  return <MemberRecord communityId={communityId} appeal={appeal} />;
}

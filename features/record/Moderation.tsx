import { useMine } from '@/core/communities/useMine';

import { CreatorAppeals } from './creator/CreatorAppeals';
import { MemberRecord } from './MemberRecord';

/** What was decided about the reader: a creator manages it, everybody else reads it. */
export function Moderation({ communityId, appeal }: { communityId: string; appeal?: string }) {
  const role = useMine(communityId)?.role;
  if (role === 'creator') return <CreatorAppeals communityId={communityId} />;
  return <MemberRecord communityId={communityId} appeal={appeal} />;
}

import { SuspendedNotice } from '@/shell/communities/SuspendedNotice';

import { FootBox } from './FootBox';

/** Stands in the composer's place while nobody may write in the whole community. */
export function SuspendedBar({ communityId }: { communityId: string }) {
  return (
    <FootBox>
      <SuspendedNotice communityId={communityId} />
    </FootBox>
  );
}

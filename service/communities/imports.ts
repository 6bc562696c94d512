import type { MemberImport } from '@/contract/administration';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { mayManage } from '../world/access';
import { moment } from '../world/clock';
import type { StoredCommunity } from '../world/StoredCommunity';

/** Moves of members from somewhere else, oldest first. The runners came from another app long ago. */
export const importsOf = keptFor(({ handle }: StoredCommunity): MemberImport[] =>
  handle === 'riverside'
    ? [
        {
          id: demoId('import riverside'),
          source: 'telegram',
          groupId: null,
          code: 'MOVE26',
          startedAt: moment('210d 18:00'),
          closedAt: moment('196d 09:00'),
          joined: 117,
          expected: 170,
          matched: 24,
          reminders: ['208d 18:00', '204d 18:00', '198d 18:00'].map((at) => ({ at: moment(at), sent: true })),
        },
      ]
    : [],
);

on('GET /v1/communities/{communityId}/imports', ({ world, me, path }) => ({
  imports: importsOf(mayManage(world, me, path.communityId, 'members.manage')).toReversed(),
}));

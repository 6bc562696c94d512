import type { LiveSession } from '@/contract/live';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { groupBy, mayRead } from '../world/access';
import { moment } from '../world/clock';
import { film } from '../world/demoFiles';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoComment, type StoredComment } from './storedComments';

export interface StoredLive extends Omit<LiveSession, 'hostName' | 'viewer' | 'playbackUrl' | 'ingest'> {
  hostId: string;
  /** What viewers are shown. */
  assetId: string | null;
  comments: StoredComment[];
}

interface ToldLive {
  title: string;
  planned?: string;
  started?: string;
  ended?: string;
  comments?: () => StoredComment[];
}

const told: Record<string, Record<string, ToldLive>> = {
  riverside: {
    stretch: { title: 'Evening stretch, together', planned: '+1d 19:00' },
    'race-week': { title: 'Race week: ask me anything', planned: '+6d 20:30' },
    shoes: {
      title: 'How to choose running shoes',
      planned: '5d 19:00',
      started: '5d 19:02',
      ended: '5d 19:50',
    },
    'first-run': { title: 'Your first run, step by step', started: '45d 07:00', ended: '45d 07:35' },
  },
  ledger: {
    week: {
      title: 'The week in five charts',
      planned: '25m',
      started: '22m',
      comments: () => [
        demoComment('harpreet', '15m', 'Could you show the second chart once more?'),
        demoComment('arjun', '9m', 'Clear at last. Thank you!'),
      ],
    },
    tax: { title: 'Tax-saving funds, plainly', planned: '+3d 20:00' },
  },
  tadka: { dal: { title: 'Cook along: dal tadka', planned: '+2d 18:30' } },
};

const momentOf = (at: string | undefined) => (at ? moment(at) : null);

export const liveSessionsOf = keptFor((community: StoredCommunity) =>
  Object.entries(told[community.handle] ?? {}).map(
    ([key, { title, planned, started, ended, comments }]): StoredLive => ({
      id: demoId(`live ${community.handle} ${key}`),
      communityId: community.id,
      title,
      status: ended ? 'ended' : started ? 'live' : 'scheduled',
      scheduledAt: momentOf(planned),
      startedAt: momentOf(started),
      endedAt: momentOf(ended),
      createdAt: moment('50d'),
      hostId: community.creatorId,
      groupId: null,
      pinnedProductId: null,
      tipsEnabled: true,
      assetId: started ? film('morning-run').assetId : null,
      comments: comments?.() ?? [],
    }),
  ),
);

/** A group's session is for those who may read that group. */
export const mayWatch = (community: StoredCommunity, { groupId }: StoredLive, personId: string) =>
  groupId === null || mayRead(community, groupBy(community, groupId), personId);

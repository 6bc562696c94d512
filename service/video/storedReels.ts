/*
 * Holds the reels that the demo communities start with and decides who may watch one. Short
 * tuples, picked by a community's handle, are filled up with default values into full records, and
 * the last part of a tuple overrides those defaults. A record from `reelsOf` is shared: the tests
 * change one in place and read the change back over HTTP. Watching goes through two gates: the
 * team passes whatever the status, everybody else needs a reel that is out and, where it is for
 * groups, a group that they may read.
 */
import type { ReelAudience } from '@/contract/reelMaking';
import type { Reel } from '@/contract/reels';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { isStaff, mayRead } from '../world/access';
import { moment } from '../world/clock';
import { film } from '../world/demoFiles';
import { pictureKey } from '../world/pictures';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoComment, type StoredComment } from './storedComments';

export interface StoredReel extends Omit<Reel, 'viewer' | 'community' | 'playback' | 'comments'> {
  assetId: string;
  posterKey: string | null;
  /** The signed-in people among its `likes`. */
  likedBy: Set<string>;
  comments: StoredComment[];
  audience: ReelAudience;
  /** Those it is for, when it is not for everybody. */
  groupIds: string[];
  notifyMembers: boolean;
  paidPartnership: boolean;
  /** Who set its time. */
  plannedBy?: string;
}

/**
 * `at` dates both creation and publication, and `views` also yields the likes and shares. The last
 * part is spread over the defaults, so it can take the publication date away again.
 */
type ToldReel = [
  key: string,
  caption: string,
  scene: string,
  at: string,
  views: number,
  Partial<StoredReel>?,
];

/**
 * Functions, so that `moment` and `demoComment` run when the reels are built and not when this
 * module loads.
 */
const told: Record<string, () => ToldReel[]> = {
  riverside: () => [
    [
      'warm-up',
      'Three minutes of warm-up\nBefore every run, even the short ones.',
      'park-track',
      '2d 06:40',
      1240,
      {
        pinned: true,
        joins: 9,
        cta: { kind: 'course', id: demoId('course riverside five-weeks'), label: 'Start the five weeks' },
        captionStyle: 'bold_pop',
        captionLanguage: 'en',
        captionLines: [
          { text: 'Walk for one minute', start: 0, end: 3 },
          { text: 'Then swing each leg ten times', start: 3, end: 7.5 },
        ],
        comments: [
          demoComment('neha', '1d 07:10', 'Did this today. No stitch!'),
          demoComment('arjun', '1d 08:02', 'The leg swings help a lot.'),
        ],
      },
    ],
    ['sunrise', 'Sunday, 5:50, the river is ours', 'river-sunrise', '6d 07:30', 12_400],
    ['laces', 'The lace knot that never opens', 'running-shoes', '11d 18:00', 860],
    ['tea', 'Why we stop for tea', 'tea-stop', '1d 20:00', 0, { status: 'draft', publishedAt: undefined }],
    [
      'hills',
      'Hills: short steps, eyes up',
      'runners-mist',
      '1d 21:00',
      0,
      { status: 'scheduled', publishedAt: undefined, scheduledAt: moment('+2d 07:00') },
    ],
    ['bridge', 'Last year on the bridge', 'runners-bridge', '80d 07:00', 2100, { status: 'archived' }],
  ],
  chalk: () => [['angles', 'Angles of a triangle, with one fold', 'geometry', '3d 17:00', 5300]],
  ledger: () => [['sip', 'What ₹500 a month becomes', 'savings', '4d 09:00', 3150]],
  tadka: () => [['jalebi', 'Jalebi in one breath', 'jalebi', '2d 12:00', 48_000]],
};

/**
 * A handle that is not in `told` gives an empty list. With 1,240 views a reel gets 113 likes
 * (112.7 rounded) and 14 shares (13.8 rounded), while `likedBy` starts empty, so the two need not
 * match.
 */
export const reelsOf = keptFor((community: StoredCommunity) =>
  (told[community.handle]?.() ?? []).map(([key, caption, scene, at, views, more]): StoredReel => ({
    id: demoId(`reel ${community.handle} ${key}`),
    communityId: community.id,
    caption,
    status: 'published',
    hold: false,
    pinned: false,
    createdAt: moment(at),
    publishedAt: moment(at),
    views,
    likes: Math.round(views / 11),
    shares: Math.round(views / 90),
    cta: null,
    captionLines: [],
    assetId: film('morning-run').assetId,
    posterKey: pictureKey(`scenes/${scene}`),
    likedBy: new Set(),
    comments: [],
    audience: 'everyone',
    groupIds: [],
    notifyMembers: false,
    paidPartnership: false,
    ...more,
  })),
);

/**
 * A hold keeps a published reel from members without a change of its status.
 */
export const isOut = ({ status, hold }: StoredReel) => status === 'published' && !hold;

/** A reel for some groups is for those who may read one of them. */
export const maySeeReel = (community: StoredCommunity, reel: StoredReel, personId: string) =>
  isStaff(community, personId) ||
  (isOut(reel) &&
    (reel.audience !== 'groups' ||
      community.groups.some(
        (group) => reel.groupIds.includes(group.id) && mayRead(community, group, personId),
      )));

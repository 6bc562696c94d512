import type { WorkSettings, WorkStyle } from '@/contract/work';
import type { WorkRequest } from '@/contract/workRequests';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { indiaDate } from '../learning/indiaDays';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import { pictureKey } from '../world/pictures';
import type { StoredCommunity } from '../world/StoredCommunity';

export interface StoredRequest extends Omit<
  WorkRequest,
  'viewer' | 'can' | 'step' | 'communityName' | 'creator' | 'requester' | 'quote'
> {
  requesterId: string;
}

const NO_SETTINGS: WorkSettings = {
  slotsPerMonth: null,
  fromPaise: null,
  intro: null,
  awayUntil: null,
  awayNote: null,
  replyDays: null,
  revisionsIncluded: null,
};

const RIVERSIDE: WorkSettings = {
  ...NO_SETTINGS,
  slotsPerMonth: 6,
  fromPaise: 79_900,
  intro: 'Tell me where you stand and where you want to get. I make each one by hand.',
  replyDays: 2,
  revisionsIncluded: 1,
};

export const workSettingsOf = keptFor(({ handle }: StoredCommunity) => ({
  ...(handle === 'riverside' ? RIVERSIDE : NO_SETTINGS),
}));

const style = (
  key: string,
  picture: string,
  own: Pick<WorkStyle, 'name' | 'pricePaise'> & Partial<WorkStyle>,
) =>
  ({
    id: demoId(`style riverside ${key}`),
    description: null,
    priceMode: 'fixed',
    delivery: 'file',
    readyDays: 5,
    revisions: 1,
    sampleAssetIds: [pictureKey(`scenes/${picture}`) ?? []].flat(),
    options: [],
    active: true,
    hidden: null,
    ...own,
  }) satisfies WorkStyle;

const riversideStyles = (): WorkStyle[] => [
  style('plan', 'notebook', {
    name: 'A training plan made for you',
    description: 'Built around your week, your knees and your race.',
    pricePaise: 99_900,
    options: [
      {
        id: 'length',
        name: 'Length',
        choices: [
          { id: 'eight', label: '8 weeks', hint: 'For a 5K or a 10K', addPaise: 0 },
          { id: 'sixteen', label: '16 weeks', hint: 'For a half marathon', addPaise: 60_000 },
        ],
      },
    ],
  }),
  style('map', 'route-map', {
    name: 'Your route, drawn by hand',
    description: 'The run you are proud of, in ink on thick paper.',
    priceMode: 'from',
    pricePaise: 149_900,
    delivery: 'parcel',
    readyDays: 12,
    revisions: 0,
  }),
  style('race-day', 'report', { name: 'Race-day pace card', pricePaise: 29_900, active: false }),
];

/** The one source of a community's styles, with paused and hidden ones. */
export const stylesOf = keptFor(({ handle }: StoredCommunity) =>
  handle === 'riverside' ? riversideStyles() : [],
);

export const offeredStyles = (community: StoredCommunity) =>
  stylesOf(community).filter(({ active, hidden }) => active && !hidden);

function asked(who: CastName, brief: string, ago: string): StoredRequest {
  const id = demoId(`work request riverside ${who}`);
  const createdAt = moment(ago);
  const said = { authorName: null, amountPaise: null, quoteVersion: null, files: [] };
  return {
    id,
    requesterId: personId(who),
    type: 'custom',
    status: 'requested',
    brief,
    requestTitle: null,
    style: null,
    styleName: null,
    delivery: 'file',
    budgetMinPaise: 80_000,
    budgetMaxPaise: 150_000,
    neededBy: indiaDate(14),
    quotes: [],
    payFirst: true,
    balanceDuePaise: 0,
    paidPaise: 0,
    refundedPaise: 0,
    heldPaise: 0,
    releasedPaise: 0,
    balanceUnpaid: false,
    latestDelivery: null,
    shipment: null,
    acceptedBy: null,
    revisionsUsed: 0,
    lateDays: 0,
    disputeTicketId: null,
    closeReason: null,
    rating: null,
    ratingNote: null,
    creatorNotes: null,
    events: [
      { ...said, id: demoId(`asked ${id}`), kind: 'requested', authorKind: 'member', body: brief, createdAt },
    ],
    createdAt,
    paidAt: null,
    startedAt: null,
    deliveredAt: null,
    acceptedAt: null,
    updatedAt: createdAt,
  };
}

/** Oldest first. */
export const requestsOf = keptFor(({ handle }: StoredCommunity) =>
  handle === 'riverside'
    ? [asked('neha', 'I work night shifts. Can you plan ten weeks around them for my first 10K?', '5h')]
    : [],
);

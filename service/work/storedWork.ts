import type { WorkSettings, WorkStyle } from '@/contract/work';
import type { WorkRequest } from '@/contract/workRequests';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { pictureKey } from '../world/pictures';
import type { StoredCommunity } from '../world/StoredCommunity';

/** What was paid, and what of it waits, is read from the request's orders alone. */
type Money =
  | 'balanceDuePaise'
  | 'paidPaise'
  | 'refundedPaise'
  | 'heldPaise'
  | 'releasedPaise'
  | 'balanceUnpaid';

export interface StoredRequest extends Omit<
  WorkRequest,
  | Money
  | 'viewer'
  | 'can'
  | 'step'
  | 'communityName'
  | 'creator'
  | 'requester'
  | 'quote'
  | 'lateDays'
  | 'updatedAt'
> {
  requesterId: string;
  /** Files of its deliveries that the member sees before all is paid and accepted. */
  previewFileIds: string[];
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
  style('bottle', 'notebook', {
    name: 'Your name on a steel bottle',
    description: 'Engraved by hand, with your best time under it.',
    pricePaise: 74_900,
    delivery: 'parcel',
    readyDays: 7,
  }),
  style('medal', 'report', {
    name: 'A medal for your first race',
    pricePaise: 49_900,
    delivery: 'parcel',
    hidden: { reason: 'The picture shows the logo of a race' },
  }),
  style('race-day', 'report', { name: 'Race-day pace card', pricePaise: 29_900, active: false }),
];

/** The one source of a community's styles, with paused and hidden ones. */
export const stylesOf = keptFor(({ handle }: StoredCommunity) =>
  handle === 'riverside' ? riversideStyles() : [],
);

export const offeredStyles = (community: StoredCommunity) =>
  stylesOf(community).filter(({ active, hidden }) => active && !hidden);

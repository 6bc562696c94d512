/*
 * Builds sample work requests for two communities from short stories. Each story gives a brief,
 * perhaps a price and a list of later events; told turns it into a stored request, working out the
 * quote, the event authors and the times of payment, start, delivery and acceptance. Ages such as
 * 45d are turned into moments by moment, so the samples stay equally old whenever they are built.
 * The community's styles must be in place first, because told looks them up by name.
 */
import type { WorkEvent, WorkQuote } from '@/contract/workRequests';
import { demoId } from '../frame/ids';
import { inDays } from '../frame/indiaDays';
import { moment } from '../world/clock';
import { demoFile, paper } from '../world/demoFiles';
import { cast, type CastName, personId } from '../world/people';
import type { StoredCommunity } from '../world/StoredCommunity';
import { type StoredRequest, stylesOf } from './storedWork';
import { eventRecord, requestRecord } from './workRecords';

/**
 * Being a partial StoredRequest, a story can also set stored fields directly, such as status,
 * rating or shipment. Those go into the record unchanged.
 */
interface Told extends Partial<StoredRequest> {
  brief: string;
  /**
   * Defaults to 45d. That is longer than the longest month, so such a request falls in an earlier
   * one. The ages in after must be smaller, or events would come before the request.
   */
  ago?: string;
  /** With it there is a quote. */
  price?: number;
  /**
   * The part of the price paid first, in paise: a price of 80,000 with a deposit of 40,000 leaves
   * a balance of 40,000.
   */
  deposit?: number;
  /** Part of a style's name. */
  from?: string;
  /** What happened after the request and its quote, and when. */
  after?: [WorkEvent['kind'], string, Partial<WorkEvent>?][];
}

/**
 * These two lists decide who an event is by. A kind in neither counts as the creator's, except
 * disputed and rated, which said adds to the member's.
 */
const BY_MEMBER = ['requested', 'ordered', 'changes', 'paid', 'balance_paid', 'revision', 'accepted'];
const BY_PLATFORM = ['reminder', 'auto_accepted', 'balance_unpaid', 'resolved', 'expired'];

const address = (name: string) => ({
  name,
  line1: '14, Godavari Kinare',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422005',
});

/**
 * paper comes first because the size is looked up by the assetId it returns. Measuring the made
 * bytes keeps sizeBytes true to the content.
 */
function planFile(name: string) {
  const { assetId } = paper(name);
  const sizeBytes = demoFile(assetId)!.make().length;
  return { id: assetId, name, mimeType: 'application/pdf', locked: false, note: null, sizeBytes };
}

function told(community: StoredCommunity, who: CastName, key: string, story: Told): StoredRequest {
  // What remains in own is spread last into the record, so it wins over values worked out here.
  const { brief, ago = '45d', price, deposit = null, from, after = [], ...own } = story;
  // The id comes from the key, so each key must differ within the samples. That is why one puts
  // the status in it: sunita appears twice, as accepted and as delivered.
  const id = demoId(key);
  const createdAt = moment(ago);
  // Takes the first style whose name contains the text, with case counting. The text must match a
  // style, or the request would have none and fall back to file delivery.
  const style = from ? stylesOf(community).find(({ name }) => name.includes(from))! : null;
  const delivery = style?.delivery ?? 'file';
  // Uses the first event of that kind, or null if the story has none.
  const timeOf = (kind: WorkEvent['kind']) => {
    const found = after.find(([each]) => each === kind);
    return found ? moment(found[1]) : null;
  };
  const paidAt = timeOf('paid');
  // An open quote is dated a day ago, but never before its request. Asked 45 days ago, it is dated
  // yesterday; asked a minute ago, it takes the request's own time. The last of the sorted strings
  // is the later moment.
  const quotedAt = own.status === 'quoted' ? [createdAt, moment('1d')].toSorted().at(-1)! : createdAt;
  // A story has at most one quote, and none without a price. A paid event marks it approved;
  // otherwise it stays open, even after a request for changes.
  const quote: WorkQuote[] = price
    ? [
        {
          id: demoId(`quote ${id}`),
          version: 1,
          pricePaise: price,
          depositPaise: deposit,
          state: paidAt ? 'approved' : 'open',
          revisions: 1,
          deliverBy: inDays(10),
          expiresInDays: 7,
          delivery,
          includes: null,
          note: null,
          createdAt: quotedAt,
        },
      ]
    : [];
  // The id joins kind, time and request, so two reminders at 5d and 2d stay distinct, while the
  // same kind at the same time would clash. Fields in more come last and can replace the defaults.
  const said = (kind: WorkEvent['kind'], at: string, more: Partial<WorkEvent> = {}) => {
    const authorKind = BY_PLATFORM.includes(kind)
      ? 'platform'
      : BY_MEMBER.includes(kind) || ['disputed', 'rated'].includes(kind)
        ? 'member'
        : 'creator';
    const authorName = authorKind === 'platform' ? null : cast[authorKind === 'member' ? who : 'meera'].name;
    return eventRecord({
      id: demoId(`${kind} ${at} ${id}`),
      kind,
      authorKind,
      authorName,
      createdAt: at,
      ...more,
    });
  };
  // The style's sample photos stand for the finished piece in a proof_sent event. Without a style
  // the list is empty.
  const finished = (style?.sampleAssetIds ?? []).map((photo) => ({
    id: photo,
    name: 'Finished.jpg',
    mimeType: 'image/jpeg',
    locked: false,
    note: null,
    sizeBytes: 184_000,
  }));
  // Only delivered events count here, so a shipped parcel leaves latestDelivery null although it
  // does set deliveredAt.
  const files = after.flatMap(([kind, , more]) => (kind === 'delivered' ? (more?.files ?? []) : []));
  // Events keep the order of the story and are not sorted here, so after must run from oldest to
  // newest. A proof_sent entry gets the finished photos in place of its own extra fields.
  return requestRecord({
    id,
    requesterId: personId(who),
    brief,
    createdAt,
    delivery,
    style: style && { id: style.id, name: style.name },
    shippingAddress: delivery === 'parcel' ? address(cast[who].name) : null,
    quotes: quote,
    paidAt,
    startedAt: timeOf('started'),
    deliveredAt: timeOf('delivered') ?? timeOf('shipped'),
    acceptedAt: timeOf('accepted') ?? timeOf('auto_accepted'),
    latestDelivery: files.length > 0 ? { files, note: '', previewFileId: null } : null,
    events: [
      said('requested', createdAt, { body: brief }),
      ...quote.map(({ pricePaise }) =>
        said('quoted', quotedAt, { amountPaise: pricePaise, quoteVersion: 1 }),
      ),
      ...after.map(([kind, at, more]) =>
        said(kind, moment(at), kind === 'proof_sent' ? { files: finished } : more),
      ),
    ],
    ...own,
  });
}

/** All places of this month are taken, soon after it began, too. */
const fullMonth = (community: StoredCommunity) =>
  (['kabir', 'divya', 'ananya'] as const).map((who, at) =>
    told(community, who, `work request chalk ${who}`, {
      brief: ['Circles, please.', 'Heights and distances, in Hindi.', 'Surface areas before Monday.'][at]!,
      from: 'Practice sheets',
      status: 'quoted',
      price: 39_900,
      ago: `${at}m`,
    }),
  );

/** One or more in each status. All but the newest were asked for in an earlier month, and take no place of this one. */
export function demoRequests(community: StoredCommunity): StoredRequest[] {
  // These three are 0, 1 and 2 minutes old, so their quotes take the time of the request instead
  // of yesterday's.
  if (community.handle === 'chalk') return fullMonth(community);
  if (community.handle !== 'riverside') return [];
  // Sets the status by hand; told does not derive it from the events, so the two must be kept in
  // step.
  const one = (who: CastName, status: StoredRequest['status'], story: Told) =>
    told(community, who, `work request riverside ${who} ${status}`, { status, ...story });
  const shipment = {
    courier: 'India Post',
    trackingUrl: null,
    trackingNumber: 'EM482913055IN',
    arrivesOn: inDays(2),
    note: null,
  };
  // Amounts are written out, not calculated. A paid event must carry the deposit if there is one,
  // else the full price: 75,000 of 150,000 for arjun, but all 99,900 for dev's training plan. The
  // last story calls told directly because it sets no status and leaves that to requestRecord.
  return [
    one('ananya', 'declined', {
      brief: 'A plan for a marathon in three weeks. I have never run before.',
      closeReason: 'Three weeks are not enough. Start with our beginners’ group.',
      after: [['declined', '43d']],
    }),
    one('rohit', 'cancelled', {
      brief: 'My route along the old ghats, please.',
      from: 'route',
      price: 149_900,
      after: [
        ['paid', '42d', { amountPaise: 149_900 }],
        ['cancelled', '41d'],
      ],
    }),
    one('dev', 'resolved', {
      brief: 'Eight weeks for my first 5K.',
      from: 'training plan',
      price: 99_900,
      after: [
        ['paid', '42d', { amountPaise: 99_900 }],
        ['started', '41d'],
        ['delivered', '38d', { files: [planFile('First 5K.pdf')] }],
        ['disputed', '37d', { body: 'The plan is for someone else.' }],
        ['resolved', '35d'],
      ],
    }),
    one('sunita', 'accepted', {
      brief: 'Sixteen weeks to the Nashik half marathon.',
      from: 'training plan',
      price: 159_900,
      rating: 5,
      ratingNote: 'It even knows my Sundays.',
      acceptedBy: 'member',
      after: [
        ['paid', '44d', { amountPaise: 159_900 }],
        ['started', '43d'],
        ['delivered', '40d', { files: [planFile('Sixteen weeks.pdf')] }],
        ['accepted', '39d'],
        ['rated', '39d'],
      ],
    }),
    one('lakshmi', 'accepted', {
      brief: 'Strength exercises for the knees, on one page.',
      price: 80_000,
      deposit: 40_000,
      acceptedBy: 'auto',
      after: [
        ['paid', '40d', { amountPaise: 40_000 }],
        ['started', '39d'],
        ['delivered', '30d', { files: [planFile('Strong knees.pdf')] }],
        ['auto_accepted', '23d'],
        ['balance_unpaid', '23d', { amountPaise: 40_000 }],
      ],
    }),
    one('imran', 'disputed', {
      brief: 'A pace table for hills.',
      price: 60_000,
      disputeTicketId: demoId('ticket hills'),
      disputedFrom: 'delivered',
      after: [
        ['paid', '20d', { amountPaise: 60_000 }],
        ['started', '19d'],
        ['delivered', '4d', { files: [planFile('Pace on hills.pdf')] }],
        ['disputed', '3d', { body: 'The second page is empty.' }],
      ],
    }),
    one('sunita', 'delivered', {
      brief: '“Sunita, 52:10”, please.',
      from: 'steel bottle',
      price: 74_900,
      shipment,
      after: [
        ['paid', '12d', { amountPaise: 74_900 }],
        ['started', '11d'],
        ['proof_sent', '3d'],
        ['shipped', '2d'],
      ],
    }),
    one('arjun', 'delivered', {
      brief: 'Ten weeks to a 10K under an hour. I can run on four days.',
      price: 150_000,
      deposit: 75_000,
      after: [
        ['paid', '12d', { amountPaise: 75_000 }],
        ['started', '11d'],
        ['delivered', '1d', { files: [planFile('Ten weeks to 10K.pdf')] }],
      ],
    }),
    one('ananya', 'proof_sent', {
      brief: 'The loop around the dam, with the tea stall.',
      from: 'route',
      price: 180_000,
      deposit: 90_000,
      after: [
        ['paid', '25d', { amountPaise: 90_000 }],
        ['started', '24d'],
        ['proof_sent', '8d'],
        ['reminder', '5d', { amountPaise: 90_000 }],
        ['reminder', '2d', { amountPaise: 90_000, body: 'last' }],
      ],
    }),
    one('rohit', 'in_progress', {
      brief: 'Back to running after a broken toe.',
      from: 'training plan',
      price: 99_900,
      after: [
        ['paid', '3d', { amountPaise: 99_900 }],
        ['started', '2d'],
      ],
    }),
    one('dev', 'paid', {
      brief: '“Dev, slow but there”',
      from: 'steel bottle',
      price: 74_900,
      after: [['paid', '1d', { amountPaise: 74_900 }]],
    }),
    one('shabnam', 'changes_requested', {
      brief: 'A plan for two: my sister runs with me.',
      price: 220_000,
      after: [['changes', '1d', { body: 'Could it be one plan for both of us?', amountPaise: 180_000 }]],
    }),
    one('arjun', 'quoted', {
      brief: 'A strength plan that fits between runs.',
      price: 120_000,
      deposit: 60_000,
    }),
    told(community, 'neha', 'work request riverside neha', {
      brief: 'I work night shifts. Can you plan ten weeks around them for my first 10K?',
      ago: '5h',
      budgetMinPaise: 80_000,
      budgetMaxPaise: 150_000,
      neededBy: inDays(14),
    }),
  ];
}

import type { Address } from '@/contract/address';
import { moveStart, soldProduct } from '../money/bought';
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { type CastName, nameOf, personId } from '../world/people';
import { pictureKey } from '../world/pictures';
import type { StoredCommunity } from '../world/StoredCommunity';
import { blankEvent } from './blankEvent';
import type { StoredEvent, StoredTicket, StoredTier } from './StoredEvent';

interface ToldTier extends Partial<Pick<StoredTier, 'description' | 'seats' | 'kit'>> {
  name: string;
  /** In rupees, as all prices here. */
  price: number;
  early?: number;
  opens?: string;
  closes?: string;
  /** Tickets of quiet members. */
  sold?: number;
  going?: CastName[];
  waiting?: CastName[];
  others?: [CastName, StoredTicket['status']][];
}

export interface ToldEvent extends Partial<Omit<StoredEvent, 'tiers' | 'tickets'>> {
  key: string;
  title: string;
  when: [starts: string, ends: string];
  picture?: string;
  /** Only the members of this group see it. */
  hostGroup?: string;
  deposit?: { rupees: number; rest: string[] };
  tiers: ToldTier[];
  /** What has happened to its tickets, by their place among them. */
  since?: { checkedIn?: number; late?: number[]; askedRefund?: number[]; codes?: string[] };
}

const tierOf = (name: string, told: ToldTier): StoredTier => ({
  id: demoId(`tier ${name} ${told.name}`),
  name: told.name,
  description: told.description ?? null,
  pricePaise: told.price * 100,
  pricePaiseNow: (told.early ?? told.price) * 100,
  seats: told.seats ?? null,
  salesStartAt: told.opens ? moment(told.opens) : null,
  salesEndAt: told.closes ? moment(told.closes) : null,
  earlyBird: told.early !== undefined,
  kit: told.kit ?? false,
  classOnlyPricePaise: null,
});

/** The deposit is paid; the rest is due in equal parts, of which the last takes what is left over. */
function instalmentsOf({ depositPaise, instalmentDueAts }: StoredEvent, pricePaise: number, paidAt: string) {
  if (depositPaise === null) return [];
  const rest = pricePaise - depositPaise;
  const part = Math.floor(rest / instalmentDueAts.length);
  return [
    { amountPaise: depositPaise, dueAt: paidAt, paidAt, late: false },
    ...instalmentDueAts.map((dueAt, at, all) => ({
      amountPaise: at === all.length - 1 ? rest - part * at : part,
      dueAt,
      paidAt: null,
      late: false,
    })),
  ];
}

const homeOf = (who: CastName | number, at: number): Address => ({
  name: nameOf(who),
  line1: `${at * 3 + 4}, Tilak Path`,
  line2: 'Panchavati',
  city: 'Nashik',
  state: 'Maharashtra',
  pincode: '422003',
  phone: `+9198200${String(10_000 + at * 37)}`,
});

function addTicket(
  event: StoredEvent,
  tier: StoredTier,
  who: CastName | number,
  status: StoredTicket['status'],
) {
  const id = demoId(`ticket ${event.id} ${who}`);
  const lastDay = Math.min(Date.now(), Date.parse(event.startsAt));
  const createdAt = moment(`${Math.max(1, 240 - event.tickets.length * 2)}h`, lastDay);
  event.tickets.push({
    id,
    personId: personId(who),
    status,
    tierId: tier.id,
    code: id.slice(0, 8).toUpperCase(),
    pricePaise: tier.pricePaiseNow,
    instalments: status === 'confirmed' ? instalmentsOf(event, tier.pricePaiseNow, createdAt) : [],
    seatNumber: event.kind === 'show' && status === 'confirmed' ? event.tickets.length + 1 : null,
    kitNotIncluded: !tier.kit && event.tiers.some(({ kit }) => kit),
    kitAddress: tier.kit ? homeOf(who, event.tickets.length) : null,
    checkedInAt: null,
    rating: null,
    createdAt,
  });
}

function tellSince({ tickets }: StoredEvent, since: NonNullable<ToldEvent['since']>) {
  const { checkedIn = 0, late = [], askedRefund = [], codes = [] } = since;
  tickets.forEach((ticket, at) => {
    const [, second] = ticket.instalments;
    if (at >= tickets.length - checkedIn) ticket.checkedInAt = moment('2h');
    if (second && late.includes(at)) second.dueAt = moment('2d 12:00');
    if (askedRefund.includes(at)) ticket.refundAskedAt = moment(`${at * 5}h`);
    ticket.code = codes[at] ?? ticket.code;
  });
}

export function demoEvent(community: StoredCommunity, told: ToldEvent): StoredEvent {
  const { id, handle } = community;
  const { key, when, picture, hostGroup, deposit, tiers, since, ...own } = told;
  const name = `event ${handle} ${key}`;
  const event: StoredEvent = {
    ...blankEvent({
      id: demoId(name),
      communityId: id,
      title: told.title,
      startsAt: moment(when[0]),
      endsAt: moment(when[1]),
    }),
    status: 'published',
    coverAssetId: picture ? pictureKey(`scenes/${picture}`) : null,
    depositPaise: deposit ? deposit.rupees * 100 : null,
    instalmentDueAts: deposit?.rest.map((due) => moment(due)) ?? [],
    hostGroupId: hostGroup ? demoId(`group ${handle} ${hostGroup}`) : null,
    tiers: tiers.map((tier) => tierOf(name, tier)),
    ...own,
  };
  let quiet = 0;
  tiers.forEach(({ sold = 0, going = [], waiting = [], others = [] }, at) => {
    const tier = event.tiers[at]!;
    const crowd = Array.from({ length: sold }, () => quiet++);
    for (const who of [...going, ...crowd]) addTicket(event, tier, who, 'confirmed');
    for (const who of waiting) addTicket(event, tier, who, 'waitlisted');
    for (const [who, status] of others) addTicket(event, tier, who, status);
  });
  if (since) tellSince(event, since);
  moveStart(soldProduct(community, event.id), event.startsAt);
  return event;
}

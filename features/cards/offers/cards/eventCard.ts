/*
 * Chooses which hub card an event gets and fills in its data. `eventCard` prepares what several
 * cards share, such as price, coupon words and facts, then tries the special kinds one after
 * another and returns the first that fits. The order of those checks is therefore part of the
 * result: a camp with a kit is still a camp. `hasKit` and `kitSteps` serve the kit card alone, and
 * an event that fits nothing yields null.
 */
import { asInIndia } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import type { OfferCardData } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { ticketHolds } from '@/core/format/ticketHolds';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { Strings } from '@/strings/Strings';

import type { HubCardAction } from '../../frame/hubBody';
import type { HubCardSpec } from '../../frame/HubCardSpec';
import { hubWas } from '../../kit/actions/offerPrice';
import type { HubCreator } from '../../kit/useHubCreator';
import type { V8Facts } from '../../kit/v8/V8Facts';
import { couponWords } from '../priceWords';

interface EventCard {
  card: OfferCardData;
  event: Event;
  /** How its facts speak of it. */
  kind: string;
  /**
   * Whether the viewer owns it is left out here; a null `price` tells that.
   */
  v8: Omit<V8Facts, 'owned'>;
  when: string;
  where?: string | null;
  /** None for whoever has a seat, or waits for one. */
  price: string | null;
  /** Left, where that is worth saying. */
  few: number | null;
  creator: HubCreator;
  kitUri?: string | null;
  action: HubCardAction;
  strings: Strings;
}

/** Date tiles draw days of the phone's clock. */
const onTile = (iso?: string | null) => (iso ? asInIndia(iso) : '');

/** A kit comes with a ticket that can still be had. Whoever has a ticket without one is promised none. */
function hasKit({ kitIncluded, kitClosed, tiers, myTicket }: Event) {
  // Any reason in `kitClosed` ends the promise, even for someone whose ticket has the kit.
  if (!kitIncluded || kitClosed) return false;
  if (!myTicket || !ticketHolds(myTicket)) {
    // Tickets whose sale has not begun count as open. With a plain ticket on sale and the kit's
    // sold out, only the plain one is looked at and the answer is no. With both sold out nothing
    // is open, so all tiers are looked at and the answer is yes.
    const open = tiers.filter(({ state }) => state === 'on_sale' || state === 'not_started');
    return (open.length > 0 ? open : tiers).some(({ kit }) => kit);
  }
  // For a ticket that holds, only its own tier counts, whatever else is on sale.
  return !myTicket.kitNotIncluded && tiers.some(({ id, kit }) => kit && id === myTicket.tierId);
}

/** The kit with the ticket that has it, then the class, then its recording. */
function kitSteps({ event, when, where, price, strings }: EventCard) {
  const { event: words } = strings.offers.hubV8CT;
  const { tiers, hasRecording, recordingDays } = event;
  // The kit's ticket is named only where there are several to choose from, it is on sale, and the
  // viewer is shown prices at all. Otherwise this is false or undefined and the step has no second
  // line.
  const kit =
    price !== null && tiers.length > 1 && tiers.find((tier) => tier.kit && tier.state === 'on_sale');
  // `??` lets a current price of 0 stand instead of falling back on the regular one. The recording
  // gets a step if either field speaks of it, but a second line only if the days are known.
  return [
    {
      title: words.kitShips,
      sub: kit ? `${kit.name}, ${rupees(kit.pricePaiseNow ?? kit.pricePaise)}` : null,
    },
    { title: strings.itemCards.theClass, sub: dotted(when, where) },
    ...(hasRecording || recordingDays
      ? [{ title: words.recording, sub: recordingDays ? words.days(recordingDays) : null }]
      : []),
  ];
}

/** The card of an event that is more than a date and a ticket; null for all others. */
export function eventCard(given: EventCard, onOpen: () => void): HubCardSpec | null {
  const { card, event, kind, v8, when, where, price, few, creator, kitUri, action, strings } = given;
  const { event: words, label } = strings.offers;
  const kinds = strings.itemCards.kind;
  // The defaults let a card without event facts through: an empty start gives an empty tile, and
  // nobody is going.
  const { startsAt = '', endsAt, going = 0 } = card.event ?? {};
  const isOnline = event.kind === 'online';
  const common = { label: card.title, onOpen };
  const coverUri = publicAssetUrl(card.imageKey);
  const note = couponWords(card, strings);
  const priced = { price, was: hubWas(card), note, action };
  /** For cards without a place of their own for it. */
  const told = dotted(price === null && v8.state?.text, !!few && words.seatsLeft(few), note);
  // The state, if there is one, comes before the facts. Its type may lack `end`, hence the `in`
  // check; a fact without an end gets an empty value.
  const facts = [...(v8.state ? [v8.state] : []), ...v8.how].map((fact) => ({
    label: fact.text,
    value: ('end' in fact && fact.end) || '',
  }));

  // Seats are drawn as the share taken: with 15 going and 5 left, 15 / 20 = 0.75. Without `few`
  // there is no bar, which also rules out dividing by zero.
  if (event.kind === 'camp')
    return {
      ...common,
      kind: 'camp',
      data: {
        ...priced,
        kicker: words.camp,
        title: card.title,
        line: where,
        startsAt: onTile(startsAt),
        endsAt: onTile(endsAt),
        coverUri,
        seats: few ? { value: going / (going + few), text: words.seatsLeft(few) } : null,
        facts,
      },
    };
  // Must stay above the workshop check, since a class with a kit may also come in with `kind` set
  // to `workshop`.
  if (hasKit(event))
    return {
      ...common,
      kind: 'kitClass',
      data: {
        ...priced,
        kicker: kinds.kitClass,
        title: card.title,
        line: told,
        images: [kitUri ?? null, coverUri],
        recyclingKey: card.id,
        steps: kitSteps(given),
      },
    };
  // This card takes seats as counts, not as a share: with 15 going and 5 left, 5 of 20.
  if (kind === 'workshop')
    return {
      ...common,
      kind: 'workshop',
      data: {
        ...priced,
        kicker: words.workshop,
        title: card.title,
        line: dotted(when, where),
        startsAt: onTile(startsAt),
        v8,
        facts: [],
        seats: few ? { left: few, of: going + few } : null,
      },
    };
  // `!= null` lets 0 hours count as set. A session by phone that takes questions ends up here too,
  // because this check comes before the one for the phone.
  if (isOnline && event.questionsCloseHours != null)
    return {
      ...common,
      kind: 'expertQa',
      data: {
        ...priced,
        kicker: kinds.expertQa,
        title: card.title,
        line: dotted(when, told),
        host: creator.name,
        photo: creator.photo,
        going: v8.proof,
      },
    };
  // Only `v8.how` is listed here: for a viewer without a price, the state is already part of
  // `told`.
  if (isOnline && event.delivery === 'phone')
    return {
      ...common,
      kind: 'speakingSession',
      data: {
        ...priced,
        kicker: kinds.speakingSession,
        title: card.title,
        line: dotted(when, told),
        facts: v8.how.map(({ text, end }) => ({ label: text, value: end ?? '' })),
        going: v8.proof,
      },
    };
  // What is left gets a card only if its facts call it live; a plain ticket ends here.
  if (kind !== 'live') return null;
  return {
    ...common,
    kind: 'liveClass',
    data: {
      ...priced,
      kicker: label.event,
      title: card.title,
      when,
      v8,
      coverUri,
      needs: event.needs,
      host: creator.name ? { name: creator.name, photo: creator.photo } : null,
      hostLine: creator.name,
    },
  };
}

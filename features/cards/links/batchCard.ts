/*
 * Builds the card of a batch from its record and the reader's places in it. Standing, seats, price
 * and button are worked out once, then shaped into one of two kinds: a kidsClass card for batches
 * for minors, or a cohort card for the others. It only computes a description; opening is left to
 * the onOpen it is given.
 */
import type { BatchDetail } from '@/contract/batches';
import { platformTime } from '@/core/clock/platformTime';
import { hasEnded } from '@/core/format/batchEnd';
import { dotted } from '@/core/format/dotted';
import { hasIndianClock, inIndia } from '@/core/format/inIndia';
import { shortDate } from '@/core/format/shortDate';

import type { HubCardAction } from '../frame/hubBody';
import type { HubCardSpec } from '../frame/HubCardSpec';
import { scheduleWords, slotLabel } from '../kit/cardDates';
import type { V8Way } from '../kit/v8/V8Facts';
import { type LinkedCard, SHOWN, shown } from './LinkedCard';

/** From here down, what is left is said. */
const FEW = 10;

/** A batch with its next class, its seats, and the reader's own place. */
export function batchCard(batch: BatchDetail, { item, strings, onOpen }: LinkedCard): HubCardSpec {
  const { hubLinks, itemCards, offers } = strings;
  const words = hubLinks.learning;
  const { event } = offers.hubV8CT;
  const { myPlaceStatus: place, canManage, capacity, seatsLeft, nextSession, projects, instalments } = batch;
  // Paused places still count as being in the batch, so price and seats are hidden for them too.
  const held = batch.myPlaces.filter(({ status }) => status === 'active' || status === 'paused');
  const isIn = held.length > 0;
  // True when no held place is both running and past its first payment; one such place among
  // several makes it false. It is also true for an empty list, so it means something only together
  // with isIn.
  const owes = held.every(({ awaitingFirstPayment, status }) => awaitingFirstPayment || status === 'paused');
  // The first match wins: whoever manages the batch, then a held place, then a pending or
  // waitlisted one.
  const standing = canManage
    ? words.runs
    : isIn
      ? owes
        ? words.toPay
        : words.inBatch
      : place === 'pending'
        ? words.waits
        : place === 'waitlisted'
          ? words.waitlisted
          : words.notIn;
  // The check of capacity also guards the division below. With 40 seats and 10 left the bar stands
  // at 0.75; with 11 left there is no bar. At 0 left it is full and the text changes to the word
  // for that.
  const few = !isIn && capacity && seatsLeft !== null && seatsLeft <= FEW;
  // The batch begins at midnight in India, whatever clock the device has: a start on 5 January is
  // 18:30 UTC on 4 January.
  const hasBegun = Date.parse(`${batch.startsOn}T00:00:00+05:30`) <= platformTime();
  const join = batch.joinMode === 'request' ? hubLinks.askToJoin : hubLinks.join;
  // Any place status is enough, a pending one too, and then the button opens the batch even after
  // it has ended.
  const opens = canManage || place !== undefined;
  const nextClass = nextSession && words.nextClass(slotLabel(nextSession.startsAt));
  const starts = hasBegun ? null : words.starts(shortDate(batch.startsOn));
  const how = shown<V8Way>([
    batch.delivery === 'live' && { icon: 'video', text: event.liveInApp },
    batch.delivery === 'phone' && { icon: 'phone', text: event.onCall },
    !!batch.location && { icon: 'pin', text: batch.location },
    !!instalments && instalments > 1 && { icon: 'rupee', text: event.payParts(instalments) },
    batch.trial.kind === 'free' && { icon: 'gift', text: words.freeClass },
  ]);
  const card = { label: batch.name, onOpen };
  const data = {
    title: batch.name,
    seats: few
      ? {
          value: (capacity - seatsLeft) / capacity,
          text: seatsLeft ? offers.event.seatsLeft(seatsLeft) : itemCards.full,
        }
      : null,
    price: isIn ? null : item.priceLabel,
    action: {
      title: opens ? hubLinks.open : hasEnded(batch) ? offers.ended : join,
      icon: 'users',
      onPress: onOpen,
    } satisfies HubCardAction,
  };
  if (batch.forMinors) {
    const { kind, ages, underOne, parentStays } = itemCards;
    // A level that starts with a digit, such as "3-5", goes through ages for the band. "Under 1"
    // is swapped for the reader's language first and is shown as it is.
    const level = batch.level.replace('Under 1', underOne);
    const days = batch.schedule && inIndia(scheduleWords(batch.schedule), strings);
    return {
      ...card,
      kind: 'kidsClass',
      data: {
        ...data,
        kicker: kind.kidsClass,
        // The days of its classes stand on the band. Abroad they also say whose clock it is, which is too long for it.
        line: dotted(standing, starts ?? (!batch.schedule && nextClass)),
        band: /^\d/.test(level) ? ages(level) : level,
        bandChip: hasIndianClock() ? days : null,
        chips: shown([
          !hasIndianClock() && days,
          batch.parentMustStay && parentStays,
          ...how.map(({ text }) => text),
        ]),
      },
    };
  }
  // Five projects give three steps and a count of 2 more. The state is on for whoever manages the
  // batch, or for a reader in it who owes nothing.
  return {
    ...card,
    kind: 'cohort',
    data: {
      ...data,
      kicker: hubLinks.item.batch,
      line: nextClass,
      starts,
      steps: projects.slice(0, SHOWN).map(({ title }) => title),
      more: projects.length > SHOWN ? offers.hubV8C.more(projects.length - SHOWN) : null,
      how,
      proof: batch.seatsTaken > 0 ? { people: [], text: offers.enrolled(batch.seatsTaken) } : null,
      state: { on: canManage || (isIn && !owes), text: standing },
    },
  };
}

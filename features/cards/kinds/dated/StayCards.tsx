/*
 * Builds the trip and retreat cards from one shared body. The offer gives title, dates, venue and
 * seats at once, while the plan and what is included come from a separate query and join the card
 * when it has loaded. Both feed eventV8, whose owned flag then steers the seat action, the price
 * and the icon. The two exports at the end fix the kind and supply the compact flag.
 */
import { StyleSheet } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { OfferCardData } from '@/contract/offers';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';

import type { CompactBodyProps } from '../../frame/compactPair';
import type { HubBodyProps } from '../../frame/hubBody';
import { useHubCompact } from '../../frame/hubVariant';
import { hubPrice, hubWas } from '../../kit/actions/offerPrice';
import { useSeatAction } from '../../kit/actions/useSeatAction';
import { stayDays } from '../../kit/cardDates';
import { HubPhoto } from '../../kit/pictures/HubMedia';
import { HubMediaChip } from '../../kit/pictures/HubMediaChip';
import { HubHead } from '../../kit/text/HubHead';
import { V7Section, V7Steps } from '../../kit/v7/V7Blocks';
import { V7RangeTile } from '../../kit/v7/V7RangeTile';
import { eventV8 } from '../../kit/v8/eventV8';
import { promisedToAll } from '../../kit/v8/promisedToAll';
import { V8Action } from '../../kit/v8/V8Action';
import { V8Extras } from '../../kit/v8/V8Extras';
import { couponWords, fromWord } from '../../offers/priceWords';
import { dayLine } from './dayLine';
import { Included } from './Included';
import { useStay } from './useStay';

/**
 * Days of the plan listed before the rest are summed up in one line.
 */
const DAYS_SHOWN = 3;

/** Days away together: their plan, how they are paid, and who comes. */
function Stay({
  kind,
  data,
  onOpen,
  compact,
}: CompactBodyProps<OfferCardData> & { kind: 'trip' | 'retreat' }) {
  const strings = useStrings();
  const { free, trip, event, hubV7B, hubV8C, hubV8CT } = strings.offers;
  const isRetreat = kind === 'retreat';
  // Undefined until the query has an answer, so each use below copes without it: no days, no
  // included chips, and no promises passed to eventV8.
  const stay = useStay(data);
  const { venue, going, seatsLeft } = data.event ?? {};
  // Both ends are converted the same way, so the date tile and the count of days work from the
  // same values. A missing date stays missing, and without a start neither the tile nor the count
  // appears.
  const [startsAt, endsAt] = [data.event?.startsAt, data.event?.endsAt].map((iso) => iso && asInIndia(iso));
  // The owned flag that comes back, not the status passed in, is what the rest of the body goes
  // by. It is split off here, so V8Extras gets the other facts alone.
  const { owned, ...facts } = eventV8(stay && promisedToAll(stay), {
    kind,
    w: hubV8CT.event,
    money: rupees,
    owned: data.status === 'owned',
    available: data.status === 'available',
    going,
  });
  // Comes after eventV8 because it needs the owned flag. Closed disables the button, and waits
  // hides the price below.
  const { title, closed, waits } = useSeatAction(data, stay, {
    owned,
    book: trip.book,
    open: isRetreat ? hubV7B.openRetreat : trip.open,
  });
  // A line that names its day keeps that number, others take their place in the plan. "Day 2:
  // Hike" becomes day 2 with "Hike", and a first line "Arrive" becomes day 1, since places count
  // from 1. Of five days, three show and the last line says 2 more.
  const days = (stay?.itinerary ?? []).map((line, at) => dayLine(line, at + 1, hubV7B.dayN));
  // With no price the foot also skips the word from fromWord, which would otherwise stand alone.
  const price = owned || waits ? null : hubPrice(data, free);
  return (
    <>
      <HubPhoto card={data} icon={isRetreat ? 'sun' : 'map'} style={styles.photo}>
        {startsAt ? <V7RangeTile startsAt={startsAt} endsAt={endsAt} /> : null}
        {seatsLeft && !owned && data.status === 'available' ? (
          <HubMediaChip icon="users" text={event.seatsLeft(seatsLeft)} />
        ) : null}
      </HubPhoto>
      <V7Section first gap={10}>
        <HubHead
          kicker={[
            isRetreat ? hubV7B.retreat : trip.trip,
            startsAt && hubV8CT.event.days(stayDays(startsAt, endsAt)),
          ]}
          title={data.title}
          line={venue}
        />
        {isRetreat && stay?.included.length ? <Included items={stay.included} /> : null}
      </V7Section>
      {days.length ? (
        <V7Section>
          <V7Steps
            items={days.slice(0, DAYS_SHOWN)}
            more={days.length > DAYS_SHOWN ? hubV8C.more(days.length - DAYS_SHOWN) : null}
          />
        </V7Section>
      ) : null}
      <V8Extras {...facts} />
      <V8Action
        compact={compact}
        price={price && [fromWord(data, strings), price].filter(Boolean).join(' ')}
        was={hubWas(data)}
        note={couponWords(data, strings)}
        action={{ title, icon: owned ? 'check' : 'ticket', onPress: onOpen, disabled: closed }}
      />
    </>
  );
}

/**
 * A trip is registered through hubPair and has no compact prop, so the flag is read from the hook
 * here.
 */
export const TripChannel = (props: HubBodyProps<OfferCardData>) => (
  <Stay {...props} kind="trip" compact={useHubCompact()} />
);

/**
 * Gets compact from its props, through compactPair, so it needs no hook.
 */
export const Retreat = (props: CompactBodyProps<OfferCardData>) => <Stay {...props} kind="retreat" />;

const styles = StyleSheet.create({ photo: { aspectRatio: 2.2 } });

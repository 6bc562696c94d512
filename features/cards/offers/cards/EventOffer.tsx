/*
 * Draws an event from the card at hand and from the full event read by query. eventV8 works out
 * the payment facts and whether the seat is owned; useSeatAction needs that answer, so it runs
 * second and gives the button's title and state. During the first load a waiting card stands in.
 * After that eventCard may supply a special hub card, and when it gives none, the band offer is
 * drawn with the payment facts below it.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';

import type { Event } from '@/contract/event';
import { dotted } from '@/core/format/dotted';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { eventQuery } from '@/core/queries/events';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { HubCardAction } from '../../frame/hubBody';
import { HubLinkCardView } from '../../frame/HubCard';
import { useHubCompact, useHubVariant } from '../../frame/hubVariant';
import { CHAT_PAD, HUB_PAD } from '../../frame/pads';
import { HubMini } from '../../kit/actions/HubMini';
import { hubPrice, offerPrice } from '../../kit/actions/offerPrice';
import { useShopProduct } from '../../kinds/guides/useShopProduct';
import { isEventOver, useSeatAction } from '../../kit/actions/useSeatAction';
import { useHubCommunityId, useHubCreator } from '../../kit/useHubCreator';
import { eventV8 } from '../../kit/v8/eventV8';
import { promisedToAll } from '../../kit/v8/promisedToAll';
import { V8Extras } from '../../kit/v8/V8Extras';
import { fromWord } from '../priceWords';
import { BandOffer } from './BandOffer';
import type { OfferProps } from './ChatOffer';
import { eventCard } from './eventCard';
import { OfferWaiting } from './UnreadOffers';

/** From here down, what is left is said. */
const FEW = 10;

/** How the facts of an event speak of it. */
const factsKind = ({ kind, delivery }: Pick<Event, 'kind' | 'delivery'>) =>
  kind === 'workshop' ? 'workshop' : kind === 'online' && delivery !== 'phone' ? 'live' : 'ticket';

/** An event with its ways to pay and to cancel, and the reader's own seat: booked, waiting, or still to be paid. */
export function EventOffer({ card, onOpen }: OfferProps) {
  const strings = useStrings();
  const { event: words, free: freeWord, hubV8CT, label } = strings.offers;
  const variant = useHubVariant();
  const inChat = useHubCompact();
  const creator = useHubCreator();
  const communityId = useHubCommunityId();
  // Without a community the query stays off, and the empty string just completes its key.
  const read = useQuery({ ...eventQuery(communityId ?? '', card.id), enabled: communityId !== null });
  const event = read.data;
  // The kit's id is known only once the event has been read. The hook is still called before that,
  // with an undefined id, because hooks must run in the same order on each render.
  const kit = useShopProduct({ id: event?.kitProductId });
  const { startsAt = '', online, venue, going = 0, seatsLeft } = card.event ?? {};
  // An event not yet read counts as a ticket. Once read, an online event is 'live' unless it is
  // delivered by phone: kind 'online' with delivery 'phone' gives 'ticket'.
  const kind = event ? factsKind(event) : 'ticket';
  const isOver = isEventOver(card, event);
  // The card's status goes in as `owned`, but the `owned` that comes out is the one used from here
  // on. A missing price does not count as free, since undefined is not 0, and an event that is
  // over passes on 0 people going.
  const { owned, ...told } = eventV8(event && promisedToAll(event), {
    kind,
    w: hubV8CT.event,
    money: rupees,
    owned: card.status === 'owned',
    available: card.status === 'available',
    free: offerPrice(card)?.payPaise === 0,
    going: isOver ? 0 : going,
  });
  const { title, closed, waits } = useSeatAction(card, event, {
    owned,
    book: words.book,
    open: words.ticket,
  });
  // How to pay and to cancel is of no use any more.
  const v8 = closed && card.status === 'ended' ? { ...told, how: [] } : told;
  // This return has to stay below the hooks: above any of them, the number of hooks would change
  // when loading ends, which React does not allow.
  if (read.isLoading) return <OfferWaiting title={card.title} kind="event" />;

  const action: HubCardAction = {
    title,
    disabled: closed,
    icon: owned ? 'check' : 'ticket',
    onPress: onOpen,
  };
  // Whoever has a seat or is waiting sees no price. For others the word before the price is
  // dropped when there is none, so no stray space is left.
  const price =
    owned || waits ? null : [fromWord(card, strings), hubPrice(card, freeWord)].filter(Boolean).join(' ');
  // Seats left from 1 to 10 are said. 0, 11 or an unknown number gives null, and with it neither
  // caption nor bar.
  const few = card.status === 'available' && seatsLeft && seatsLeft <= FEW ? seatsLeft : null;
  const where = online ? words.online : venue;
  const when = startsAt && shortDateTimeInIndia(startsAt, strings);

  // The picture is the kit's first one; an event without a kit simply passes on what
  // publicAssetUrl makes of undefined.
  const kitUri = publicAssetUrl(kit?.imageKeys[0]);
  const special =
    event &&
    eventCard({ card, event, kind, v8, when, where, price, few, creator, kitUri, action, strings }, onOpen);
  // Without a read event there is no special card either, so a read that failed with no data falls
  // through to the band offer, which can be drawn from the card alone.
  if (special) return <HubLinkCardView variant={variant} card={special} />;

  const sub = dotted(where, going > 0 && !isOver && hubV8CT.event.going(going));
  // The card is copied with status 'owned' for a reader who has a seat or waits, so BandOffer
  // treats both alike and the original stays unchanged. The bar shows seats taken: 40 going and 10
  // left give 40 / 50 = 0.8, and as `few` is at least 1 here, the sum is not 0. The negative
  // margins widen the extras by the pad of the frame, which differs between chat and hub.
  return (
    <BandOffer
      card={owned || waits ? { ...card, status: 'owned' } : card}
      onOpen={onOpen}
      band={{ tone: 'orange', icon: 'cal', label: label.event }}
      anatomy={{ icon: 'calendar', label: label.event, extra: when, sub }}
      meta={dotted(when, sub)}
      caption={few ? words.seatsLeft(few) : null}
      bar={few ? { value: going / (going + few), tone: 'scarce', label: words.seatsLeft(few) } : null}
      below={
        <View style={{ marginHorizontal: inChat ? -CHAT_PAD : -HUB_PAD }}>
          <V8Extras how={v8.how} state={v8.state} />
        </View>
      }
      action={<HubMini {...action} />}
    />
  );
}

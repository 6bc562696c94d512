/*
 * Settles what a call is for from the niche, and draws it as a hub card of that kind. callKindOf
 * gives a kind or null; CallOffer takes a kind that may not be null, so a caller has to test the
 * result first. CallOffer builds one set of slots, price and action, then joins it either to the
 * head of a mock interview or to the person shown for the other two kinds.
 */
import type { NicheKey } from '@/contract/niche';
import type { OfferCardData } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { useNow } from '@/kit/useNow';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { HubLinkCardView } from '../../frame/HubCard';
import { useHubVariant } from '../../frame/hubVariant';
import { hubPrice } from '../../kit/actions/offerPrice';
import { useHubAction } from '../../kit/actions/useHubAction';
import { slotLabel } from '../../kit/cardDates';
import { couponWords } from '../priceWords';
import type { OfferProps } from './ChatOffer';

/** What creators of a niche hold their calls for. */
const CALL_KINDS = {
  fitness: 'coaching',
  sports: 'coaching',
  gaming: 'coaching',
  coding_skills: 'coaching',
  business: 'consultingCall',
  trading_finance: 'consultingCall',
  travel: 'consultingCall',
  lifestyle_fashion: 'consultingCall',
  careers: 'mockInterview',
} as const satisfies Partial<Record<NicheKey, string>>;

/**
 * The union follows the values of the table. A new value there also becomes a CallKind, and
 * CallOffer would draw it in the person layout, since it tests for mockInterview alone.
 */
type CallKind = (typeof CALL_KINDS)[keyof typeof CALL_KINDS];

/** Null where a call is simply a call. */
export const callKindOf = ({ kind }: OfferCardData, niche: NicheKey | null): CallKind | null =>
  kind === 'call' && niche && niche in CALL_KINDS ? CALL_KINDS[niche as keyof typeof CALL_KINDS] : null;

/** A call with what it is for, how it goes, and the next free times. */
export function CallOffer({ card, onOpen, kind }: OfferProps & { kind: CallKind }) {
  const strings = useStrings();
  const { itemCards, offers } = strings;
  const words = offers.call;
  const variant = useHubVariant();
  const now = useNow(60_000);
  const { title, closed } = useHubAction(card, words.book, words.bookAgain);
  // A card without call details still draws: no slots, a length of 0 minutes, and the phone
  // wording, because mode is then undefined.
  const { creatorName, creatorAvatarKey, durationMinutes = 0, mode, nextSlots = [] } = card.call ?? {};
  const isVideo = mode === 'video';
  const minutes = words.minutes(durationMinutes);
  // A closed call offers no times. Otherwise a slot stays while it lies after `now`; one that
  // cannot be parsed gives NaN, fails the comparison and drops out as well.
  const data = {
    slots: closed ? [] : nextSlots.filter((slot) => Date.parse(slot) > now).map(slotLabel),
    price: hubPrice(card, offers.free),
    action: { title, icon: 'cal' as const, onPress: onOpen, disabled: closed },
  };
  const coupon = couponWords(card, strings);
  const common = { label: card.title, onOpen };
  if (kind === 'mockInterview') {
    const way = {
      icon: isVideo ? 'video' : 'phone',
      text: isVideo ? words.video : offers.label.call,
    } as const;
    const head = {
      kicker: itemCards.kind.mockInterview,
      title: card.title,
      line: dotted(creatorName && words.with(creatorName), coupon),
    };
    const spec = { ...common, kind, data: { ...head, ...data, how: [{ ...way, end: minutes }] } };
    return <HubLinkCardView variant={variant} card={spec} />;
  }
  // Without a creator's name the card's title stands in for it. The minutes go into the kicker
  // and, for a consulting call, into the line too: that card shows no kicker, so the length would
  // be lost there.
  const person = {
    name: creatorName ?? card.title,
    photo: publicAssetUrl(creatorAvatarKey),
    kicker: dotted(itemCards.kind.coaching, minutes),
    // Only a coach's card has a line above the name.
    line: dotted(card.title, kind === 'consultingCall' && minutes, coupon),
    steps: [words.book, isVideo ? itemCards.onVideo : itemCards.onPhone],
  };
  return <HubLinkCardView variant={variant} card={{ ...common, kind, data: { ...person, ...data } }} />;
}

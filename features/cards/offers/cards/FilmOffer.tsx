/*
 * Draws a course as a masterclass card, gathering its data in one object for the hub card.
 * Ownership decides what is said: an owner reads the progress and sees no price, while others see
 * the price and how many have enrolled. The coupon words are asked for in both cases.
 */
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { HubLinkCardView } from '../../frame/HubCard';
import { useHubVariant } from '../../frame/hubVariant';
import { hubPrice, hubWas } from '../../kit/actions/offerPrice';
import { useHubAction } from '../../kit/actions/useHubAction';
import { lengthWords } from '../../niche/horoscopeDates';
import { couponWords } from '../priceWords';
import type { OfferProps } from './ChatOffer';

/** A course that is one film. */
export function FilmOffer({ card, onOpen }: OfferProps) {
  const strings = useStrings();
  const { itemCards, offers } = strings;
  const variant = useHubVariant();
  const { title, closed } = useHubAction(card, offers.enroll, offers.continue);
  // A card without course details leaves all four undefined, and the length, progress and chips
  // then fall away one by one.
  const { filmSeconds, progress, rating, enrolled } = card.course ?? {};
  const owned = card.status === 'owned';
  // Seconds become minutes before they are worded: 5400 gives 90, while 0 or nothing gives no
  // length. A chip that does not apply is an empty array, which flat() removes, so the list holds
  // just strings; a rating of 4.75 or 0 shows how: the first gets a star chip with one decimal,
  // the second none.
  const data = {
    kicker: itemCards.kind.masterclass,
    title: card.title,
    line: dotted(
      owned && progress && offers.progress(progress.done, progress.total),
      couponWords(card, strings),
    ),
    coverUri: publicAssetUrl(card.imageKey),
    recyclingKey: card.id,
    length: filmSeconds ? lengthWords(filmSeconds / 60, offers.hubV7B.audioPack.minutes) : null,
    chips: [
      rating ? `★ ${rating.toFixed(1)}` : [],
      enrolled && !owned ? offers.enrolled(enrolled) : [],
    ].flat(),
    price: owned ? null : hubPrice(card, offers.free),
    was: hubWas(card),
    action: { title, icon: 'play' as const, onPress: onOpen, disabled: closed },
  };
  return (
    <HubLinkCardView variant={variant} card={{ kind: 'masterclass', label: card.title, onOpen, data }} />
  );
}

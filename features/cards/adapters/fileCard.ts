import type { OfferCardData, OfferStatus } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import type { Strings } from '@/strings/Strings';

import type { HubCardAction } from '../frame/hubBody';
import type { HubCardSpec } from '../frame/HubCardSpec';
import { hubPrice, hubWas } from '../kit/actions/offerPrice';
import { couponWords } from '../offers/priceWords';

type FileKind = 'codeKit' | 'notesPdf' | 'pattern' | 'printable' | 'sheetMusic' | 'template' | 'tracker';

interface FileOffer {
  offer: OfferCardData;
  /** What the seller says of the file. */
  facts?: { format?: string | null; instruments?: string[] | null } | null;
  onOpen: () => void;
}

/** The builder of the cards of one offered file. `buy` is the button while it can be had. */
export function fileCards({ offer, facts, onOpen }: FileOffer, strings: Strings) {
  const { offers } = strings;
  return function file(kind: FileKind, word: string, buy: Omit<HubCardAction, 'onPress'>): HubCardSpec {
    const actions: Record<OfferStatus, typeof buy> = {
      available: buy,
      owned: { title: offers.hubV7CA.read, icon: 'file' },
      sold_out: { title: offers.soldOut, icon: buy.icon, disabled: true },
      ended: { title: offers.ended, icon: buy.icon, disabled: true },
    };
    const isOwned = offer.status === 'owned';
    const instruments = (kind === 'sheetMusic' && facts?.instruments) || [];
    const format = facts?.format?.trim();
    const isPdf = kind !== 'tracker' || offer.product?.pdf;
    // The line above the title says so already.
    const says = format && !(isPdf && /^pdf$/i.test(format)) ? format : null;
    const price = isOwned ? null : hubPrice(offer, offers.free);
    const data = {
      kicker: dotted(word, isPdf && 'PDF'),
      title: offer.title,
      // A tracker's card has room for its price or its format.
      line: dotted(kind === 'tracker' && price && says, couponWords(offer, strings)),
      fileLine: says,
      chips: instruments.length ? instruments : says ? [says] : [],
      bullets: [],
      facts: [],
      price,
      was: isOwned ? null : hubWas(offer),
      action: { ...actions[offer.status], onPress: onOpen },
    };
    return { kind, label: offer.title, onOpen, data };
  };
}

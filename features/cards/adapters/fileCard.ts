import type { OfferCardData, OfferStatus } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import type { Strings } from '@/strings/Strings';

import type { HubCardAction } from '../frame/hubBody';
import type { HubCardSpec } from '../frame/HubCardSpec';
import { hubPrice, hubWas } from '../kit/actions/offerPrice';

type FileKind = 'codeKit' | 'pattern' | 'printable' | 'sheetMusic' | 'template';

interface FileOffer {
  offer: OfferCardData;
  /** What the seller says of the file. */
  facts?: { format?: string | null; instruments?: string[] | null } | null;
  onOpen: () => void;
}

/** The builder of the cards of one offered file. `buy` is the button while it can be had. */
export function fileCards({ offer, facts, onOpen }: FileOffer, { offers }: Strings) {
  return function file(kind: FileKind, word: string, buy: Omit<HubCardAction, 'onPress'>): HubCardSpec {
    const actions: Record<OfferStatus, typeof buy> = {
      available: buy,
      owned: { title: offers.hubV7CA.read, icon: 'file' },
      sold_out: { title: offers.soldOut, icon: buy.icon, disabled: true },
      ended: { title: offers.ended, icon: buy.icon, disabled: true },
    };
    const isOwned = offer.status === 'owned';
    const instruments = (kind === 'sheetMusic' && facts?.instruments) || [];
    const data = {
      kicker: dotted(word, 'PDF'),
      title: offer.title,
      chips: instruments.length ? instruments : facts?.format ? [facts.format] : [],
      bullets: [],
      facts: [],
      price: isOwned ? null : hubPrice(offer, offers.free),
      was: isOwned ? null : hubWas(offer),
      action: { ...actions[offer.status], onPress: onOpen },
    };
    return { kind, label: offer.title, onOpen, data };
  };
}

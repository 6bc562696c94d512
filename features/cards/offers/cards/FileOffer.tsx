/*
 * Recognises a product that is a file and draws it as that kind of file. fileKindOf looks for a
 * tracker by its words first, then goes by niche for a PDF, and gives null for the rest. FileOffer
 * uses the kind twice, to choose the card and to look up its words, so a new kind needs an entry
 * in the strings as well.
 */
import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';

import { fileCards } from '../../adapters/fileCard';
import { HubLinkCardView } from '../../frame/HubCard';
import { useHubVariant } from '../../frame/hubVariant';
import type { OfferProps } from './ChatOffer';

/** What creators of a niche sell as a file. */
const FILE_KINDS = {
  arts_crafts: 'pattern',
  parenting_kids: 'printable',
  music_dance: 'sheetMusic',
  coding_skills: 'codeKit',
  business: 'template',
  ai_tools: 'template',
  exam_prep: 'notesPdf',
} as const satisfies Partial<Record<NicheKey, string>>;

/**
 * No niche leads to a tracker, so it is added by hand; it is found by its words instead.
 */
type FileKind = (typeof FILE_KINDS)[keyof typeof FILE_KINDS] | 'tracker';

/** A file without a picture of its own is drawn as what it is; null for everything else. */
export function fileKindOf({ card }: Pick<OfferProps, 'card'>, niche: NicheKey | null): FileKind | null {
  const { product, title } = card;
  // The test is for false itself: a product that does not say whether it is physical is not taken
  // for a file.
  if (card.kind !== 'product' || product?.physical !== false || card.imageKey) return null;
  // This comes before the niche and needs neither a PDF nor a niche: "Habit Tracker" in the
  // business niche is a 'tracker', not a 'template'. There is no word boundary, so "trackers"
  // matches too.
  if (/tracker|ट्रैकर/i.test(`${product.facts?.kindWord ?? ''} ${title}`)) return 'tracker';
  return product.pdf && niche && niche in FILE_KINDS ? FILE_KINDS[niche as keyof typeof FILE_KINDS] : null;
}

export function FileOffer({ card, onOpen, kind }: OfferProps & { kind: FileKind }) {
  const strings = useStrings();
  const variant = useHubVariant();
  const { files, product } = strings.offers;
  const file = fileCards({ offer: card, facts: card.product?.facts, onOpen }, strings);
  return (
    <HubLinkCardView variant={variant} card={file(kind, files[kind], { title: product.buy, icon: 'file' })} />
  );
}

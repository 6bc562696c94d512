/*
 * Draws a post's offer in stages. The payload says which item is offered, a read fetches its
 * current card, and the niche settles which look that card takes. Refusals, failed reads and
 * waiting each return early, so the code at the end can rely on having a card and a settled kind.
 * The place of the post reaches the inner parts through a context.
 */
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useNow } from '@/kit/useNow';

import { useNiche } from '../adapters/useNiche';
import { useV7bOfferKind } from '../adapters/useV7bOfferKind';
import { hasHubBody } from '../frame/hubBodies';
import { HubLinkCardView } from '../frame/HubCard';
import { HubVariantContext, useHubVariant } from '../frame/hubVariant';
import { HubMini } from '../kit/actions/HubMini';
import type { PostBodyProps } from '../PostBody';
import { CallOffer, callKindOf } from './cards/CallOffer';
import { FileOffer, fileKindOf } from './cards/FileOffer';
import { GoodsOffer, goodsKindOf } from './cards/GoodsOffer';
import { OfferCard } from './cards/OfferCard';
import { LockedOffer, OfferNote, OfferWaiting } from './cards/UnreadOffers';
import { offerHref } from './offerHref';
import { useOfferCard } from './offerReads';
import { asOf } from './priceWords';
import { type OfferRef, readOffer } from './readOffer';
import { useOpenOffer } from './useOpenOffer';

/** A post that offers something: its words, then the item's card. */
export function OfferPost({ post, communityId, place, words, plain }: PostBodyProps) {
  const offered = readOffer(post.payload);
  // A payload that holds no readable offer leaves the post as it was.
  if (!offered) return plain;
  const title = typeof post.payload?.title === 'string' ? post.payload.title : null;
  return (
    <>
      {words}
      <HubVariantContext value={place}>
        <Offered {...offered} communityId={communityId} postId={post.id} title={title} />
      </HubVariantContext>
    </>
  );
}

interface OfferedProps extends OfferRef {
  communityId: string;
  postId: string;
  /** The item's name when it was posted. */
  title: string | null;
}

function Offered({ offer, couponCode, communityId, postId, title }: OfferedProps) {
  const { offers } = useStrings();
  const explain = useErrorText();
  const variant = useHubVariant();
  const { data, error, isPaused, refetch } = useOfferCard(communityId, offer.kind, offer.id, couponCode);
  // Undefined means not settled yet, and null that the niche has no kind of its own. The checks
  // below rely on that difference.
  const nicheKind = useV7bOfferKind(communityId, data);
  const { niche, pending } = useNiche(communityId);
  const open = useOpenOffer(communityId, postId);
  const now = useNow();

  // The item's own page offers what opens it.
  const locked = { kind: offer.kind, id: offer.id ?? '', coupon: null };
  // Without a route for the locked item this is undefined, and the card then has neither a press
  // nor a button.
  const openLocked = offerHref(locked, communityId) ? () => open(locked) : undefined;
  // A refusal is newer than the card that was kept.
  const refusal = error instanceof ApiError ? error : null;
  // Checked before `data`, since a query keeps its last data after a failed refetch and would
  // otherwise go on showing an offer that is now refused.
  if (refusal?.status === 403)
    return (
      <LockedOffer
        title={title ?? offers.label[offer.kind]}
        line={explain(refusal)}
        onPress={openLocked}
        action={openLocked && <HubMini title={offers.view} onPress={openLocked} />}
      />
    );
  if (refusal?.status === 404) return <OfferNote title={title} line={offers.gone} />;
  // Only without data does a failure show. `isPaused` covers a read held back while the phone is
  // offline, which would otherwise wait with no way to retry.
  if (!data && (error || isPaused))
    return <OfferNote title={title} line={offers.notRead} onRetry={() => void refetch()} />;
  // A card that was drawn does not turn into another one.
  const waits = pending && (offer.kind === 'call' || offer.kind === 'product');
  // Calls and products also wait for the niche, while other kinds are drawn without it.
  if (!data || nicheKind === undefined || waits) return <OfferWaiting title={title} kind={offer.kind} />;

  // Judged against the running clock, so the card can change as time passes without a new read.
  const card = asOf(data, now);
  const onOpen = () => open(card);
  const kind = nicheKind ?? card.kind;
  // A kind set by the niche skips these looks. Otherwise the first match wins, in the order call,
  // goods, file.
  if (!nicheKind) {
    const callKind = callKindOf(card, niche);
    const goodsKind = goodsKindOf(card, niche);
    const fileKind = fileKindOf({ card }, niche);
    if (callKind) return <CallOffer card={card} kind={callKind} onOpen={onOpen} />;
    if (goodsKind) return <GoodsOffer card={card} kind={goodsKind} onOpen={onOpen} />;
    if (fileKind) return <FileOffer card={card} kind={fileKind} onOpen={onOpen} />;
  }
  // Kinds without a hub body fall back to the general offer card.
  return hasHubBody(kind) ? (
    <HubLinkCardView variant={variant} card={{ kind, label: card.title, data: card, onOpen }} />
  ) : (
    <OfferCard card={card} onOpen={onOpen} />
  );
}

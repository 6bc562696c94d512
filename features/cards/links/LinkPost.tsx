/*
 * Chooses how to draw a post with a link. cardLinkOf sorts the link, and the first match wins: a
 * hub link, a linked item, then a parsed link. Without a link the plain post is returned, and it
 * is also handed on to each branch as the fallback.
 */
import { CardOrPlain } from '../adapters/CardOrPlain';
import { Giveaway } from '../giveaways/GiveawayPost';
import type { PostBodyProps } from '../PostBody';
import { HubLinkCard } from './HubLinkCard';
import { cardLinkOf } from './linkBody';
import type { ParsedHubLink } from './parseHubLink';
import { linkPreviewOf } from './postLink';
import { useHubLink } from './useHubLink';
import { type LinkedItem, useItemCard, useLinkedItem } from './useItemCard';

/** A post whose link is drawn as the thing that it leads to. */
export function LinkPost(props: PostBodyProps) {
  const { post, place, plain, words } = props;
  const link = cardLinkOf(post, place);
  if (!link) return plain;
  const { url, hub, item, parsed } = link;
  if (hub) return <HubLinkCard place={place} words={words} link={hub} fallback={plain} />;
  // The key remounts ItemPost when the link leads to another item, so no state of the former one
  // stays.
  if (item) return <ItemPost key={item.id} {...props} item={item} />;
  return <ParsedPost {...props} url={url} link={parsed} />;
}

function ParsedPost({ link, url, ...props }: PostBodyProps & { link: ParsedHubLink; url: string }) {
  const card = useHubLink(link, url, linkPreviewOf(props.post.payload));
  return <CardOrPlain {...props} card={card} />;
}

function ItemPost({ item, ...props }: PostBodyProps & { item: LinkedItem }) {
  const shared = useLinkedItem(item).data;
  const card = useItemCard(item);
  // An open giveaway replaces the card by the giveaway itself. While its record is loading, shared
  // is undefined and the card path is taken.
  if (item.slug === 'giveaway' && shared?.viewer.action === 'open')
    return <Giveaway {...props} communityId={shared.community.id} giveawayId={item.id} />;
  return <CardOrPlain {...props} card={card} />;
}

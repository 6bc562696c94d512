import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { isGoneLink } from '@/auth/links/isGoneLink';
import { shareLinkQuery } from '@/auth/links/shareLinkQuery';
import { WEB_URL } from '@/core/api/webUrl';

import { CardOrPlain } from '../adapters/CardOrPlain';
import type { CardPlace } from '../PostBody';
import { type HubLink, hubLinkOfPath } from './hubLinkOf';
import { useItemCard } from './useItemCard';
import { usePaidChatCard } from './usePaidChatCard';

type LongLink = Exclude<HubLink, { kind: 'short' }>;

/** What a link stands for: nothing while that is asked, null when it cannot be told. Never follows two short links. */
export function useResolved(link: HubLink): LongLink | null | undefined {
  // Scrolling past a dead link does not ask for it again.
  const read = useQuery({ ...shareLinkQuery(link.kind === 'short' ? link.code : ''), retryOnMount: false });
  if (link.kind !== 'short') return link;
  if (!read.data) return read.isFetched || read.isPaused ? null : undefined;
  const { target } = read.data;
  if (isGoneLink(read.error) || !URL.canParse(target, WEB_URL)) return null;
  const resolved = hubLinkOfPath(new URL(target, WEB_URL).pathname, link.url);
  return resolved?.kind === 'short' ? null : resolved;
}

interface HubLinkCardProps<Link> {
  link: Link;
  place: CardPlace;
  /** Stands above the card, also while there is none yet. */
  words?: ReactNode;
  /** Stands in place of both. */
  fallback?: ReactNode;
}

export function HubLinkCard({ link, ...rest }: HubLinkCardProps<HubLink>) {
  const resolved = useResolved(link);
  if (resolved === undefined) return rest.words;
  return resolved ? <Resolved {...rest} link={resolved} /> : rest.fallback;
}

function Resolved({ link, place, words, fallback }: HubLinkCardProps<LongLink>) {
  const isChat = link.kind === 'paidChat';
  const chat = usePaidChatCard(isChat ? link.communityId : null);
  const item = useItemCard(isChat ? null : { slug: link.kind === 'batch' ? 'batch' : 'style', id: link.id });
  return <CardOrPlain card={isChat ? chat : item} place={place} words={words} plain={fallback} />;
}

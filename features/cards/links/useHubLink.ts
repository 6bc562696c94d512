/*
 * Picks the card for a parsed link by its kind. Every hook runs on each render, as React requires,
 * and each read is given an empty or null input or is switched off when the link is of another
 * kind. The switch at the end then only chooses which result to hand on. A web link needs no read
 * of its own: its card comes from the address and the preview.
 */
import { useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';

import { publicCommunityQuery, publicCreatorQuery } from '@/auth/community/publicCommunity';
import { inviteQuery } from '@/auth/join/inviteQuery';
import type { CommunitySummary } from '@/contract/community';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { useAuth } from '@/core/session/useAuth';
import { openInBrowser } from '@/device/links/openInBrowser';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { type Adapted, cardOfRead } from '../adapters/cardOfRead';
import type { HubCardSpec } from '../frame/HubCardSpec';
import type { ParsedHubLink } from './parseHubLink';
import { bareAddress, type LinkPreview } from './postLink';
import { useGroupCard } from './useGroupCard';
import { useItemCard } from './useItemCard';

/** Its kicker is the address's own host: the sender wrote the preview, and could name any site in it. */
function webCard(url: string, video: boolean, preview: LinkPreview | null): HubCardSpec {
  const site = new URL(url).host.replace(/^www\./, '');
  const data = { site, title: preview?.title, url: bareAddress(url), imageUri: preview?.imageUrl, video };
  // An empty title counts as none here, so the card is then labelled with the bare address.
  return { kind: 'link', label: data.title || data.url, onOpen: () => void openInBrowser(url), data };
}

/**
 * Gives null for the kinds that other hooks read, which keeps `useItemCard` idle for them. A job
 * link has no slug of its own, so its kind serves as one.
 */
function itemOf(link: ParsedHubLink) {
  if (link.t === 'astrology') return link;
  return link.t === 'job' ? { ...link, slug: link.t } : null;
}

/** The card of a parsed link. Only the reads of its own kind are made. */
export function useHubLink(link: ParsedHubLink, url: string, preview: LinkPreview | null): Adapted {
  const { hubLinks } = useStrings();
  const handle = link.t === 'handle' ? link.handle.toLowerCase() : undefined;
  const byId = useQuery({
    ...communityQuery(link.t === 'communityId' ? link.id : ''),
    enabled: link.t === 'communityId',
  });
  const accountId = useAuth(({ session }) => session?.account.id);
  const invite = useQuery({
    ...inviteQuery(link.t === 'invite' ? link.code : '', accountId),
    enabled: link.t === 'invite',
    refetchOnMount: true,
  });
  const creator = useQuery(publicCreatorQuery(handle));
  // Starts only once the creator read has failed, so a community's handle takes two reads, one
  // after the other.
  const byHandle = useQuery({ ...publicCommunityQuery(handle ?? ''), enabled: creator.isError });
  const group = useGroupCard(link.t === 'group' ? link : null);
  const item = useItemCard(itemOf(link));

  function communityCard(community: CommunitySummary, word: string, path: string): HubCardSpec {
    const { name, coverKey, memberCount, memberCountHidden } = community;
    // When the count is hidden, `dotted` gets false in place of the member words.
    const site = dotted(word, !memberCountHidden && hubLinks.members(memberCount));
    const data = { site, title: name, url, imageUri: publicAssetUrl(coverKey) };
    return { kind: 'link', label: name, onOpen: () => router.push(path), data };
  }
  const pageCard = (community: CommunitySummary) =>
    communityCard(community, hubLinks.community, `/discover/${community.handle}`);

  switch (link.t) {
    case 'web':
      return webCard(url, link.youtube !== null, preview);
    case 'communityId':
      return cardOfRead(byId, pageCard);
    case 'invite':
      return cardOfRead(
        invite,
        ({ preview: invited }) =>
          invited && communityCard(invited.community, hubLinks.invite, `/join/${link.code}`),
      );
    // Both tests are needed: a failed refetch sets `isError` but keeps the earlier data, and a
    // profile that was already read should stay on screen.
    case 'handle':
      // A handle that is no creator's may be a community's.
      if (creator.isError && !creator.data) return cardOfRead(byHandle, pageCard);
      return cardOfRead(
        creator,
        ({ displayName: name, avatarKey, verified, tagline, city, handle: own }) => ({
          kind: 'profile',
          label: name,
          onOpen: () => router.push(`/discover/creator/${own}`),
          data: { name, photoUri: publicAssetUrl(avatarKey), verified, tagline, meta: city },
        }),
      );
    case 'group':
      return group;
    // Left over are the kinds that `itemOf` passes on, such as jobs and astrology.
    default:
      return item;
  }
}

import { useQuery } from '@tanstack/react-query';
import { type Href, Redirect, usePathname, useRouter } from 'expo-router';

import { useIsOutsider } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { sharedItemQuery } from '@/core/queries/sharedItem';

import { EmptyState } from './EmptyState';
import type { PageState } from './pageGate';
import { SkeletonDetail } from './SkeletonDetail';

interface MembersOnlyProps {
  state: Extract<PageState, 'members-only' | 'failed'>;
  communityId: string;
  communityName?: string | null;
  /** In place of the gate's own words. */
  title?: string;
  body?: string;
  onRetry?: () => void;
}

const ITEM = /^\/community\/([^/]+)\/(events|market\/products|batches|programs|tournaments)\/([^/]+)$/;
/** What stands at such an address, as links call it. */
const KINDS: Record<string, string> = {
  events: 'event',
  'market/products': 'product',
  batches: 'batch',
  programs: 'program',
  tournaments: 'tournament',
};

/** The thing that the lock hides from somebody outside the community, if its page has a side for strangers. */
function useHidden(communityId: string, isOutsider: boolean) {
  const [, community, place = '', id = ''] = ITEM.exec(usePathname()) ?? [];
  const slug = KINDS[place] ?? '';
  const isAsked = isOutsider && community === communityId;
  const { data, isLoading } = useQuery({ ...sharedItemQuery(slug, id), enabled: isAsked });
  const mayEnter = isAsked && data && !['open', 'none'].includes(data.viewer.action);
  return { isLoading, href: mayEnter ? `/open/${slug}/${id}` : null };
}

/** In place of a page that its visitor may not see, or that did not load. */
export function MembersOnly({ state, communityId, communityName, title, body, onRetry }: MembersOnlyProps) {
  const { gateNL, common } = useStrings();
  const router = useRouter();
  const isOutsider = useIsOutsider(communityId);
  const hidden = useHidden(communityId, isOutsider && state === 'members-only');
  if (state === 'failed') {
    return (
      <EmptyState
        kitIcon="refresh"
        tone="danger"
        title={gateNL.failedTitle}
        body={gateNL.failedBody}
        action={onRetry ? common.retry : null}
        actionVariant="secondary"
        onAction={onRetry}
      />
    );
  }
  if (hidden.isLoading) return <SkeletonDetail />;
  if (hidden.href) return <Redirect href={hidden.href as Href} />;
  return (
    <EmptyState
      kitIcon="lock"
      title={title ?? gateNL.title(communityName)}
      body={body ?? gateNL.body}
      action={gateNL.seeCommunity}
      onAction={() => router.push(`/${isOutsider ? 'discover' : 'community'}/${communityId}` as Href)}
    />
  );
}

import { type Href, useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';

import { EmptyState } from './EmptyState';
import type { PageState } from './pageGate';

interface MembersOnlyProps {
  state: Extract<PageState, 'members-only' | 'failed'>;
  communityId: string;
  communityName?: string | null;
  /** In place of the gate's own words. */
  title?: string;
  body?: string;
  onRetry?: () => void;
}

/** In place of a page that its visitor may not see, or that did not load. */
export function MembersOnly({ state, communityId, communityName, title, body, onRetry }: MembersOnlyProps) {
  const { gateNL, common } = useStrings();
  const router = useRouter();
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
  return (
    <EmptyState
      kitIcon="lock"
      title={title ?? gateNL.title(communityName)}
      body={body ?? gateNL.body}
      action={gateNL.seeCommunity}
      onAction={() => router.push(`/community/${communityId}` as Href)}
    />
  );
}

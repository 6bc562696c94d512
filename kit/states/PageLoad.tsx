import type { ReactNode } from 'react';

import { MembersOnly } from './MembersOnly';
import { type GatedQuery, pageGate } from './pageGate';
import { SkeletonList } from './SkeletonList';

interface PageLoadProps {
  query: GatedQuery & { refetch: () => unknown };
  communityId: string;
  communityName?: string | null;
  /** The shape of the page, where it is not a list. */
  skeleton?: ReactNode;
  gateTitle?: string;
  gateBody?: string;
}

/** What a page draws while it has no record: its shape, or why it cannot be seen. */
export function PageLoad(props: PageLoadProps) {
  const { query, communityId, communityName, skeleton, gateTitle, gateBody } = props;
  const state = pageGate(query);
  if (state === 'loading' || state === 'ready') return skeleton ?? <SkeletonList variant="row" count={4} />;
  return (
    <MembersOnly
      state={state}
      communityId={communityId}
      communityName={communityName}
      title={gateTitle}
      body={gateBody}
      onRetry={() => void query.refetch()}
    />
  );
}

import { Redirect } from 'expo-router';
import { useEffect } from 'react';

import { useIsOutsider } from '@/core/communities/useMyCommunities';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { ToPublicPage } from '@/shell/communities/ToPublicPage';
import { isMissing } from '@/shell/LoadFailed';
import { PageSkeleton } from '@/shell/skeletons/PageSkeleton';
import { toHref } from '@/shell/toHref';

import { CommunityPage } from './CommunityPage';
import { usePageCommunity } from './usePageCommunity';

interface CommunityIndexProps {
  id: string;
  section: string;
}

const CommunityIndexBody = ({ id, section }: CommunityIndexProps) => (
  <CommunityPage key={id} id={id} section={section} />
);

/** The page of one community; who is not in it and may not read it sees what everyone may see. */
export function CommunityIndex({ id, section }: CommunityIndexProps) {
  const { record } = usePageCommunity(id);
  const isOutsider = useIsOutsider(id);

  // The record may have been read while the person was still in.
  const { refetch } = record;
  useEffect(() => {
    if (isOutsider) void refetch({ cancelRefetch: false });
  }, [isOutsider, refetch]);

  if (isOutsider && isMissing(record.error)) return <ToPublicPage communityId={id} />;
  if (section === 'about') return <Redirect href={toHref(`/(app)/community/${id}/about`)} />;
  return (
    <FirstPaint key={id} name="community" skeleton={<PageSkeleton />}>
      <CommunityIndexBody id={id} section={section} />
    </FirstPaint>
  );
}

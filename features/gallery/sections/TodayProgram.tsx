/*
 * Shows the day's program items for each community, one sample apiece, or a note when there are
 * none.
 */
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { Text } from '@/kit/text/Text';

import { TodayProgramItems } from '../pieces/programs/TodayProgramItems';
import { useTodayProgram } from '../../programs/useTodayProgram';

/**
 * Only loading hides the sample. In any other state the items are drawn even without a program,
 * and the label is then blank.
 */
function Today({ communityId }: { communityId: string }) {
  const today = useTodayProgram(communityId);
  if (today.state === 'loading') return null;
  return (
    <Sample label={today.program?.title ?? ''}>
      <TodayProgramItems communityId={communityId} today={today} />
    </Sample>
  );
}

/**
 * The hook for the program sits in Today and not here, because the number of communities can
 * change between renders while the number of hook calls in a component must not.
 */
function Samples() {
  const { all } = useMyCommunities();
  if (all.length === 0) return <Text tone="muted">Sign in as a member who follows a program.</Text>;
  return all.map(({ id }) => <Today key={id} communityId={id} />);
}

export const section: GallerySection = { title: 'Program of today', Samples };

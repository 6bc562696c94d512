/*
 * Opens the quote screen for a work request; a different request starts with fresh form state.
 */
import { WorkQuoteScreen } from '@/features/work/creator/WorkQuoteScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function WorkQuote() {
  const { id, requestId = '' } = useCommunityParams();
  return <WorkQuoteScreen key={requestId} communityId={id} requestId={requestId} />;
}

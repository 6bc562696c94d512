/*
 * Reads the request and decides by its viewer which side of the price to open.
 */
import { useQuery } from '@tanstack/react-query';
import { Redirect } from 'expo-router';

import { lazyPart } from '@/core/boot/lazyPart';
import { workRequestQuery } from '@/core/queries/work';
import { Screen } from '@/kit/page/Screen';
import { SkeletonDetail } from '@/kit/states/SkeletonDetail';
import { SubTop } from '@/kit/top/SubTop';
import { LoadFailed } from '@/shell/LoadFailed';
import { usePaneBack } from '@/shell/usePaneBack';

import { requestHref, type StepRoute } from './requestHref';

/**
 * Both sides are imported only when they are drawn, so a member does not load the creator's form.
 */
const MemberQuote = lazyPart(async () => (await import('../request/MemberQuote')).MemberQuote);
const QuoteComposer = lazyPart(async () => (await import('./QuoteComposer')).QuoteComposer);

/** A request's price: for its creator to set, for its member to look at. */
export function WorkQuoteScreen(route: StepRoute) {
  const { communityId, requestId } = route;
  const back = usePaneBack();
  const { data: r, error, refetch } = useQuery(workRequestQuery(communityId, requestId));
  // Stays on data once it is there: a failed refresh does not replace the page with an error.
  if (!r)
    return (
      <Screen bar={<SubTop onBack={back} />}>
        {error ? (
          <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
        ) : (
          <SkeletonDetail cover={false} />
        )}
      </Screen>
    );
  // Whoever is not the member goes to the composer, where StepPage sends back viewers who are not
  // a creator able to quote.
  if (r.viewer !== 'member') return <QuoteComposer {...route} />;
  // A member has nothing to look at before there is a quote and is led to the request.
  return r.quote ? <MemberQuote communityId={communityId} r={r} /> : <Redirect href={requestHref(route)} />;
}

/*
 * Chooses the button that leads a creator on with a request. `useNextStep` turns permissions and
 * status into one button or nothing, and `useMainAction` puts the way to the support ticket above
 * it while a problem waits. Most steps open a page of their own; starting acts at once.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import { stageOf } from '@/contract/agreed/work';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { toHref } from '@/shell/toHref';

import type { RequestPageProps } from '../request/RequestPageProps';

/** The one thing that the creator does next. A problem is answered first, and the work goes on beside it. */
export function useMainAction(props: RequestPageProps): ReactNode {
  const { communityId, request: r } = props;
  const router = useRouter();
  const { creatorPage } = useStrings().work;
  // Called before the early return, since hooks have to run in the same order on every render.
  const next = useNextStep(props);
  if (!r.problemWaits) return next;
  return (
    <ButtonStack>
      <Button
        icon="help-circle"
        title={r.problemAnswered ? creatorPage.seeTicket : creatorPage.openTicket}
        onPress={() =>
          router.push(toHref(`/(app)/community/${communityId}/support?ticketId=${r.disputeTicketId}`))
        }
      />
      {next}
    </ButtonStack>
  );
}

/**
 * The order of the checks is the order of rank: where several permissions hold, the first one gets
 * the button.
 */
function useNextStep({ communityId, request: r, step }: RequestPageProps): ReactNode {
  const router = useRouter();
  const { work } = useStrings();
  const go = (path: string) => () => router.push(toHref(path));
  const here = `/(app)/community/${communityId}/work/${r.id}`;
  const { can, status } = r;
  // What the member has already need not be made anew.
  const isOffer = r.problemWaits || (status === 'disputed' && stageOf(r) === 'delivered');
  // Steps back to the secondary look beside a waiting problem, or in a dispute over delivered
  // work. The quote button does not use it.
  const variant = isOffer ? 'secondary' : 'primary';
  // While a quote stands, this button is left out even if quoting is allowed.
  if (can.quote && status !== 'quoted') {
    const first = r.type === 'brand_deal' ? work.sendQuote : work.mto.sendPrice;
    return (
      <Button
        icon="file-text"
        title={r.quotes.length > 0 ? work.reviseQuote : first}
        onPress={go(`${here}/quote`)}
      />
    );
  }
  // Nothing is opened here, so the button itself has to show that the step is under way.
  if (can.start)
    return (
      <Button
        variant={variant}
        icon="play"
        title={work.start}
        loading={step.busy}
        onPress={() => void step.act('start')}
      />
    );
  if (can.deliver)
    return <Button variant={variant} icon="package" title={work.deliver} onPress={go(`${here}/deliver`)} />;
  if (can.sendProof)
    return (
      <Button variant={variant} icon="image" title={work.mto.sendPhotos} onPress={go(`${here}/proof`)} />
    );
  if (can.ship)
    return <Button variant={variant} icon="truck" title={work.mto.shipIt} onPress={go(`${here}/ship`)} />;
  return null;
}

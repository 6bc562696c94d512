import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { toHref } from '@/shell/toHref';

import type { RequestPageProps } from '../request/RequestPageProps';

/** The one thing that the creator does next. */
export function useMainAction({ communityId, request: r, step }: RequestPageProps): ReactNode {
  const router = useRouter();
  const { work } = useStrings();
  const go = (path: string) => () => router.push(toHref(path));
  const here = `/(app)/community/${communityId}/work/${r.id}`;
  const { can, status } = r;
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
  if (can.start)
    return (
      <Button icon="play" title={work.start} loading={step.busy} onPress={() => void step.act('start')} />
    );
  if (can.deliver) return <Button icon="package" title={work.deliver} onPress={go(`${here}/deliver`)} />;
  if (can.sendProof) return <Button icon="image" title={work.mto.sendPhotos} onPress={go(`${here}/proof`)} />;
  if (can.ship) return <Button icon="truck" title={work.mto.shipIt} onPress={go(`${here}/ship`)} />;
  const answer = r.problemWaits ? (
    <Button
      icon="help-circle"
      title={work.creatorPage.openTicket}
      onPress={go(`/(app)/community/${communityId}/support?ticketId=${r.disputeTicketId}`)}
    />
  ) : null;
  if (!r.balanceUnpaid) return answer;
  return (
    <ButtonStack>
      {answer}
      <Button
        variant="secondary"
        icon="help-circle"
        title={work.chaseBalance}
        onPress={go('/(app)/help/new')}
      />
    </ButtonStack>
  );
}

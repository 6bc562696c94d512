import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { WorkAnswer, WorkEvent, WorkRequest, WorkRequestEndpoints } from '@/contract/workRequests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { useStrings } from '@/core/locale/useStrings';
import { refreshWork, workRequestQuery } from '@/core/queries/work';
import { useMutation } from '@/core/writes/useMutation';
import { announce } from '@/device/announce';
import { usePayCheckout } from '@/features/payments/usePayCheckout';

const PATH = '/v1/communities/{communityId}/work-requests/{requestId}';
type At<Name extends string> = `${typeof PATH}/${Name}`;

type Posts = {
  [
    P in keyof WorkRequestEndpoints as P extends At<infer Name>
      ? WorkRequestEndpoints[P] extends { post: unknown }
        ? Name
        : never
      : never
  ]: WorkRequestEndpoints[P] extends { post: { body: infer Body } } ? Body : undefined;
};
type StepName = keyof Posts;

interface Step {
  name: StepName;
  body?: object;
}

/** The steps whose answer asks for money. They are sent again with each press: the platform keeps one payment. */
type PayStep = 'approve' | 'pay-balance';
const isPay = (name: StepName): name is PayStep => name === 'approve' || name === 'pay-balance';

/** What each other step leaves in the thread. The other side may have acted meanwhile, which proves nothing. */
const LEAVES = {
  quote: ['quoted'],
  decline: ['declined'],
  start: ['started'],
  deliver: ['delivered'],
  'take-back': ['taken_back', 'not_posted'],
  'finished-photos': ['proof_sent'],
  ship: ['shipped'],
  changes: ['changes'],
  revision: ['revision'],
  accept: ['accepted'],
  address: ['address_changed'],
  correct: ['corrected'],
  dispute: ['disputed'],
  rate: ['rated'],
  cancel: ['cancelled', 'withdrawn'],
} satisfies Record<Exclude<StepName, PayStep>, WorkEvent['kind'][]>;

/** One request with all that either side can do to it. `onRefused` hears why a step was not taken. */
export function useWorkStep(communityId: string, requestId: string, onRefused?: (error: Error) => void) {
  const client = useQueryClient();
  const query = workRequestQuery(communityId, requestId);
  const read = useQuery(query);
  const { work } = useStrings();
  const readAgain = () => void refreshWork(client, communityId);
  const payment = usePayCheckout(readAgain, requestId);

  async function send({ name, body }: Step): Promise<WorkAnswer> {
    const before = client.getQueryData<WorkRequest>(query.queryKey)?.events.map(({ id }) => id);
    const params = { path: { communityId, requestId } };
    // All steps answer alike; their bodies are checked where `act` is called.
    const call = api.POST(`${PATH}/${name}` as At<'start'>, { params, body } as { params: typeof params });
    const answer = await answerOf(call).catch(async (error: unknown) => {
      if (!isUnclear(error) || isPay(name)) throw error;
      // No answer came, but the step may have been taken.
      const request = await client.fetchQuery({ ...query, staleTime: 0 }).catch(() => null);
      const left: readonly WorkEvent['kind'][] = LEAVES[name];
      const isTaken = request?.events.some(({ id, kind }) => left.includes(kind) && !before?.includes(id));
      if (!request || !before || !isTaken) throw error;
      return { request };
    });
    client.setQueryData(query.queryKey, answer.request);
    readAgain();
    return answer;
  }

  const step = useMutation<WorkAnswer, Error, Step>({
    mutationFn: send,
    onError(error) {
      readAgain();
      onRefused?.(error);
    },
  });

  /** Answers whether the step was taken; with money to pay, whether it was paid. */
  async function act<Name extends StepName>(
    name: Name,
    ...[body]: Posts[Name] extends undefined ? [] : [Posts[Name]]
  ): Promise<boolean> {
    const take = () => step.mutateAsync({ name, body }).catch(() => null);
    if (!isPay(name)) return (await take()) !== null;
    const isPaid = (await payment.pay(async () => (await take())?.payment?.checkout)) === 'paid';
    // The pressed button is gone by then.
    if (isPaid) announce(work.mto.isPaid);
    return isPaid;
  }

  return {
    request: read.data,
    read,
    act,
    busy: step.isPending || payment.busy,
    /** Says that an earlier payment may still arrive. */
    payLabel: payment.label,
    error: step.error,
  };
}

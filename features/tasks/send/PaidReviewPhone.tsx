/*
 * Sells a review and sends the work in one press. `send` reads the task anew, then either delivers
 * at once or lets `checkout.pay` run `makeOrder`, which chooses the route and places the order.
 * `deliver` is where the paths meet: already paid, free, already owned, or paid late. A payment
 * that is still under way in Google Play sets `isInPlay`, which blocks another payment until it is
 * restored.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { TaskService } from '@/contract/tasks';
import { ApiError } from '@/core/api/ApiError';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { fetchTask, tasksKey } from '@/core/queries/tasks';
import { useLateRestore } from '@/features/payments/play/useLateRestore';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { usePayCheckout } from '@/features/payments/usePayCheckout';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { toHref } from '@/shell/toHref';

import { takesWork } from '@/core/format/taskRules';
import { AnswerPages } from './AnswerPages';
import { UploadAgain, usePageWords, WorkFields } from './pieces';
import { TaskFrame } from './TaskFrame';
import type { SendPageProps } from './TaskSendPhone';
import { useWork } from './useWork';

const KINDS = ['digital'];

/** The member buys the review, then sends the work: what is paid for is never paid twice. */
export function PaidReviewPhone({ service, onSent, ...page }: SendPageProps & { service: TaskService }) {
  const { communityId, task } = page;
  const { pricePaise, productId } = service;
  const router = useRouter();
  const client = useQueryClient();
  const routing = useCheckoutRoute();
  const {
    tasks,
    nicheB: { task: words },
    checkout: texts,
  } = useStrings();
  const { creatorFirst } = usePageWords(communityId);
  const work = useWork(communityId, task);
  const { canSend } = work;
  const guard = useLeaveGuard(work.link);
  const here = `/community/${communityId}/tasks/${task.id}`;
  // Submits without looking at payment; the server has the last word and answers
  // `submissions.unpaid` if it knows of none.
  const deliver = () =>
    work.submit.mutate(work.body(), {
      onSuccess(sent) {
        // Released before `onSent`, so that the guard does not stand in the way if the caller
        // leaves the page.
        guard.release();
        onSent(sent);
      },
      onError(error) {
        // This one becomes a lasting note, since the member has to wait; other errors pass as a
        // toast.
        const isUnpaid = error instanceof ApiError && error.code === 'submissions.unpaid';
        if (isUnpaid) work.setProblem(words.payUnconfirmed);
        else showToast(error, { tone: 'failed' });
      },
    });
  // A payment of an earlier visit may arrive before anything is picked.
  const refresh = () => void client.invalidateQueries({ queryKey: tasksKey(communityId) });
  // Without sendable work there is nothing to deliver, so the tasks are read again and the page
  // can show that it is paid.
  const goOn = () => (canSend ? deliver() : refresh());
  const checkout = usePayCheckout(goOn, productId);
  // Paid in Google Play, where no order of ours remembers it: nothing else may be paid until that has arrived.
  const [isInPlay, setInPlay] = useState(false);
  // A restored purchase of another product changes nothing here. For this one the block is lifted
  // before going on.
  useLateRestore(isInPlay, (restoredId) => {
    if (restoredId !== productId) return;
    setInPlay(false);
    goOn();
  });
  // Gives `checkout.pay` an order to collect, or null when there is nothing for it to collect.
  async function makeOrder() {
    // Whoever closes this question has ordered nothing.
    const route = await routing.start({ productId, kinds: KINDS });
    // The route has already ended by itself. Unconfirmed sets the block, cancelled does nothing,
    // and any other outcome counts as paid and delivers.
    if (route.go === 'done') {
      if (route.outcome === 'unconfirmed') {
        setInPlay(true);
        work.setProblem(words.payUnconfirmed);
      } else if (route.outcome !== 'cancelled') deliver();
      return null;
    }
    // A route that is neither done nor payable here leads to the product's own page.
    if (route.go !== 'pay') {
      router.push(toHref(`/community/${communityId}/market/products/${productId}`));
      return null;
    }
    try {
      const body = { productId, communityId, ...route.ucb };
      const placed = await answerOf(api.POST('/v1/orders', { body }));
      // A free order needs no payment, so the work goes out right away.
      if (!placed.free) return { ...placed, options: route.options };
      deliver();
      return null;
    } catch (error) {
      // Owning it already means that it was paid for, so the work is sent. Anything else is thrown
      // on to `checkout.pay`.
      if (!(error instanceof ApiError && error.code === 'purchase.already_owned')) throw error;
      deliver();
      return null;
    }
  }
  async function send() {
    work.setProblem(null);
    // It may have been paid since the page was read, also by an order that the bank was slow with. While that
    // can't be asked, nothing is paid.
    const now = await fetchTask(communityId, task.id).catch(
      (error: Error) => void showToast(error, { tone: 'failed' }),
    );
    // A failed read has shown its toast and gives undefined, which ends the press here.
    if (!now) return;
    // Asked before `isInPlay`, so a payment that the server knows of gets through even while the
    // block is set.
    if (now.service?.paid) return deliver();
    if (isInPlay) return work.setProblem(words.payUnconfirmed);
    const price = now.service?.pricePaise ?? pricePaise;
    // If the page shows 9900 and the server now says 12900, nothing is charged: the note names
    // both prices, the tasks are read again, and the member has to press once more.
    if (price !== pricePaise) {
      refresh();
      return work.setProblem(texts.order.newPrice(task.title, rupees(pricePaise), rupees(price)));
    }
    const outcome = await checkout.pay(makeOrder, {
      shownPaise: pricePaise,
      sendsFrom: here,
    });
    // Other outcomes leave no note here.
    if (outcome === 'failed') work.setProblem(words.payFailed);
    if (outcome === 'unconfirmed') work.setProblem(words.payUnconfirmed);
  }
  if (!takesWork(task)) return <TaskFrame {...page} />;
  // Paid work is only sent, so the price leaves the title.
  const title = service.paid ? words.sendTo(creatorFirst) : words.payAndSend(rupees(pricePaise));
  return (
    <TaskFrame
      {...page}
      bar={
        <Button
          send
          title={work.uploading ? tasks.uploading(work.pct ?? 0) : (checkout.label ?? title)}
          loading={checkout.busy || work.submit.isPending}
          disabled={work.isWaiting}
          whyNot={work.pages?.problem ?? (!canSend && tasks.pickFirst)}
          onPress={() => void send()}
        />
      }
    >
      {work.pages ? <AnswerPages answer={work.pages} /> : null}
      <WorkFields task={{ ...task, accepts: work.accepts }} work={work} />
      {service.paid ? <Note kitIcon="check" tone="mint" text={words.paidFor} /> : null}
      {work.problem ? <Note kitIcon="alert" tone="gold" text={work.problem} /> : null}
      <UploadAgain work={work} />
    </TaskFrame>
  );
}

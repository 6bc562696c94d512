/*
 * Turns one join request into a line of steps, pushed in the order they are shown: sent, read,
 * perhaps a call, then the decision. At most one step is marked as now.
 */
import type { MyGroupRequest } from '@/contract/group';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';

/** The way of a request, from sent to decided. */
export function ApplicationSteps({ request, callFirst }: { request: MyGroupRequest; callFirst: boolean }) {
  const { p17Groups, mastermind } = useStrings();
  const words = p17Groups.application;
  const { status, createdAt, callRequestedAt } = request;
  const waits = status === 'pending';
  // A requested call counts as having been read, so the mark moves on to the call step.
  const reading = waits && !callRequestedAt;
  const meaning = status === 'approved' ? words.meanAccepted : words.meanNot;
  // Example: a pending request in a callFirst group gives done, now, next, next. Once the call is
  // requested it gives done, done, now, next.
  const steps: StepItem[] = [
    { title: mastermind.application, meta: words.sentOn(shortDate(createdAt)), state: 'done' },
    { title: words.read, meta: reading ? words.reviewMeta : null, state: reading ? 'now' : 'done' },
  ];
  // A call that never was is no step of a decided request.
  if (callRequestedAt)
    steps.push({
      title: words.callStep,
      meta: words.callAsked(shortDate(callRequestedAt)),
      state: waits ? 'now' : 'done',
    });
  else if (callFirst && waits) steps.push({ title: words.callStep, meta: words.callMeta, state: 'next' });
  steps.push({
    title: mastermind.decision,
    meta: waits ? mastermind.decisionMeta : meaning,
    state: waits ? 'next' : 'done',
  });
  return (
    <Card>
      <StepLine flushEnd accentNow steps={steps} />
    </Card>
  );
}

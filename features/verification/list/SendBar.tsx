/*
 * Draws the bar with the one main button below the list of steps. While a step is unfilled the
 * button opens that step's form; after that the same place holds the button that submits. The
 * submission runs through sendThen, which turns a failure into a toast.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';

import { sendThen } from '../sendThen';
import { STEP_ORDER } from '../stepsDone';
import type { useVerifySubmit } from '../useVerifySubmit';
import { stepHref } from './StepRows';

interface SendBarProps extends Pick<ReturnType<typeof useVerifySubmit>, 'filled' | 'submit'> {
  /** Names the button while a step is open. */
  start?: string;
}

/** Leads to the next open step, and sends everything once there is none. */
export function SendBar({ filled, submit, start }: SendBarProps) {
  const router = useRouter();
  const { common, manageTab, verification } = useStrings();
  // Goes by STEP_ORDER, not by what was filled last. Undefined means that nothing is open, and
  // that switches the button to sending.
  const next = STEP_ORDER.find((step) => !filled[step]);
  // mutateAsync is needed here, since its promise rejects on failure and sendThen waits for that.
  // Success needs no step of its own.
  const send = () =>
    void sendThen(
      () => submit.mutateAsync(),
      () => undefined,
      (message) => showToast(message, { tone: 'failed' }),
      common.offline,
    );
  return (
    <ActionBar>
      {next ? (
        <Button
          title={start ?? verification.todo.next(manageTab.verify.short[next])}
          onPress={() => router.push(stepHref(next))}
        />
      ) : (
        <Button send title={verification.todo.send} loading={submit.isPending} onPress={send} />
      )}
    </ActionBar>
  );
}

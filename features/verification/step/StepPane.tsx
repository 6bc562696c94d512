import { Redirect, useNavigation, useRouter } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { showToast } from '@/kit/dialogs/showToast';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';

import { stepHref } from '../list/StepRows';
import { sendThen } from '../sendThen';
import { STEP_ORDER, type VerifyStep } from '../stepsDone';
import { useCreatorCommunity } from '../useCreatorCommunity';
import { useVerifySubmit } from '../useVerifySubmit';
import { BankStep } from './BankStep';
import { IdentityStep } from './IdentityStep';
import { SelfieStep } from './SelfieStep';
import { SocialStep } from './SocialStep';

const LIST = '/(app)/verification';

interface StepPaneProps {
  step: VerifyStep;
  onBack: () => void;
  handoff?: string;
}

/** The form of one step. What is typed stays in the draft, so that a step can be left at any time. */
export function StepPane({ step, onBack, handoff }: StepPaneProps) {
  const router = useRouter();
  const navigation = useNavigation();
  const { offline } = useStrings().common;
  useCommunityTheme(useCreatorCommunity());
  const verification = useVerifySubmit();
  const { v, filled, submit } = verification;
  const [sending, setSending] = useState(false);
  const [error, setError] = useState<string | null>(null);

  // Sent already: there is nothing to fill in. While it is being sent it counts as sent, too.
  if (!sending && (v?.status === 'pending' || v?.status === 'verified')) return <Redirect href={LIST} />;

  function goOn() {
    const at = STEP_ORDER.indexOf(step);
    const others = [...STEP_ORDER.slice(at + 1), ...STEP_ORDER.slice(0, at)];
    const next = others.find((each) => !filled[each]);
    if (next) router.replace(stepHref(next));
    else router.dismissTo(LIST);
  }
  function send() {
    setSending(true);
    setError(null);
    void sendThen(
      () => submit.mutateAsync(),
      () => router.dismissTo(LIST),
      (message) => {
        setSending(false);
        setError(message);
        // Whoever went back has read that their details are being checked.
        if (!navigation.isFocused()) showToast(message, { tone: 'failed' });
      },
      offline,
    );
  }

  const pane = { goOn, onBack };
  switch (step) {
    case 'selfie':
      return <SelfieStep {...pane} handoff={handoff} />;
    case 'bank':
      return <BankStep {...pane} />;
    case 'social':
      return <SocialStep {...pane} verification={verification} onSend={send} error={error} />;
    default:
      return <IdentityStep {...pane} />;
  }
}

/*
 * Asks for the public profile that the creator puts the code on, and sends the whole verification
 * if the other steps are done. The typed text stays local, while the draft gets just what could be
 * read from it; a linked account stands in when no profile was typed. Sending itself belongs to
 * StepPane, which passes onSend in and hands a failure back as error.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { complianceQuery } from '@/core/queries/me';
import { newRequestHref } from '@/features/help/helpWays';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Note } from '@/kit/cards/Note';
import { Stack } from '@/kit/page/Stack';

import {
  ManageSafe14ActionBar as SendForReview,
  ManageSafe14Card as CodeToCopy,
  ManageSafe14Purpose as WhereTheCodeGoes,
} from '../designs/ManageSafe14';
import { useCopyCode } from '../list/CodeChip';
import { profileAddress, proofFromLink, socialProofOf } from '../socialProof';
import { STEP_ORDER } from '../stepsDone';
import { useVerificationDraft } from '../useVerificationDraft';
import type { useVerifySubmit } from '../useVerifySubmit';
import { NextBar, StepFrame, type StepProps } from './StepFrame';

/**
 * Handle and url are cleared together, because socialProofOf takes the typed profile when both are
 * set.
 */
const NO_PROFILE = { handle: '', url: '' };
const ASK_HREF = newRequestHref({ target: 'platform', category: 'verification' });

interface SocialStepProps extends StepProps {
  verification: ReturnType<typeof useVerifySubmit>;
  onSend: () => void;
  error: string | null;
}

export function SocialStep({ goOn, onBack, verification, onSend, error }: SocialStepProps) {
  const router = useRouter();
  const words = useStrings().verification.social;
  const { v, draft, connected, filled, submit } = verification;
  const patch = useVerificationDraft((store) => store.patch);
  const [typed, setLink] = useState<string | null>(null);
  const link = typed ?? draft.url;
  // Here it stands for "show the link error": set by leaving the field with text in it or by a
  // refused press, and cleared by typing.
  const [left, setLeft] = useState(false);
  const { copy } = useCopyCode(v?.socialProofCode);
  // A number that is already in the draft keeps its row visible while the compliance answer is not
  // there.
  const forFinance = useQuery(complianceQuery()).data?.isFinanceCreator || draft.sebi !== '';

  const proof = socialProofOf(draft, connected);
  // There is text, but no profile could be read from it. This blocks going on even if a linked
  // account would do, so that a mistyped link is not silently replaced by that account.
  const isWrong = link.trim() !== '' && !draft.url;
  // The social step is left out of the count, since ifRight judges it at the press. With the other
  // three filled the button sends; with one of them open it leads on.
  const isLast = STEP_ORDER.every((step) => step === 'social' || filled[step]);
  // Wraps either action in the same test, so that Next and send refuse alike and show the error.
  const ifRight = (go: () => void) => () => (proof && !isWrong ? go() : setLeft(true));
  return (
    <StepFrame
      step="social"
      onBack={onBack}
      footer={
        isLast ? (
          <SendForReview
            onSendForReview={ifRight(onSend)}
            buttons={{ onSendForReview: { send: true, loading: submit.isPending } }}
          />
        ) : (
          <NextBar onNext={ifRight(goOn)} />
        )
      }
    >
      <WhereTheCodeGoes flush />
      <Stack>
        {error ? <Note tone="red" kitIcon="alert" text={error} /> : null}
        <CodeToCopy grow={v?.socialProofCode} onCopy={copy} />
        <FormCard>
          <FormRow
            label={words.link}
            error={left && (isWrong || !proof) ? words.linkWrong : null}
            hint={proof ? words.looksAt(profileAddress(proof.platform, proof.handle)) : words.linkHint}
          >
            <RowInput
              label={words.link}
              value={link}
              inputMode="url"
              autoCapitalize="none"
              autoCorrect={false}
              maxLength={300}
              placeholder="instagram.com/"
              onBlur={() => setLeft(link.trim() !== '')}
              onChangeText={(text) => {
                setLink(text);
                setLeft(false);
                patch(proofFromLink(text) ?? NO_PROFILE);
              }}
            />
          </FormRow>
          {forFinance ? (
            <FormRow optional label={words.sebi} hint={words.sebiHint}>
              <RowInput
                label={words.sebi}
                value={draft.sebi}
                autoCapitalize="characters"
                autoCorrect={false}
                maxLength={30}
                onChangeText={(sebi) => patch({ sebi })}
              />
            </FormRow>
          ) : null}
        </FormCard>
        {proof ? null : (
          <Button variant="quiet" title={words.neither} onPress={() => router.push(ASK_HREF)} />
        )}
      </Stack>
    </StepFrame>
  );
}

/*
 * Holds the state of one enquiry, from typing to sending. Input changes `text` and `budget`, the
 * checks follow from `text` on each render, and `submit` sends only when none of them fails. The
 * draft is kept together with its request key, so a restored form sends under the same key as
 * before.
 */
import { useState } from 'react';

import type { NewEnquiry } from '@/contract/brands';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { typedPaise } from '@/core/format/money';
import { useMutation } from '@/core/writes/useMutation';
import { randomId } from '@/device/random';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { BANDS, emptyEnquiry, enquiryBody, type EnquiryText, problemsOf } from './enquiryForm';

const createBrandEnquiry = (communityId: string, body: NewEnquiry) =>
  answerOf(
    api.POST('/v1/public/communities/{communityId}/enquiries', { params: { path: { communityId } }, body }),
  );

/** What a brand has typed, its problems, and sending it. */
export function useEnquiry(communityId: string, budgetIn: 'bands' | 'rupees', onSent: () => void) {
  const explain = useErrorText();
  const [text, setText] = useState(emptyEnquiry);
  /** The key of a band, or an amount as it is typed. */
  const [budget, setBudget] = useState('');
  // In bands, `small` gives 5000 and no choice gives 0. A typed amount comes as paise and is
  // divided by 100; `enquiryBody` multiplies it back and rounds, so 50050 paise become 500.5
  // rupees and 50050 again.
  const rupees =
    budgetIn === 'bands'
      ? (BANDS.find(({ key }) => key === budget)?.rupees ?? 0)
      : (typedPaise(budget) ?? 0) / 100;
  // Problems stay hidden until the first attempt to send, then follow each keystroke.
  const [wasTried, setTried] = useState(false);
  // The function itself is passed, so React calls it for the first render only and the key stays
  // the same across retries.
  const [requestKey, setRequestKey] = useState(randomId);
  const guard = useLeaveGuard({ text, budget });
  const problems = problemsOf(text);
  const send = useMutation({
    mutationFn: () => createBrandEnquiry(communityId, { ...enquiryBody(text, rupees), requestKey }),
    networkMode: 'always',
    // The guard is released first, since `onSent` may leave the page and would otherwise meet it.
    onSuccess() {
      guard.release();
      onSent();
    },
  });
  // `budgetIn` is part of the name because a kept budget means different things: a band's key in
  // one form, a typed amount in the other. Once sent, the form has no name to be kept under.
  const keptAs = send.isSuccess ? undefined : `enquiry.${budgetIn}.${communityId}`;
  useKeptForm(keptAs, { text, budget, requestKey }, (kept) => {
    setText(kept.text);
    setBudget(kept.budget);
    // It may have arrived already.
    setRequestKey(kept.requestKey);
  });
  const submit = () => {
    setTried(true);
    if (!Object.values(problems).some(Boolean)) send.mutate();
  };
  return {
    text,
    // Merges into the latest state, so two changes made before a render don't undo each other.
    set: (change: Partial<EnquiryText>) => setText((now) => ({ ...now, ...change })),
    budget,
    setBudget,
    problems: wasTried ? problems : null,
    submit,
    isSending: send.isPending,
    failure: send.error && explain(send.error),
  };
}
export type EnquiryState = ReturnType<typeof useEnquiry>;

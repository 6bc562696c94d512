import { useState } from 'react';

import type { NewEnquiry } from '@/contract/brands';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { useMutation } from '@/core/writes/useMutation';
import { randomId } from '@/device/random';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

import { emptyEnquiry, enquiryBody, type EnquiryText, problemsOf } from './enquiryForm';

const createBrandEnquiry = (communityId: string, body: NewEnquiry) =>
  answerOf(
    api.POST('/v1/public/communities/{communityId}/enquiries', { params: { path: { communityId } }, body }),
  );

/** What a brand has typed, its problems, and sending it. `rupees`: its budget, 0 for none. */
export function useEnquiry(communityId: string, rupees: number, onSent: () => void) {
  const explain = useErrorText();
  const [text, setText] = useState(emptyEnquiry);
  const [wasTried, setTried] = useState(false);
  const [requestKey] = useState(randomId);
  const guard = useLeaveGuard({ text, rupees });
  const problems = problemsOf(text);
  const send = useMutation({
    mutationFn: () => createBrandEnquiry(communityId, { ...enquiryBody(text, rupees), requestKey }),
    networkMode: 'always',
    onSuccess() {
      guard.release();
      onSent();
    },
  });
  const submit = () => {
    setTried(true);
    if (!Object.values(problems).some(Boolean)) send.mutate();
  };
  return {
    text,
    set: (change: Partial<EnquiryText>) => setText((now) => ({ ...now, ...change })),
    problems: wasTried ? problems : null,
    submit,
    isSending: send.isPending,
    failure: send.error && explain(send.error),
  };
}
export type EnquiryState = ReturnType<typeof useEnquiry>;

import { useState } from 'react';

import type { IntakeForm } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { showToast } from '@/kit/dialogs/showToast';

import { answerIn, answersKey, draftFrom, type IntakeDraft, missingKeys } from './answers';

/**
 * The answers to a form while they are written, beginning with `last`: those for another order are none of this one.
 * `fieldProps` are for `AnswerFields`.
 */
export function useAnswerDraft(
  form: IntakeForm | null | undefined,
  last: IntakeDraft = {},
  orderId?: string,
) {
  const fields = form?.fields ?? [];
  const texts = useStrings().intake.answer;
  const [draft, setDraft] = useState(last);
  useKeptForm(form ? answersKey(form) : undefined, { orderId, draft }, (kept) => {
    // The questions may have changed since.
    const items = fields.map((field) => ({ ...field, value: answerIn(kept.draft, field.key) ?? null }));
    if (kept.orderId === orderId) setDraft(draftFrom(fields, { items }));
  });
  const [uploading, setUploading] = useState<string[]>([]);
  const [wasTried, setTried] = useState(false);
  const missing = missingKeys(fields, draft);

  /** Whether all that is needed is answered; marks what is not. */
  function check() {
    setTried(true);
    const first = fields.find(({ key }) => key === missing[0]);
    // The first open question may lie far above the button: it is named, too.
    if (first) showToast(texts.stillOpen(first.label, missing.length - 1), { tone: 'care' });
    return !first;
  }

  const fieldProps = {
    fields,
    draft,
    invalid: wasTried ? missing : [],
    onChange: (key: string, value: IntakeDraft[string]) => setDraft((now) => ({ ...now, [key]: value })),
    onBusy: (key: string, busy: boolean) =>
      setUploading((now) => [...now.filter((each) => each !== key), ...(busy ? [key] : [])]),
  };
  return { draft, wasTried, check, whyNot: uploading.length > 0 && texts.waitForUploads, fieldProps };
}

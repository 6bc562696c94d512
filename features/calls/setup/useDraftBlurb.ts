/*
 * Asks the AI for a short description made from the form's title, duration and details, then hands
 * the trimmed and cut answer to the caller through `onDraft`. The caller keeps the text; this hook
 * only passes it on, and offers the earlier one back in a toast.
 */
import { reasonOf } from '@/core/api/errorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { aiDescribe } from '@/features/posts/ai/aiTexts';
import { showToast } from '@/kit/dialogs/showToast';

import { cutBlurb, minutesOf, type TypeForm } from './typeForm';

/** Lets AI write the line that stands under a call's name. */
export function useDraftBlurb(communityId: string, form: TypeForm, onDraft: (blurb: string) => void) {
  const { details, events } = useStrings();
  const name = form.title.trim();
  const { mutate, isPending } = useMutation({
    mutationFn: () => {
      const known = [name, events.book.minutes(minutesOf(form.duration)), form.details.trim()];
      // Empty details are dropped, so they leave no blank line; the joined facts end at 1000
      // characters.
      const facts = known.filter(Boolean).join('\n').slice(0, 1000);
      return aiDescribe(communityId, { kind: 'session', name, facts, style: 'short' });
    },
    onSuccess({ text }) {
      // A blank answer must not wipe what the form already holds.
      if (!text.trim()) return;
      onDraft(cutBlurb(text.trim()));
      const own = form.description;
      if (!own.trim()) return;
      const undo = { label: details.undo, run: () => onDraft(own) };
      showToast(details.drafted, { icon: 'sparkle', action: undo });
    },
    onError: (error) => showToast(reasonOf(error) ?? details.failed, { icon: 'info' }),
  });
  const draftBlurb = () => (name ? mutate() : showToast(details.needTitle, { icon: 'info' }));
  return { draftBlurb, drafting: isPending };
}

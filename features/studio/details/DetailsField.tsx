/*
 * Puts the rich text input into a form row and, where the writers are on, adds an action that has
 * AI draft the text. The text stays with the caller: typing and a finished draft both go out
 * through onChange and come back as value. A press on the action needs a title; without one it
 * only shows a toast. The input is loaded lazily, and a plain box holds its place until then.
 */
import { View } from 'react-native';

import { ApiError } from '@/core/api/ApiError';
import { reasonOf } from '@/core/api/errorText';
import { lazyPart } from '@/core/boot/lazyPart';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { aiDescribe } from '@/features/posts/ai/aiTexts';
import { useWritersOn } from '@/features/posts/ai/useMyAi';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { fieldBoxFill } from '@/kit/fields/fieldLook';
import { FormRow } from '@/kit/fields/FormRow';
import { useTheme } from '@/kit/theme/useTheme';

import { DETAILS_MAX } from './editorDoc';

const DetailsInput = lazyPart(async () => (await import('./DetailsInput')).DetailsInput, EditorComing);

/** As tall as the empty editor. */
function EditorComing() {
  const { mode } = useTheme();
  // The row of tools takes 34 - 4 + 8 = 38, the page at least 108 and the box's padding 12 + 14.
  // Together that is 172, so the form does not jump when the editor arrives.
  return <View style={{ height: 172, borderRadius: 14, backgroundColor: fieldBoxFill(mode) }} />;
}

interface DetailsFieldProps {
  communityId: string;
  /** What the form is about, its title so far and what else is known: AI drafts from these. */
  kind: string;
  title: string;
  facts?: string;
  value: string;
  onChange: (text: string) => void;
  placeholder?: string;
}

/** The longer text of something that a creator offers. */
export function DetailsField({
  communityId,
  kind,
  title,
  facts = '',
  value,
  onChange,
  placeholder,
}: DetailsFieldProps) {
  const { aiWriters, details, forms } = useStrings();
  const isCreator = useMay(communityId)('creator');
  const writersOn = useWritersOn();
  const name = title.trim();
  const { mutate, isPending } = useMutation({
    mutationFn: () => {
      // Empty parts drop out: the title "Yoga" with blank facts gives just "Yoga". The cut at 1000
      // takes from the end, so the title outlasts the facts.
      const known = [name, facts.trim()].filter(Boolean).join('\n').slice(0, 1000);
      return aiDescribe(communityId, { kind, name, facts: known, style: 'details' });
    },
    onSuccess: ({ text }) => {
      if (!text.trim()) return;
      onChange(text.slice(0, DETAILS_MAX));
      // What stood here was somebody's own work.
      const undo = { label: details.undo, run: () => onChange(value) };
      // If the field was blank before, the spread adds nothing and the toast has no undo.
      showToast(details.drafted, { icon: 'sparkle', ...(value.trim() && { action: undo }) });
    },
    onError: (error) => {
      // A missing plan gets its own words, one text for the creator and another for the rest of
      // the team. Other errors show their reason, or the general failure text if they have none.
      const needsPro = error instanceof ApiError && error.code === 'plan.pro_required';
      const gate = isCreator ? details.proGate : aiWriters.proGate;
      showToast(needsPro ? gate : (reasonOf(error) ?? details.failed));
    },
  });
  const draft = (
    <FieldAction
      title={isPending ? details.drafting : details.draft}
      loading={isPending}
      onPress={() => (name ? mutate() : showToast(details.needTitle))}
    />
  );
  return (
    <FormRow optional label={details.label} hint={forms.richHelp} labelAction={writersOn ? draft : undefined}>
      <DetailsInput
        value={value}
        onChange={onChange}
        label={details.label}
        placeholder={placeholder ?? details.placeholder}
        labels={{
          bold: details.aBold,
          italic: details.aItalic,
          underline: details.aUnderline,
          bullet: details.aBullet,
        }}
        count={details.count(value.length, DETAILS_MAX)}
      />
    </FormRow>
  );
}
DetailsField.fieldRow = true;

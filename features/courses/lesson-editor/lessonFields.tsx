/*
 * Form rows that edit a lesson draft held by the caller: title and body text, the preview switch
 * and the release rule. Nothing is stored here: a row reads `draft` and hands `set` just the field
 * it edits, so the caller must merge that into the rest. Words of a colleague, as the lesson saver
 * answers them, are passed to `StandsNow` beneath the field they belong to.
 */
import type { DripRule } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormRow } from '@/kit/fields/FormRow';
import { StandsNow } from '@/kit/forms/StandsNow';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { Text } from '@/kit/text/Text';

import { dripMeaning } from '../editor/dripPick';
import { DripPicker } from '../editor/DripPicker';
import type { LessonTexts } from './createLessonSaver';
import { heldDrip, isWritten, type LessonDraft, pickDrip } from './lessonDraft';

// The rows that the lesson's own page and the form inside the course's structure have in common.

interface Fields {
  draft: LessonDraft;
  set: (change: Partial<LessonDraft>) => void;
}

/**
 * With `danger` the text also takes the alert role, so that a screen reader can announce it and
 * not only the colour tells of the problem.
 */
export const Hint = ({ text, danger = false }: { text: string; danger?: boolean }) => (
  <Text variant="m" role={danger ? 'alert' : undefined} tone={danger ? 'danger' : 'meta'}>
    {text}
  </Text>
);

/** `stands`: what a colleague has written meanwhile. */
export function WritingRows({ draft, set, stands = {} }: Fields & { stands?: LessonTexts }) {
  const words = useStrings().lessonEditor;
  return (
    <>
      <FormRow label={words.name}>
        <FieldInput maxLength={200} value={draft.title} onChangeText={(title) => set({ title })} />
      </FormRow>
      <StandsNow text={stands.title} />
      {isWritten(draft.kind) ? (
        <FormRow label={draft.kind === 'text' ? words.text : words.task} hint={words.textHint}>
          <FieldInput
            multiline
            grow
            maxLength={50_000}
            style={{ minHeight: 180 }}
            value={draft.markdown}
            onChangeText={(markdown) => set({ markdown })}
          />
        </FormRow>
      ) : null}
      <StandsNow text={stands.markdown} />
    </>
  );
}

export function PreviewRow({ draft, set }: Fields) {
  const { authoring, lessonEditor } = useStrings();
  return (
    <SwitchRow
      title={authoring.preview}
      meta={lessonEditor.previewLine}
      on={draft.isPreview}
      onChange={(isPreview) => set({ isPreview })}
    />
  );
}

/** `inherited` is the rule of the lesson's module. */
export function ReleaseRows({ draft, set, inherited }: Fields & { inherited: DripRule | null }) {
  // The picker shows the pick as it was typed, but the meaning is drawn from `heldDrip`, the same
  // rule that `lessonBody` starts from. An amount below one day is thus explained as a rule
  // without its value.
  const strings = useStrings();
  return (
    <DripPicker
      value={draft.drip}
      onChange={(next) => set({ drip: pickDrip(draft.drip, next) })}
      meaning={dripMeaning(heldDrip(draft.drip), inherited, strings)}
      inheritLabel={strings.lessonEditor.asModule}
    />
  );
}

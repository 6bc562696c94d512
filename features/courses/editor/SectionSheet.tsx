/*
 * Edits a module, or adds one when none is given, in a sheet with name, release rule and planned
 * lessons. The fields are kept as typed, and typed turns them into the body to send on each
 * render. Saving sends either the changes against the opening values or a whole new module, then
 * refreshes the course and closes. A failed save leaves the sheet open with its error.
 */
import { useState } from 'react';

import type { Course, CourseModuleInfo } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { changedFields } from '@/core/writes/onTopOf';
import { useMutation } from '@/core/writes/useMutation';
import { createOnce } from '@/features/selling/createOnce';
import { saveErrorText } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { dripBody, dripReady } from '../drip';
import { dripMeaning, dripPickOf, dripRuleOf, ruleAbove } from './dripPick';
import { DripPicker } from './DripPicker';
import { NumberRow } from './NumberRow';
import { plannedOf } from './plannedOf';
import { useCourseEditor } from './useCourseEditor';

interface SectionSheetProps {
  communityId: string;
  course: Course;
  /** Without it the sheet adds one. */
  module?: CourseModuleInfo;
  onClose: () => void;
}

/** A module's name, its release rule and the lessons planned for it. */
export function SectionSheet({ communityId, course, module, onClose }: SectionSheetProps) {
  const strings = useStrings();
  const { authoring, courseEditor, forms } = strings;
  const words = courseEditor.module;
  const { calls, refresh } = useCourseEditor(communityId, course.id);
  const [title, setTitle] = useState(module?.title ?? '');
  // Held as text for the field: a missing number becomes an empty field, while a planned 0 shows
  // as "0".
  const [planned, setPlanned] = useState(String(module?.plannedLessons ?? ''));
  const [pick, setPick] = useState(dripPickOf(module?.drip));
  const drip = dripRuleOf(pick);
  // Watches the raw fields, so closing the sheet by hand goes through the guard. A successful save
  // calls onClose directly and skips it.
  const guard = useLeaveGuard({ title, planned, pick });
  const typed = { title: title.trim(), drip: dripBody(drip), plannedLessons: plannedOf(planned) };
  // useState keeps the value of the first render, so this stays the body as it was on opening
  // while typed moves on. Changing just the name then leaves the rule and the planned number equal
  // on both sides.
  const [opened] = useState(typed);
  // Made once per sheet by the lazy initialiser, so repeated presses of save go through the same
  // createOnce function instead of a new one after each render.
  const [once] = useState(() => createOnce(async () => (await calls.read()).modules));
  const save = useMutation({
    // Only what was changed here: a colleague may have set another field meanwhile.
    mutationFn: () =>
      module
        ? calls.changeModule(module.id, changedFields({ opened, typed }))
        : once({
            create: () => calls.addModule(typed),
            // A module counts as the one being added when its title equals the trimmed title, so
            // untrimmed text must not be compared here.
            isIt: (made) => made.title === typed.title,
            change: ({ id }) => calls.changeModule(id, typed),
          }),
    // Closes only after the refresh has resolved, so the sheet stays up until then.
    onSuccess: () => refresh().then(onClose),
  });
  // The name is checked first, then the rule. A title of spaces asks for a name; with a name but
  // an unready rule the missing value is named; when both are fine whyNot is false.
  const button = (
    <Button
      title={words.save}
      loading={save.isPending}
      whyNot={title.trim() ? !dripReady(drip) && authoring.dripNeedsValue : forms.needName}
      onPress={() => save.mutate()}
    />
  );
  return (
    <Sheet
      open
      canvas
      onClose={() => guard.leave(onClose)}
      title={module ? words.edit : authoring.addModule}
      footer={button}
    >
      <FormCard>
        <FormRow label={authoring.moduleTitle}>
          <FieldInput
            autoFocus={!module}
            maxLength={120}
            placeholder={words.example}
            value={title}
            onChangeText={setTitle}
          />
        </FormRow>
        <DripPicker
          value={pick}
          onChange={setPick}
          meaning={dripMeaning(drip, ruleAbove(course, module), strings)}
          inheritLabel={words.asCourse}
        />
        <NumberRow optional label={words.planned} value={planned} onChange={setPlanned} />
        {save.error ? (
          <Text role="alert" tone="danger">
            {saveErrorText(save.error, forms)}
          </Text>
        ) : null}
      </FormCard>
    </Sheet>
  );
}

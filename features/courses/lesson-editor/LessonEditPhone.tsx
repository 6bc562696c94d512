/*
 * Lays out the lesson editor for a phone, for new lessons and existing ones. EditorPage supplies
 * the course, useLessonEditor holds the form and the saving, and the rows report changes through
 * set. The lesson's state and kind decide which buttons stand at the foot and which rows appear. A
 * quiz that is only beginning is not saved here but carried on to the question builder with the
 * form.
 */
import { useRouter } from 'expo-router';

import type { Course } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { Pills } from '@/kit/forms/Pills';
import { StandsNow } from '@/kit/forms/StandsNow';
import { Stack } from '@/kit/page/Stack';

import { courseHref } from '../courseHref';
import { ruleAbove } from '../editor/dripPick';
import { EditorPage } from '../editor/EditorPage';
import { newQuizPath } from '../quiz-builder/newQuizPath';
import { carriesFile } from './lessonDraft';
import { Hint, PreviewRow, ReleaseRows, WritingRows } from './lessonFields';
import { LessonFileRow } from './LessonFileRow';
import { LessonKinds } from './LessonKinds';
import { PracticeCard } from './PracticeCard';
import { type LessonEditProps, useLessonEditor } from './useLessonEditor';

export const LessonEditPhone = (props: LessonEditProps) => (
  <EditorPage {...props} fresh title={useStrings().lessonEditor.title}>
    {(course) => <LessonPage {...props} course={course} />}
  </EditorPage>
);

/**
 * A component of its own, so that useLessonEditor runs with a course at hand instead of inside
 * EditorPage's render function, where hooks do not belong.
 */
function LessonPage({ course, ...props }: LessonEditProps & { course: Course }) {
  const router = useRouter();
  const { courseEditor, drafts, lessonEditor: words, nicheB } = useStrings();
  const editor = useLessonEditor(props, course);
  const { lesson, form, set, module, file, beginsQuiz, problem, saving, save } = editor;
  // Adds a path below this course's own, such as /quiz/ and the lesson's id.
  const open = (below: string) => router.push(courseHref(props.communityId, course.id, below));
  const modules = course.modules.map(({ id, title }) => ({ key: id, label: title }));

  // With two save buttons sharing one mutation, only the one whose draft value matches the running
  // save shows loading. The match is strict, so undefined and false count as different choices.
  const saveButton = (title: string, draft?: boolean) => (
    <Button
      variant={draft ? 'secondary' : 'primary'}
      title={title}
      whyNot={problem}
      loading={saving.isPending && saving.variables.draft === draft}
      onPress={() => save(draft)}
    />
  );
  // The first button passes true, the second depends on the lesson. A new lesson or a draft passes
  // false, which publishes it; a lesson already out passes undefined, so saving it makes no choice
  // about its draft state. For a quiz being begun, the press does nothing without a module, since
  // the path needs its id.
  const buttons = beginsQuiz ? (
    <Button
      title={words.toQuestions}
      whyNot={problem}
      onPress={() => module && open(newQuizPath(module.id, form))}
    />
  ) : (
    <ButtonRow>
      {saveButton(lesson && !lesson.draft ? words.toDraft : drafts.saveDraft, true)}
      {lesson && !lesson.draft
        ? saveButton(words.save)
        : saveButton(lesson ? words.release : words.save, false)}
    </ButtonRow>
  );
  // The kind can be picked only until the lesson exists. Module pills appear from two modules on,
  // as one leaves nothing to choose, and a course with none gets a warning instead. Release rows
  // are left out for a preview lesson; otherwise they receive the module's own drip rule, or the
  // one found above it when the module has none.
  return (
    <ManagePage
      title={lesson ? courseEditor.lesson.edit : words.newTitle}
      subtitle={course.title}
      onBack={props.onBack}
      footer={<ActionBar>{buttons}</ActionBar>}
    >
      <Stack>
        {lesson?.draft ? <Note kitIcon="eye" tone="gold" text={words.draftNote} /> : null}
        {editor.exists ? null : <LessonKinds value={form.kind} onChange={editor.setKind} />}
        <FormCard>
          <WritingRows draft={form} set={set} stands={editor.stands} />
          {carriesFile(form.kind) ? (
            <LessonFileRow
              kind={form.kind}
              file={form.file}
              upload={file.upload}
              onPick={() => void file.pick()}
              onStop={file.stop}
            />
          ) : null}
          {lesson?.kind === 'quiz' ? (
            <FormRow
              label={courseEditor.lesson.questions}
              value={words.questions(lesson.content?.questions?.length ?? 0)}
              onPress={() => open(`/quiz/${lesson.id}`)}
            />
          ) : null}
        </FormCard>
        <FormCard>
          {module ? null : <Hint danger text={nicheB.courseManage.noModules} />}
          {module && modules.length > 1 ? (
            <FormRow label={courseEditor.module.title}>
              <Pills options={modules} value={module.id} onChange={(moduleId) => set({ moduleId })} />
            </FormRow>
          ) : null}
          <PreviewRow draft={form} set={set} />
          {module && !form.isPreview ? (
            <ReleaseRows draft={form} set={set} inherited={module.drip ?? ruleAbove(course, module)} />
          ) : null}
        </FormCard>
        {beginsQuiz ? null : (
          <PracticeCard value={form.practice} onChange={(practice) => set({ practice })} />
        )}
        <StandsNow text={editor.stands.instructions} />
      </Stack>
    </ManagePage>
  );
}

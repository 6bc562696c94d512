/*
 * Edits a quiz in two columns: the question at hand, and beside it the list of questions with the
 * rules. All questions live in one list, and an index says which of them is open; adding, removing
 * and saving move both together. The rules are compared with those the editor opened with, so that
 * a save sends just what changed. Questions go through the same save hook as on the phone page.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Lesson } from '@/contract/courses';
import { useStrings } from '@/core/locale/useStrings';
import { changedFields } from '@/core/writes/onTopOf';
import { Button } from '@/kit/buttons/Button';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { Screen } from '@/kit/page/Screen';
import { StepLine } from '@/kit/rows/StepLine';
import { PaneBar } from '@/kit/top/PaneBar';

import { KindChoice } from '../editor/KindChoice';
import type { CourseEditorProps } from '../editor/useCourseEditor';
import { LESSON_ICON } from '../lessonIcon';
import { quizLike } from './createQuizSaver';
import { QuestionFields } from './QuestionFields';
import { QuestionHead } from './QuestionHead';
import {
  blank,
  draftQuestions,
  isComplete,
  MOST_QUESTIONS,
  type QuizDraftQuestion,
  whyNot,
  withKind,
} from './quizDraft';
import { Step } from './Step';
import { useQuizSave } from './useQuizSave';

/**
 * The first two change the open question. The third leaves it as it is and calls `onAssignment`.
 */
const QUIZ_KIND_TILES = [
  { kind: 'choice', icon: LESSON_ICON.quiz },
  { kind: 'truefalse', icon: 'refresh-cw' },
  { kind: 'assignment', icon: LESSON_ICON.assignment },
] as const;

interface QuizBuilderProps extends CourseEditorProps {
  lesson: Lesson;
  moduleId: string;
  moduleTitle: string;
  courseTitle: string;
  /**
   * Percent, from 1 to 100. Like `certificateEnabled` it is read when the editor opens; a later
   * value does not replace what was typed.
   */
  passMark: number;
  certificateEnabled: boolean;
  /** An assignment is no question, but a lesson of its own. */
  onAssignment: () => void;
  onSaved: () => void;
  topInset: boolean;
}

/** The quiz editor of wide windows: one question at a time, beside the list of all. */
export function QuizBuilder(props: QuizBuilderProps) {
  const strings = useStrings();
  const { authoring, courseForm, quizBuilder: words } = strings;
  const [questions, setQuestions] = useState(() => draftQuestions(props.lesson.content?.questions));
  // From 0. It also keys the question's fields, so they are mounted anew when another question is
  // opened.
  const [current, setCurrent] = useState(0);
  // Kept as text, so that the field can be emptied while a new number is typed.
  const [passText, setPassText] = useState(String(props.passMark));
  const [certificateEnabled, setCertificate] = useState(props.certificateEnabled);
  // An empty or unreadable text becomes 0, which lies outside 1 to 100 and so shows the range
  // error.
  const passMark = Number(passText) || 0;
  const count = questions.length;
  // The blank stands in when the index points at nothing. It is not part of the list, so edits to
  // it change no question.
  const question = questions[current] ?? blank();
  const rules = { passMark, certificateEnabled };
  // Partial, because a rule leaves this baseline once it has been sent.
  const [openedRules, setOpenedRules] = useState<Partial<typeof rules>>(() => rules);
  const { save, isPending } = useQuizSave({
    ...props,
    questions,
    // When the save hook puts another list in place, its last question is opened, which also keeps
    // the index within the new list.
    setQuestions: (next) => {
      setQuestions(next);
      setCurrent(next.length - 1);
    },
    fresh: quizLike(props.lesson),
    rules,
    // Opened with 70 and a certificate, now 80: just the pass mark is sent, and the baseline keeps
    // just the certificate. If the mark is then set back to 70, it has no baseline to equal and is
    // sent again.
    write: async (calls) => {
      const changed = changedFields({ opened: openedRules, typed: rules });
      if (Object.keys(changed).length === 0) return;
      // They may arrive although this save fails: the next one sends them again, also when they were taken back.
      const others = Object.entries(openedRules).filter(([key]) => !(key in changed));
      // Before the call, not after it: a call that throws would otherwise leave the old baseline
      // standing, and a rule taken back would look unchanged.
      setOpenedRules(Object.fromEntries(others));
      await calls.change(changed);
    },
  });

  // Finds the open question by identity, so two questions with the same words are not confused.
  const replace = (next: QuizDraftQuestion) =>
    setQuestions(questions.map((each) => (each === question ? next : each)));
  const add = () => {
    setQuestions([...questions, blank()]);
    // The length before adding is the place of the new question: with three there, it is 3.
    setCurrent(count);
  };
  const remove = () => {
    setQuestions(questions.filter((each) => each !== question));
    // Opens the one before. At 0 the index stays, and the question that was second moves up into
    // view.
    setCurrent(Math.max(0, current - 1));
  };
  const steps = questions.map((each, place) => ({
    title: each.prompt.trim() || words.untitled,
    meta: isComplete(each) ? words.kinds[each.kind] : words.unfinished,
    state: place === current ? ('now' as const) : ('next' as const),
    oneLine: true,
    onPress: () => setCurrent(place),
  }));
  // Works on the parsed number, so from an empty field the plus button gives "1".
  const nudge = (by: 1 | -1) => setPassText(String(passMark + by));

  const bar = (
    <PaneBar
      title={authoring.quizPaneBare}
      subtitle={`${props.courseTitle} · ${props.moduleTitle}`}
      onBack={props.onBack}
      topInset={props.topInset}
      right={
        <Button
          small
          title={words.save}
          loading={isPending}
          whyNot={whyNot(questions, strings, false)}
          onPress={save}
        />
      }
    />
  );
  return (
    <Screen wide bar={bar}>
      <View style={styles.columns}>
        <FormCard style={styles.main}>
          <QuestionHead place={current} count={count} onRemove={remove}>
            <Step
              icon="chevUp"
              label={words.previous}
              disabled={current === 0}
              onPress={() => setCurrent(current - 1)}
            />
            <Step
              icon="chevDown"
              label={words.next}
              disabled={current === count - 1}
              onPress={() => setCurrent(current + 1)}
            />
          </QuestionHead>
          <View role="radiogroup" aria-label={words.kind} style={styles.line}>
            {QUIZ_KIND_TILES.map(({ kind, icon }) => (
              <KindChoice
                key={kind}
                icon={icon}
                label={words.kinds[kind]}
                on={kind === question.kind}
                onPress={() =>
                  kind === 'assignment' ? props.onAssignment() : replace(withKind(question, kind))
                }
              />
            ))}
          </View>
          <QuestionFields key={current} question={question} onChange={replace} />
        </FormCard>
        <View style={styles.side}>
          <FormCard title={words.questions}>
            <StepLine flushEnd accentNow look="brief" steps={steps} />
            <Button
              variant="secondary"
              kitIcon="plus"
              title={words.addQuestion}
              disabled={count >= MOST_QUESTIONS}
              onPress={add}
            />
          </FormCard>
          <FormCard footer={words.rulesHint}>
            <FormRow
              label={courseForm.passMark}
              error={(passMark < 1 || passMark > 100) && words.passRange}
              trailing={
                <View style={styles.line}>
                  <Step icon="minus" label={words.lower} disabled={passMark <= 1} onPress={() => nudge(-1)} />
                  <Step
                    icon="plus"
                    label={words.higher}
                    disabled={passMark >= 100}
                    onPress={() => nudge(1)}
                  />
                </View>
              }
            >
              <FieldInput
                keyboardType="number-pad"
                maxLength={3}
                value={passText}
                onChangeText={setPassText}
              />
            </FormRow>
            <SwitchRow title={courseForm.certificate} on={certificateEnabled} onChange={setCertificate} />
          </FormCard>
        </View>
      </View>
    </Screen>
  );
}

/**
 * The columns need 400 + 280 + 16 = 696 points side by side; in less, the side column wraps below
 * the question. Spare width is shared three to one.
 */
const styles = StyleSheet.create({
  columns: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    alignSelf: 'center',
    gap: 16,
    width: '100%',
    maxWidth: 1040,
    paddingTop: 16,
  },
  main: { flexGrow: 3, flexBasis: 400 },
  side: { flexGrow: 1, flexBasis: 280, gap: 16 },
  line: { flexDirection: 'row', gap: 8 },
});

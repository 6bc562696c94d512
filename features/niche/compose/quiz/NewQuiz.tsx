/*
 * Composes a quiz and sends it to a group as a poll with one right option. `form` holds the raw
 * rows as typed; `quizFaults` judges them on each render, and `quizMessage` trims them and drops
 * blanks only when sending. Target, time and form are kept together as a draft and restored
 * together. Validation messages stay hidden until a send has been refused.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { groupNamed } from '@/shell/niche/groupNamed';

import { ComposePage } from '../ComposePage';
import { pollRows } from '../pollRows';
import { TargetRow } from '../TargetRow';
import { useSendToGroup } from '../useSendToGroup';
import { useTarget } from '../useTarget';
import { useWhen } from '../useWhen';
import { WhenRow } from '../WhenRow';
import { EMPTY_QUIZ, quizFaults, type QuizForm, quizMessage } from './quizMessage';

/**
 * Limits in characters, enforced by the inputs while typing and not checked again in `post`.
 */
const MOST_LETTERS = { question: 200, code: 2000, answer: 80 };

/** A question with one right answer, mostly about a few lines of code. */
export function NewQuiz({ communityId }: { communityId: string }) {
  const { feed, lightKinds, newPost } = useStrings();
  const { quizPost } = lightKinds;
  // The callback chooses the group from the loaded list, here the one that `groupNamed` finds for
  // 'quiz'.
  const target = useTarget(communityId, (groups) => groupNamed(groups, 'quiz'));
  const when = useWhen();
  const [form, setForm] = useState(EMPTY_QUIZ);
  // Set by the first refused send and never cleared here, so from then on each message comes and
  // goes as its field changes.
  const [isChecked, setChecked] = useState(false);
  // The community is part of the key, which keeps the drafts of two communities apart. A kept
  // group is used only when none has been picked yet, so restoring does not override a choice
  // already made.
  useKeptForm(`quiz-post.${communityId}`, { form, to: target.pickedId, at: when.at }, (kept) => {
    setForm(kept.form);
    when.restore(kept.at);
    if (kept.to && !target.pickedId) target.pick(kept.to);
  });
  const { send, isSending, error } = useSendToGroup({ communityId, target, when, form });
  // Merges into the latest state through an updater, so two changes made before the next render
  // both survive.
  const set = (changes: Partial<QuizForm>) => setForm((now) => ({ ...now, ...changes }));
  const faults = quizFaults(form);
  // Any single fault stops the send and turns the messages on instead.
  const post = () => (Object.values(faults).includes(true) ? setChecked(true) : send(quizMessage(form)));
  // The three faults share one row, so the first that applies wins. With the answers '4' and a
  // blank and nothing marked, both `answers` and `right` are at fault, and the writer is asked for
  // more answers first.
  const answersFault =
    (faults.answers && feed.poll.needAnswers) ||
    (faults.same && feed.poll.sameAnswer) ||
    (faults.right && quizPost.needRight);

  // `with` copies the answers before `pollRows` adds a free row: typing '5' into the last of '4'
  // and a blank gives '4', '5' and a new blank. Rows are never taken out from the middle, so a
  // cleared answer keeps its place, and both `form.right` and the index keys go on pointing at the
  // same rows.
  return (
    <ComposePage
      communityId={communityId}
      error={error}
      title={quizPost.title}
      purpose={quizPost.purpose}
      send={{ title: when.at ? newPost.schedule : quizPost.send, loading: isSending, onPress: post }}
    >
      <TargetRow target={target} />
      <FormCard>
        <FormRow label={feed.poll.question} error={isChecked && faults.question && feed.poll.needQuestion}>
          <FieldInput
            value={form.question}
            onChangeText={(question) => set({ question })}
            placeholder={quizPost.questionPlaceholder}
            maxLength={MOST_LETTERS.question}
          />
        </FormRow>
        <FormRow label={quizPost.code} optional>
          <FieldInput
            multiline
            grow
            value={form.code}
            onChangeText={(code) => set({ code })}
            autoCapitalize="none"
            autoCorrect={false}
            spellCheck={false}
            maxLength={MOST_LETTERS.code}
            style={styles.code}
          />
        </FormRow>
        <FormRow label={quizPost.answers} hint={quizPost.answersHint} error={isChecked && answersFault}>
          <View role="radiogroup" style={styles.answers}>
            {form.answers.map((answer, at) => (
              // An answer is known by its place alone.
              // oxlint-disable-next-line react/no-array-index-key
              <View key={at} style={styles.answer}>
                <RightMark
                  label={`${quizPost.right}: ${quizPost.answerHint(at + 1)}`}
                  on={at === form.right}
                  onPress={() => set({ right: at })}
                />
                <View style={styles.field}>
                  <FieldInput
                    aria-label={quizPost.answerHint(at + 1)}
                    placeholder={quizPost.answerHint(at + 1)}
                    value={answer}
                    onChangeText={(text) => set({ answers: pollRows(form.answers.with(at, text)) })}
                    maxLength={MOST_LETTERS.answer}
                  />
                </View>
              </View>
            ))}
          </View>
        </FormRow>
      </FormCard>
      <FormCard>
        <WhenRow when={when} />
      </FormCard>
    </ComposePage>
  );
}

/**
 * One radio of the group around the answers. Its `hitSlop` of 12 on each side widens the 24 mark
 * to a 48 touch area.
 */
function RightMark({ label, on, onPress }: { label: string; on: boolean; onPress: () => void }) {
  const { c } = useTheme();
  return (
    <Press
      role="radio"
      aria-label={label}
      aria-checked={on}
      hitSlop={12}
      onPress={onPress}
      style={[styles.mark, on ? { backgroundColor: c.primarySolid } : styles.ring]}
    >
      {on ? <KitIcon name="check" size="xs" color="#FFFFFF" /> : null}
    </Press>
  );
}

/**
 * `minWidth: 0` lets the input shrink beside the mark on the web, where a flex item otherwise
 * keeps its content's width.
 */
const styles = StyleSheet.create({
  code: { fontFamily: Platform.OS === 'web' ? font.family.mono : 'monospace', fontSize: 15 },
  answers: { gap: 8 },
  answer: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { flex: 1, minWidth: 0 },
  mark: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 2, borderColor: '#C9CEDA' },
});

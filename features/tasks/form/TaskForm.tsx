/*
 * Holds everything typed about a task in one text object beside a baseline, opened, and saves the
 * difference between the two. The first save of a new task creates it; later saves on the same
 * page go through change, using the id kept in madeId. A save as draft stays on the form and moves
 * the baseline forward, while publishing or editing leads to the task's page. The leave guard, the
 * locally kept copy and the buttons all watch the same text, isPaid and upload state.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Task, TaskKind, WorkMedium } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { changeTask, deleteTask, tasksKey, tasksQuery } from '@/core/queries/tasks';
import { changedFields } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { says } from '@/core/writes/says';
import { makeOnce } from '@/core/writes/sendOnce';
import { useMutation } from '@/core/writes/useMutation';
import { withoutNulls } from '@/core/writes/withoutNulls';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { HeldPriceNote } from '@/features/selling/HeldPriceNote';
import { createOnce } from '@/features/selling/createOnce';
import { isUnverifiedError, useAskToVerify } from '@/features/selling/sellGate';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure, showDraftSaved } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { MoreOptions } from '@/kit/forms/MoreOptions';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { taskKindsFor, taskMediaFor } from '@/shell/niche/nicheDefaults';
import { useCurrentNiche } from '@/shell/niche/useNicheExample';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { audienceOf } from '../list/TaskTags';
import { usePageWords } from '../send/pieces';
import { TaskDemoCard } from './TaskDemoCard';
import { goesOut } from './goesOut';
import {
  bodyOfTask,
  type CriterionRow,
  DUE_PRESETS,
  emptyTask,
  pointsOf,
  problemOfTask,
  SCORINGS,
  type TaskText,
  textOfTask,
} from './taskForm';

const MEDIA: readonly WorkMedium[] = ['video', 'audio', 'image', 'file', 'link'];

/**
 * Null instructions become an empty string, the form the text field uses, so an untouched empty
 * field does not count as a difference when versions are compared.
 */
const textsOf = ({ title, instructions }: Pick<Task, 'title' | 'instructions'>) => ({
  title,
  instructions: instructions ?? '',
});

interface TaskFormProps {
  communityId: string;
  heading: string;
  existing?: Task;
  startKind?: TaskKind;
  startAccepts?: WorkMedium;
  /** Members buy the review before they send. */
  service: boolean;
}

/** Sets a task, or changes one. */
export function TaskForm(props: TaskFormProps) {
  const { communityId, heading, existing, startKind, startAccepts, service } = props;
  const { c } = useTheme();
  const router = useRouterHere();
  // For the note about a saved draft, which outlives the page.
  const anywhere = useRouter();
  const client = useQueryClient();
  const niche = useCurrentNiche();
  const { sub } = usePageWords(communityId);
  const strings = useStrings();
  const {
    tasks,
    nicheB: { task: taskWords },
    forms,
    formsLayout,
  } = strings;
  const askToVerify = useAskToVerify(communityId);
  const words = tasks.form;
  const dueAtLabel = inIndia(words.dueAt, strings);
  const kinds = taskKindsFor(niche, existing?.kind ?? startKind);
  const mine = useMine(communityId);
  // Groups that are archived, or where this person may not review submissions, are not offered.
  // While the query has no data the list is empty, and the picker shows just the choice for all.
  const groups = (useQuery(groupsQuery(communityId)).data ?? []).filter(
    ({ id, archivedAt }) => !archivedAt && mayIn(mine, 'submissions.review', id),
  );
  // The baseline against which edits are measured. The initialiser runs once, so a later refetch
  // of existing does not overwrite what is being typed. A new task takes the wished kind, or else
  // the first one of the niche, and a paid review asks for media without regard to the niche.
  const [opened, setOpened] = useState(() =>
    existing
      ? textOfTask(existing, tasks.set1127.example)
      : emptyTask(
          startKind ?? kinds[0]!,
          startAccepts ? [startAccepts] : taskMediaFor(service ? null : niche),
        ),
  );
  const [text, setText] = useState(opened);
  // Id of the task that this page itself has created as a draft. Once it is set, the next save
  // changes that task instead of making a second one.
  const [madeId, setMadeId] = useState<string | null>(null);
  const [isUploading, setUploading] = useState(false);
  // Made in state so that one helper lives as long as the form and can remember between presses.
  // The function it gets reads the list with staleTime 0, which makes the query client ask the
  // server even when a cached list exists.
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...tasksQuery(communityId), staleTime: 0 })),
  );
  const [othersFirst] = useState(() => createOthersFirst());
  // The watch count belongs to one film. After a new upload the ids differ, so the old film's
  // count is not shown beside the new name.
  const isSameDemo = existing?.demo?.uploadId === text.demo?.uploadId;
  // Merges into the newest state, not the text of this render, so an upload that ends late does
  // not undo what was typed in the meantime.
  const set = (change: Partial<TaskText>) => setText((now) => ({ ...now, ...change }));
  const [isPaid, setPaid] = useState(service);
  // True while a save runs as part of leaving. It is a ref because onSuccess must see the change
  // at once, without a render in between.
  const leaves = useRef(false);
  // Worked out anew on each render; a problem stops both buttons in submit and also takes away the
  // offer to save a draft on leaving.
  const problem = problemOfTask(text, isPaid);
  // Watches the fields and the paid switch. A running upload counts as unsaved by itself, since
  // text does not change until the film is done.
  const guard = useLeaveGuard([text, isPaid], {
    unsaved: isUploading,
    // A film that is still on its way would be missing.
    onSaveDraft: existing || problem || isUploading ? undefined : keepDraft,
  });
  // Start kind and paid state are part of the name, so a half-written homework does not fill the
  // form of a paid review. Without a start kind the part stays empty: community c1 gives
  // new-task.c1..false.
  const keptAs = ['new-task', communityId, startKind, service].join('.');
  // No name is passed when an existing task is edited or once a draft is on the server, as the
  // server then holds the copy to go on from. Kept text is merged over the starting values, so a
  // field it lacks keeps its default.
  useKeptForm(existing || madeId ? undefined : keptAs, { text, isPaid }, (kept) => {
    set(kept.text);
    setPaid(kept.isPaid);
  });

  // Saves edits to a task that is already on the server. It sends the changed fields instead of
  // the whole body, so that what others altered elsewhere in the task is left alone.
  const change = async (taskId: string, publish: boolean) => {
    // The fresh list shows what the task looks like now, which may differ from what this form was
    // opened with.
    const all = await client.fetchQuery({ ...tasksQuery(communityId), staleTime: 0 });
    const now = all.find(({ id }) => id === taskId);
    // Compares three versions of title and instructions: the server's, the one opened and the one
    // typed. It stands before changeTask, so that a throw here stops the save.
    if (now) othersFirst(textsOf(now), { opened: textsOf(opened), typed: textsOf(text) });
    // Rubric and maxScore are taken out of the changes because they depend on whether the task has
    // been scored. Both sides go through bodyOfTask with the same isPaid, so the paid switch alone
    // is not what tells them apart.
    const { rubric, maxScore, ...rest } = changedFields({
      opened: bodyOfTask(opened, isPaid),
      typed: bodyOfTask(text, isPaid),
    });
    // Scoring fields are added when they changed and the fresh task is not scored yet; a score
    // given while the form was open therefore holds them back. For goesOut the later spreads win:
    // typed changes over the fresh task, and that over the one opened.
    return changeTask(communityId, taskId, {
      ...rest,
      ...(!now?.isScored && rubric !== undefined && { rubric }),
      ...(!now?.isScored && maxScore !== undefined && { maxScore }),
      ...(publish && goesOut({ ...existing, ...now, ...rest })),
    });
  };
  // The argument tells whether to publish. The text object is returned with the task, so that
  // onSuccess knows exactly which state was sent even if typing went on.
  const save = useMutation({
    async mutationFn(publish: boolean) {
      const id = existing?.id ?? madeId;
      if (id) return { task: await change(id, publish), sent: text };
      const body = bodyOfTask(text, isPaid);
      // Creates the task, with the means to deal with an earlier attempt: isIt compares a task
      // with this body, change writes the body to it, and takeBack deletes it. The request carries
      // a clientKey from makeOnce, which ties a repeated press to the same creation.
      const task = await once({
        create: () =>
          makeOnce(['task', communityId], { ...body, publish }, (clientKey) =>
            answerOf(
              api.POST('/v1/communities/{communityId}/tasks', {
                params: { path: { communityId } },
                body: { ...withoutNulls(body), publish, clientKey },
              }),
            ),
          ),
        isIt: (made) => says(made, body),
        change: (made) => changeTask(communityId, made.id, { ...body, publish }),
        sent: isPaid,
        takeBack: (made) => deleteTask(communityId, made.id),
      });
      return { task, sent: text };
    },
    onSuccess({ task, sent }, publish) {
      // Comes before the early return for leaving, so the task list is refreshed also when a draft
      // is saved on the way out.
      void client.invalidateQueries({ queryKey: tasksKey(communityId) });
      // The person is already on the way out, so neither a redirect nor a change to the form's
      // state is wanted.
      if (leaves.current) return;
      // The guard is released before the redirect, as the form still differs from its baseline and
      // would otherwise count as unsaved.
      if (existing || publish) {
        guard.release();
        return router.replace(toHref(`/community/${communityId}/tasks/${task.id}`));
      }
      // From here on the page works on a stored draft. With opened moved to what was sent, a save
      // after changing just the title sends just the title.
      setMadeId(task.id);
      // The check below it goes by identity: each call of set makes a new object, so even a letter
      // typed and deleted again leaves the guard as it was.
      setOpened(sent);
      // What was typed meanwhile is still to be saved.
      if (sent === text) guard.rebase();
      return showDraftSaved(forms, () => anywhere.push(toHref(`/community/${communityId}/tasks`)));
    },
    // A creator who is not verified is asked to verify; other errors are reported as failed saves.
    onError: (error) => (isUnverifiedError(error) ? askToVerify() : reportSaveFailure(error, forms)),
  });
  /** On the way out. A save that fails keeps the form. */
  function keepDraft() {
    leaves.current = true;
    // The flag is taken back on failure, or a later successful save would skip its redirect. The
    // error is thrown on, so that the guard learns that the draft was not saved.
    return save.mutateAsync(false).catch((error: unknown) => {
      leaves.current = false;
      throw error;
    });
  }
  const submit = (publish: boolean) =>
    problem ? showToast(words.problems[problem], { icon: 'info' }) : save.mutate(publish);

  // Criteria are known by their place in the list. The row at that place is copied with its change
  // and the others are passed on as they are.
  const editRow = (at: number, row: Partial<CriterionRow>) =>
    set({ criteria: text.criteria.map((each, place) => (place === at ? { ...each, ...row } : each)) });
  // Both buttons are disabled while a save runs, but the spinner shows on the one whose publish
  // value was sent. An upload disables them too, as the film's id would be missing from the body.
  const button = (publish: boolean) => ({
    loading: save.isPending && save.variables === publish,
    disabled: save.isPending || isUploading,
    onPress: () => submit(publish),
  });
  // A published task has a single save button, which passes publish as false; a draft or new task
  // has one for saving and one for publishing.
  const isOut = Boolean(existing?.publishedAt);
  // The next homework, typed over the last one, would be done already for all who have sent that.
  const hasWork = Boolean(existing?.toReviewCount) || existing?.isScored === true;
  // The price card is there while a task is paid or not yet created, and its switch goes away
  // after the first draft. The picker cannot hold null, so an empty key stands for all members and
  // is turned back into null. A task with a batchId shows its audience as plain text. The rubric
  // total adds up the rows: points of 5 and 10 show 15.
  return (
    <ManagePage
      communityId={communityId}
      title={heading}
      subtitle={sub}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button variant={isOut ? 'primary' : 'secondary'} title={words.save} {...button(false)} />
            {isOut ? null : <Button title={words.publish} {...button(true)} />}
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.title} hint={hasWork && text.title !== opened.title && words.titleAnew}>
            <RowInput
              aria-label={words.title}
              placeholder={words.titlePh}
              value={text.title}
              onChangeText={(title) => set({ title })}
              maxLength={500}
            />
          </FormRow>
          <FormRow optional label={words.instructions}>
            <RowInput
              multiline
              aria-label={words.instructions}
              value={text.instructions}
              onChangeText={(instructions) => set({ instructions })}
              maxLength={5000}
            />
          </FormRow>
          {kinds.length > 1 ? (
            <FormRow label={words.kind}>
              <ToolChips
                variant="radio"
                options={kinds.map((key) => ({ key, label: tasks.kinds[key] }))}
                isOn={(key) => key === text.kind}
                onPick={(kind) => set({ kind })}
              />
            </FormRow>
          ) : null}
          <FormRow label={words.accepts}>
            <ToolChips
              options={MEDIA.map((key) => ({ key, label: tasks.media[key] }))}
              isOn={(key) => text.accepts.includes(key)}
              onPick={(key) =>
                set({
                  accepts: text.accepts.includes(key)
                    ? text.accepts.filter((each) => each !== key)
                    : [...text.accepts, key],
                })
              }
            />
          </FormRow>
        </FormCard>
        {isPaid || !(existing || madeId) ? (
          <FormCard>
            {/* Once it is sold it stays so: people may have paid. */}
            {service || madeId ? null : (
              <SwitchFormRow label={words.paid} hint={words.paidLine} on={isPaid} onToggle={setPaid} />
            )}
            {isPaid ? (
              <FormRow label={words.price}>
                <MoneyInput
                  aria-label={words.price}
                  value={text.price}
                  onChangeText={(price) => set({ price })}
                />
              </FormRow>
            ) : null}
            {isPaid ? (
              <HeldPriceNote communityId={communityId} status={existing?.publishedAt ? 'open' : null} />
            ) : null}
          </FormCard>
        ) : null}
        <FormCard>
          <FormRow label={words.due}>
            <ToolChips
              variant="radio"
              options={DUE_PRESETS.map((key) => ({ key, label: words.dues[key] }))}
              isOn={(key) => key === text.due}
              onPick={(due) => set({ due })}
            />
          </FormRow>
          {text.due === 'custom' ? (
            <FormRow label={dueAtLabel}>
              <DateTimeField
                bare
                label={dueAtLabel}
                opensAt="21:00"
                value={text.dueAt}
                onChange={(dueAt) => set({ dueAt })}
              />
            </FormRow>
          ) : null}
          {existing?.batchId ? (
            <FormRow label={words.whom}>
              <Text style={[typeStyle('body'), { color: c.ink }]}>{audienceOf(existing, tasks)}</Text>
            </FormRow>
          ) : (
            <PickRow
              label={words.whom}
              value={text.groupId ?? ''}
              options={[
                { key: '', label: tasks.forAll },
                ...groups.map(({ id: key, name: label }) => ({ key, label })),
              ]}
              onPick={(key) => set({ groupId: key || null })}
            />
          )}
        </FormCard>
        <FormCard>
          <FormRow label={words.scoring} hint={existing?.isScored && words.scoringHeld}>
            <ToolChips
              variant="radio"
              options={SCORINGS.map((key) => ({ key, label: words.scorings[key] }))}
              isOn={(key) => key === text.scoring}
              onPick={(scoring) => set({ scoring })}
            />
          </FormRow>
          {text.scoring === 'plain' ? (
            <FormRow label={tasks.outOfLabel}>
              <RowInput
                aria-label={tasks.outOfLabel}
                keyboardType="number-pad"
                value={text.outOf}
                onChangeText={(outOf) => set({ outOf })}
                maxLength={5}
              />
            </FormRow>
          ) : null}
          {text.scoring === 'rubric'
            ? text.criteria.map((row, at) => (
                <FormRow
                  key={at}
                  label={words.criterion(at + 1)}
                  labelAction={
                    text.criteria.length > 1 ? (
                      <FieldAction
                        icon={null}
                        title={taskWords.remove}
                        onPress={() => set({ criteria: text.criteria.filter((_, place) => place !== at) })}
                      />
                    ) : undefined
                  }
                >
                  <View style={styles.criterion}>
                    <View style={styles.name}>
                      <RowInput
                        aria-label={words.criterion(at + 1)}
                        placeholder={words.criterionPh}
                        value={row.name}
                        onChangeText={(name) => editRow(at, { name })}
                        maxLength={120}
                      />
                    </View>
                    <View style={styles.points}>
                      <RowInput
                        aria-label={words.points}
                        keyboardType="number-pad"
                        value={row.points}
                        onChangeText={(points) => editRow(at, { points })}
                        maxLength={4}
                      />
                    </View>
                  </View>
                </FormRow>
              ))
            : null}
          {text.scoring === 'rubric' ? (
            <View style={styles.total}>
              <Button
                variant="quiet"
                kitIcon="plus"
                title={words.addCriterion}
                onPress={() => set({ criteria: [...text.criteria, { name: '', points: '5' }] })}
              />
              <Text style={[typeStyle('meta'), { color: c.meta }]}>
                {tasks.maxPoints(text.criteria.reduce((sum, { points }) => sum + pointsOf(points), 0))}
              </Text>
            </View>
          ) : null}
        </FormCard>
        <MoreOptions title={formsLayout.moreOptions}>
          <TaskTargetRow target={text.target} setTarget={(target) => set({ target })} />
          <FormRow optional label={words.words} hint={words.wordsHint}>
            <RowInput
              aria-label={words.words}
              value={text.words}
              onChangeText={(typed) => set({ words: typed })}
              maxLength={600}
            />
          </FormRow>
          <TaskDemoCard
            demo={text.demo}
            setDemo={(demo) => set({ demo })}
            watchedCount={isSameDemo ? existing?.demo?.watchedCount : undefined}
            onBusy={setUploading}
          />
        </MoreOptions>
      </Stack>
    </ManagePage>
  );
}

interface TaskTargetRowProps {
  target: string;
  setTarget: (target: string) => void;
}

/**
 * Holds no state of its own; the typed text goes straight back into the form's text object, so the
 * guard and the kept copy see it.
 */
function TaskTargetRow({ target, setTarget }: TaskTargetRowProps) {
  const words = useStrings().nicheB.task;
  return (
    <FormRow optional label={words.target}>
      <RowInput
        aria-label={words.target}
        placeholder={words.targetPh}
        value={target}
        onChangeText={setTarget}
        maxLength={40}
      />
    </FormRow>
  );
}

/**
 * The name takes the width left beside the 64 wide points field; minWidth 0 lets it shrink instead
 * of pushing that field out of the row.
 */
const styles = StyleSheet.create({
  criterion: { flexDirection: 'row', gap: 10 },
  name: { flex: 1, minWidth: 0 },
  points: { width: 64 },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});

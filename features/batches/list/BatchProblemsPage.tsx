/*
 * Shows the problems of a batch for one week at a time, with how many are solved, and lets those
 * who manage the batch add and remove them. The batch gives the current week and the right to
 * manage; the list of problems gives the weeks to choose from and, through weekTally, the cards
 * and figures. Ticks and removals go straight from a card to the write hooks of the page. Adding
 * happens in a sheet of its own, which starts from the week on screen and, once saved, marks the
 * list as stale so that it is read again.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { BatchProblem } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useDay } from '@/core/clock/useTimely';
import { useStrings } from '@/core/locale/useStrings';
import { problemsKey } from '@/core/queries/batches';
import { useMutation } from '@/core/writes/useMutation';
import { confirmAction } from '@/core/overlays/confirmAction';
import { openInBrowser } from '@/device/links/openInBrowser';
import { sameValue } from '@/core/writes/sameValue';
import { createOnce } from '@/features/selling/createOnce';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { RowInput } from '@/kit/fields/RowInput';
import { LBar } from '@/kit/learn/LBar';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { linkToSave } from '@/kit/richText/webLinks';
import { TickRow } from '@/kit/rows/TickRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';

import { fetchProblems, useBatch, useBatchProblems } from '../batchReads';
import { useRemoveProblem, useSolveProblem } from '../batchWrites';
import type { BatchIds } from '../page/batchCalls';
import { weekOfCohort, weekTally } from '../weeks';
import { batchHref } from './BatchRows';

/**
 * From easy to hard, in the line of figures as well as in the choice when adding. The same keys
 * look up the counts and the words.
 */
const DIFFICULTIES = ['easy', 'medium', 'hard'] as const;

interface BatchProblemsProps extends BatchIds {
  /** The week that the address asks for. */
  week?: number;
}

/** Problems to solve between classes, week by week. */
export function BatchProblemsPage({ communityId, batchId, week: asked }: BatchProblemsProps) {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().nicheB.problemsPage;
  const batch = useBatch(communityId, batchId).data;
  const query = useBatchProblems(communityId, batchId);
  const solve = useSolveProblem(communityId, batchId);
  const remove = useRemoveProblem(communityId, batchId);
  const now = useDay();
  // The week in the address counts only on the first render. As long as this is undefined, the
  // page follows the current week.
  const [picked, setPicked] = useState(asked);
  const [isAdding, setAdding] = useState(false);
  const problems = query.data?.problems;
  // Before the start weekOfCohort gives 0, which is no week to show, so it becomes 1. The same 1
  // stands in until the batch has loaded.
  const current = batch ? Math.max(1, weekOfCohort(batch, now).week) : 1;
  // Worked out on each render and not copied into state, so the page moves from 1 to the real week
  // when the batch arrives, unless a week was picked.
  const week = picked ?? current;
  // The week on screen is added even if it has no problems, or the switch would have no option for
  // its value. Problems in weeks 3, 1 and 1 seen from week 2 give 1, 2, 3. The comparison is by
  // number, since the default sort would put 10 before 2.
  const weeks = [...new Set([...(problems ?? []).map((problem) => problem.week), week])].toSorted(
    (a, b) => a - b,
  );
  // Also runs while the problems are still undefined; its result is shown only once they are
  // there. The share solved is divided by the total only where that is above 0.
  const tally = weekTally(problems, week);
  return (
    <Screen
      bar={
        <SubTop
          title={words.title}
          subtitle={batch?.name}
          onBack={() => goBack(router, batchHref(communityId, batchId))}
          right={
            batch?.canManage && problems ? (
              <TopButton kitIcon="plus" label={words.add} onPress={() => setAdding(true)} />
            ) : null
          }
        />
      }
    >
      {problems ? (
        <Stack style={{ paddingTop: 12 }}>
          {weeks.length > 1 ? (
            <Segmented
              options={weeks.map((each) => ({ key: String(each), label: words.week(each) }))}
              value={String(week)}
              onChange={(key) => setPicked(Number(key))}
            />
          ) : null}
          {tally.total > 0 ? (
            <Card style={{ gap: 10 }}>
              <Text style={[typeStyle('row'), { color: c.ink }]}>
                {words.solved(tally.solved, tally.total)}
              </Text>
              <LBar value={tally.solved / tally.total} />
              <Text style={[typeStyle('meta'), { color: c.meta }]}>
                {DIFFICULTIES.filter((level) => tally[level] > 0)
                  .map((level) => `${words.levels[level]} ${tally[level]}`)
                  .join(' · ')}
              </Text>
            </Card>
          ) : (
            <EmptyState
              kitIcon="edit"
              title={words.none}
              body={words.noneBody}
              action={batch?.canManage ? words.add : null}
              onAction={() => setAdding(true)}
            />
          )}
          {tally.list.map((problem) => (
            <ProblemCard
              key={problem.id}
              problem={problem}
              onSolved={(checked) => solve({ id: problem.id, checked })}
              onRemove={batch?.canManage ? () => remove.mutate(problem.id) : undefined}
            />
          ))}
        </Stack>
      ) : (
        <ListState query={query} />
      )}
      {isAdding ? (
        <AddProblem
          communityId={communityId}
          batchId={batchId}
          week={week}
          onClose={() => setAdding(false)}
        />
      ) : null}
    </Screen>
  );
}

interface ProblemCardProps {
  problem: BatchProblem;
  /**
   * Gets the new state of the tick; the page adds which problem it is.
   */
  onSolved: (solved: boolean) => void;
  /** Only for those who run the batch. */
  onRemove?: () => void;
}

/**
 * Keeps no state: the tick shows what the list says, and changes when the list does. Removing asks
 * first, with the title as the message, so that a slip of the finger deletes nothing. Without
 * onRemove there is no such button, which is how members get the plain card.
 */
function ProblemCard({ problem, onSolved, onRemove }: ProblemCardProps) {
  const { nicheB, common } = useStrings();
  const { problemsPage: words, manageBatch } = nicheB;
  const { title, difficulty, url, solved } = problem;
  return (
    <Card compact style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      <Stack style={{ flex: 1, minWidth: 0 }}>
        <TickRow label={title} meta={words.levels[difficulty]} value={solved} onChange={onSolved} />
      </Stack>
      {onRemove ? (
        <FieldAction
          icon={null}
          title={manageBatch.remove}
          onPress={() =>
            confirmAction({
              title: manageBatch.remove,
              message: title,
              confirmLabel: manageBatch.remove,
              cancelLabel: common.cancel,
              onConfirm: onRemove,
            })
          }
        />
      ) : null}
      {url ? <Button variant="mini" title={words.open} onPress={() => void openInBrowser(url)} /> : null}
    </Card>
  );
}

interface AddProblemProps extends BatchIds {
  week: number;
  onClose: () => void;
}

/**
 * Mounted only while adding, so each opening begins with empty fields. The fields hold raw text,
 * and the values to send are worked out from it when saving.
 */
function AddProblem({ communityId, batchId, week: shown, onClose }: AddProblemProps) {
  const client = useQueryClient();
  const { forms, nicheB } = useStrings();
  const words = nicheB.problemsPage;
  // Kept as text so that the field can be empty while somebody types.
  const [week, setWeek] = useState(String(shown));
  const [title, setTitle] = useState('');
  const [difficulty, setDifficulty] = useState<BatchProblem['difficulty']>('easy');
  const [url, setUrl] = useState('');
  // Follows the field on each render. Text that gives no link blocks saving with a reason, whereas
  // an empty field is fine because the link is optional.
  const link = linkToSave(url);
  // Made once for the life of the sheet, through the initialiser of the state, so that another
  // press after a failure goes through the same guard and not a new one. It is handed a way to
  // read the problems afresh, for isIt to be tried on.
  const [once] = useState(() => createOnce(async () => (await fetchProblems(communityId, batchId)).problems));
  const add = useMutation({
    mutationFn() {
      // An empty week gives NaN and "0" gives 0; both fall back to the week that was on screen.
      // "3" is sent as 3. Without a link, the spread adds nothing and the body has no url at all.
      const body = {
        week: Number.parseInt(week, 10) || shown,
        title: title.trim(),
        difficulty,
        ...(link && { url: link }),
      };
      return once({
        create: () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/batches/{batchId}/problems', {
              params: { path: { communityId, batchId } },
              body,
            }),
          ),
        // Lays the body over a problem and asks whether that changed anything. The same title and
        // level in week 2 is not the one being saved for week 3, while fields that the body lacks,
        // such as the id, cannot make a difference.
        isIt: (problem) => sameValue({ ...problem, ...body }, problem),
      });
    },
    // The fresh read is not waited for: the sheet closes at once and the list catches up behind
    // it.
    onSuccess() {
      void client.invalidateQueries({ queryKey: problemsKey(communityId, batchId) });
      onClose();
    },
    // The sheet stays open with what was typed, so saving can be tried again.
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <Sheet
      open
      title={words.add}
      onClose={onClose}
      footer={
        <Button
          title={words.save}
          loading={add.isPending}
          disabled={!title.trim()}
          whyNot={url.trim() !== '' && !link && forms.notALink}
          onPress={() => add.mutate()}
        />
      }
    >
      <FormCard>
        <FormRow label={words.problem}>
          <RowInput
            aria-label={words.problem}
            value={title}
            onChangeText={setTitle}
            maxLength={160}
            autoFocus
          />
        </FormRow>
        <FormRow label={words.level}>
          <ToolChips
            variant="radio"
            options={DIFFICULTIES.map((key) => ({ key, label: words.levels[key] }))}
            isOn={(key) => key === difficulty}
            onPick={setDifficulty}
          />
        </FormRow>
        <FormRow optional label={words.link}>
          <LinkInput aria-label={words.link} value={url} onChangeText={setUrl} />
        </FormRow>
        <FormRow label={words.weekField}>
          <RowInput
            aria-label={words.weekField}
            value={week}
            onChangeText={setWeek}
            inputMode="numeric"
            maxLength={4}
          />
        </FormRow>
      </FormCard>
    </Sheet>
  );
}

import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { BatchDetail } from '@/contract/batches';
import type { IncludedGroupPick } from '@/contract/includedGroups';
import type { NicheKey } from '@/contract/niche';
import type { Task, WorkMedium } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { batchesQuery, batchQuery } from '@/core/queries/batches';
import { myCommunitiesKey } from '@/core/queries/keys';
import { changeTask, fetchTasks, tasksKey } from '@/core/queries/tasks';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { attachIncludedGroups } from '@/features/selling/attachIncludedGroups';
import { createOnce } from '@/features/selling/createOnce';
import { isUnverifiedError, useCannotSellYet } from '@/features/selling/sellGate';
import { taskMediaFor } from '@/shell/niche/nicheDefaults';

import { useInvalidateBatches } from '../batchWrites';
import { projectsByWeek } from '../weeks';
import { batchBody, type BatchText, projectDueAt, textOfBatch } from './batchForm';
import { changeBatch, createBatch, isSentAs } from './manageCalls';

export const isProject = ({ kind }: Task) => kind === 'project';

/** What earlier projects took by themselves, also drawings: nobody has chosen that. */
const isOldChoice = (accepts: readonly WorkMedium[]) => accepts.toSorted().join() === 'file,link';

const savedBody = (batch: BatchDetail) =>
  batchBody(textOfBatch(batch, []), batch.status === 'draft' ? 'draft' : 'open');

const textsOf = ({ name, description, details }: ReturnType<typeof savedBody>) => ({
  name,
  description: description ?? '',
  details: details ?? '',
});

interface SaveBatch {
  text: BatchText;
  mode: 'open' | 'draft';
  picks: readonly IncludedGroupPick[];
}

export interface SavedBatch {
  id: string;
  /** It waits as a draft until the creator is verified. */
  held: boolean;
  groupsFailed: boolean;
  projectsFailed: boolean;
}

interface Options {
  communityId: string;
  existing?: BatchDetail;
  /** The project tasks that it has already, or those of the batch that it follows. */
  tasks: readonly Task[];
  previous?: BatchDetail;
  niche?: NicheKey | null;
}

/** Writes a batch, the groups that come with it, and its weekly projects. */
export function useSaveBatch({ communityId, existing, tasks, previous, niche }: Options) {
  const client = useQueryClient();
  const isBlocked = useCannotSellYet(communityId);
  const invalidate = useInvalidateBatches(communityId);
  // What the form was filled with: a colleague may have saved another fee or another project since.
  const [opened] = useState(
    () =>
      existing && {
        id: existing.id,
        body: savedBody(existing),
        text: textOfBatch(existing, tasks),
        projects: projectsByWeek(existing, tasks),
      },
  );
  const [once] = useState(() =>
    createOnce(async () => client.fetchQuery({ ...batchesQuery(communityId), staleTime: 0 })),
  );
  const [othersFirst] = useState(() => createOthersFirst());

  async function write(text: BatchText, status: 'open' | 'draft') {
    const body = batchBody(text, status, previous?.id);
    if (opened) {
      const now = savedBody(await client.fetchQuery({ ...batchQuery(communityId, opened.id), staleTime: 0 }));
      othersFirst(textsOf(now), { opened: textsOf(opened.body), typed: textsOf(body) });
      const typed = onTopOf(now, { opened: opened.body, typed: body });
      const change = changedFields({ opened: now, typed });
      // A fee goes with how it is paid: what was free may be kept as paid once, or have a monthly fee to come.
      const { feePaise, feeMode } = typed;
      return changeBatch(
        { communityId, batchId: opened.id },
        'feePaise' in change || 'feeMode' in change ? { ...change, feePaise, feeMode } : change,
      );
    }
    return once({
      create: () => createBatch(communityId, { ...body, createGroup: text.createGroup, generateWeeks: 4 }),
      isIt: (batch) => isSentAs(batch, body),
      change: ({ id }) => changeBatch({ communityId, batchId: id }, body),
    });
  }

  async function saveProjects(batchId: string, text: BatchText, publish: boolean) {
    if (!text.hasProjects || !text.weeks) return true;
    // Those that a colleague has added meanwhile are not made twice.
    const stand = opened ? await fetchTasks(communityId, { batchId }).catch(() => null) : [];
    if (!stand) return false;
    const known = opened ? [...opened.projects.values()] : [];
    const added = stand.filter((task) => isProject(task) && !known.some(({ id }) => id === task.id));
    const addedByWeek = projectsByWeek(opened?.text ?? text, added);
    const lastByWeek = previous && projectsByWeek(previous, tasks);
    const weeks = Array.from({ length: text.weeks }, (_, at) => at + 1);
    const calls = weeks.map((week) => {
      const title = text.projects[week - 1]?.trim() ?? '';
      return {
        task: stand.find(({ id }) => id === opened?.projects.get(week)?.id) ?? addedByWeek.get(week),
        title: title === opened?.text.projects[week - 1] ? '' : title,
        dueAt: projectDueAt(text.startsOn, week),
        // The next run asks for the same work. Some call it the same each week.
        last: previous && [lastByWeek?.get(week), ...tasks].find((each) => each?.title === title),
      };
    });
    const hasMoved = opened && opened.text.startsOn !== text.startsOn;
    let allSaved = true;
    // Those that are there first, one after the other: the server puts them in the order of their arrival.
    for (const { task, title, dueAt, last } of calls.toSorted((a, b) => Number(!a.task) - Number(!b.task))) {
      const change = {
        ...(title && { title }),
        ...(hasMoved && { dueAt }),
        ...(publish && !task?.publishedAt && { publish: true }),
      };
      const done = task
        ? Object.keys(change).length > 0 && changeTask(communityId, task.id, change)
        : title &&
          answerOf(
            api.POST('/v1/communities/{communityId}/tasks', {
              params: { path: { communityId } },
              body: {
                kind: 'project',
                title,
                batchId,
                dueAt,
                instructions: last?.instructions ?? null,
                accepts:
                  last && !isOldChoice(last.accepts)
                    ? last.accepts
                    : [...new Set<WorkMedium>(['link', ...taskMediaFor(niche)])],
                publish,
                rubric: last?.rubric ?? [],
                maxScore: last?.maxScore ?? null,
                words: last?.words ?? [],
                target: last?.target ?? null,
                demoUploadId: last?.demo?.uploadId ?? null,
              },
            }),
          );
      await Promise.resolve(done).catch(() => (allSaved = false));
    }
    void client.invalidateQueries({ queryKey: tasksKey(communityId) });
    return allSaved;
  }

  return useMutation({
    async mutationFn({ text, mode, picks }: SaveBatch): Promise<SavedBatch> {
      const isPaid = Boolean(batchBody(text, mode).feePaise);
      let held = mode === 'open' && isPaid && isBlocked;
      const batch = await write(text, held ? 'draft' : mode).catch((error: unknown) => {
        if (mode !== 'open' || !isUnverifiedError(error)) throw error;
        held = true;
        return write(text, 'draft');
      });
      const groupsFailed =
        !existing &&
        (await attachIncludedGroups(communityId, batch.productId, picks).then(
          () => false,
          () => true,
        ));
      const projectsSaved = await saveProjects(batch.id, text, mode === 'open' && !held);
      await invalidate();
      // Whoever opens its chat runs that group, too.
      if (!existing && text.createGroup) void client.invalidateQueries({ queryKey: myCommunitiesKey });
      return { id: batch.id, held, groupsFailed, projectsFailed: !projectsSaved };
    },
  });
}

/*
 * Shows the form that plans a single class of a batch and saves it in steps that can be resumed.
 * The batch is loaded first and the form mounts only with its data, because some fields take their
 * first values from it. A save makes the class as a draft, attaches the files, applies what still
 * differs, tells the members when publishing, and writes the homework last. What each step has
 * finished is noted in a record that lives as long as the form, so a press after a failure goes on
 * from there instead of planning a second class.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { BatchDetail, BatchSchedule } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { platformTime } from '@/core/clock/platformTime';
import { indiaField, indiaFieldTime } from '@/core/format/indiaField';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { changeTask, fetchTasks, tasksKey } from '@/core/queries/tasks';
import { says } from '@/core/writes/says';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { createOnce } from '@/features/selling/createOnce';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { RowInput } from '@/kit/fields/RowInput';
import { DateBox } from '@/kit/forms/DateBox';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { linkToSave, meetingLinkProblem } from '@/kit/richText/webLinks';
import { PageLoad } from '@/kit/states/PageLoad';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { useBatch } from '../batchReads';
import { useInvalidateBatches } from '../batchWrites';
import { batchHref } from '../list/BatchRows';
import type { BatchIds } from '../page/batchCalls';
import { CLASS_MINUTES } from './batchForm';
import { ClassFilesEditor, type PickedClassFile } from './files';
import { addClassFile, changeClass, createClass } from './manageCalls';

/** What has been done already, so that a second press neither repeats nor loses it. */
interface Done {
  /**
   * Once set, later presses change this class and do not create another.
   */
  sessionId?: string;
  /**
   * The draft state as last answered or changed, which a resumed publish reads to know whether the
   * class still has to leave draft.
   */
  wasDraft?: boolean;
  /**
   * Asset ids of the files already added to the class; a resumed save skips them.
   */
  attached: string[];
  /**
   * Set when the class leaves draft through a publish or when members are notified, so that no
   * later press notifies them again.
   */
  told: boolean;
  taskId?: string;
}

/**
 * Holds the record in a closure and not in React state, so that a step can read what the step
 * before it noted within the same running save. A state value would stay as it was in the render
 * that started the save.
 */
function progress() {
  let now: Done = { attached: [], told: false };
  return { now: () => now, note: (change: Partial<Done>) => void (now = { ...now, ...change }) };
}

/** The next time at which it is this batch's usual hour, as the text of a field. */
function usualStart({ time }: BatchSchedule) {
  // The fixed offset ties the hour to India whatever zone the device is in. Only the hour of the
  // schedule is used; its weekdays play no part.
  const today = Date.parse(`${indiaDate(platformTime())}T${time}:00+05:30`);
  // With a usual hour of 18:00, opening the form at 17:00 gives today at 18:00, while 18:00 sharp
  // or later gives tomorrow. Adding a flat day of milliseconds keeps the hour, as India has no
  // daylight saving.
  return indiaField(new Date(today > platformTime() ? today : today + 86_400_000).toISOString());
}

/** Plans one class, with its files and its homework. */
export function NewClass(ids: BatchIds) {
  const words = useStrings().batches.session;
  const query = useBatch(ids.communityId, ids.batchId);
  // Later refetches pass a new batch to the mounted form but do not overwrite what was typed,
  // since state reads its initial value once.
  if (query.data) return <Form ids={ids} batch={query.data} />;
  return (
    <ManagePage communityId={ids.communityId} title={words.newTitle}>
      <PageLoad query={query} communityId={ids.communityId} />
    </ManagePage>
  );
}

function Form({ ids, batch }: { ids: BatchIds; batch: BatchDetail }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const strings = useStrings();
  const { batches, forms, newPost, nicheB } = strings;
  const words = batches.session;
  const whenLabel = inIndia(words.when, strings);
  const invalidate = useInvalidateBatches(ids.communityId);
  const [when, setWhen] = useState('');
  const [minutes, setMinutes] = useState(batch.durationMinutes);
  const [topic, setTopic] = useState('');
  const [link, setLink] = useState(batch.meetingUrl ?? '');
  const [homework, setHomework] = useState('');
  const [files, setFiles] = useState<PickedClassFile[]>([]);
  // The function itself is passed, so React calls it once at mount and every render gets the same
  // record.
  const [done] = useState(progress);
  // Kept in state so that every press goes through the same instance, with the tasks of this batch
  // as the list it can fetch.
  const [once] = useState(() => createOnce(() => fetchTasks(ids.communityId, { batchId: ids.batchId })));
  const [isUploading, setUploading] = useState(false);
  // Its time is picked anew: it may be over by then.
  useKeptForm(`class.${ids.batchId}`, { topic, link, homework, files }, (kept) => {
    setTopic(kept.topic);
    setLink(kept.link);
    setHomework(kept.homework);
    setFiles(kept.files);
  });
  const guard = useLeaveGuard([when, minutes, topic, link, homework, files], { unsaved: isUploading });
  // Without a usable start both buttons are held back by the reason below.
  const startsAt = indiaFieldTime(when);
  // Worked out once, so the picker's suggestion does not move while the form is open. The field
  // itself stays empty until a time is picked.
  const [opensAt] = useState(() => batch.schedule && usualStart(batch.schedule));
  const byLink = batch.defaultDelivery === 'link';
  // False for a batch that is not held by link, whose link field is not shown either.
  const problem = byLink && meetingLinkProblem(link);
  // The first reason that applies wins: no start, then a bad link, then a running upload. An empty
  // link does not block, so a class can be planned before its link is known.
  const whyNot = startsAt
    ? ((problem === 'bad' || problem === 'http') && batches.form.linkBad) ||
      (isUploading && newPost.stillUploading)
    : words.whenMissing;

  // The homework falls due when the class starts. Blank text means no homework, and nothing is
  // sent.
  async function saveHomework(dueAt: string, publish: boolean) {
    const title = homework.trim();
    if (!title) return;
    const { communityId, batchId } = ids;
    const { taskId } = done.now();
    const change = (id: string) => changeTask(communityId, id, { title, dueAt, publish });
    // A task from an earlier press gets the current title, due time and publish flag, so
    // publishing after a draft publishes that same task.
    if (taskId) return void (await change(taskId));
    const task = await once({
      create: () =>
        answerOf(
          api.POST('/v1/communities/{communityId}/tasks', {
            params: { path: { communityId } },
            body: {
              kind: 'practice',
              title,
              batchId,
              dueAt,
              accepts: ['audio', 'video', 'image', 'file'],
              publish,
              rubric: [],
              words: [],
            },
          }),
        ),
      // A task counts as this homework when kind, title and due time all agree.
      isIt: (made) => says(made, { kind: 'practice', title, dueAt }),
      change: ({ id }) => change(id),
    });
    // Noted only after success; after a failure the next press goes through the same once again.
    done.note({ taskId: task.id });
  }

  const save = useMutation({
    async mutationFn(asDraft: boolean) {
      if (!startsAt) return;
      // A false or empty link becomes undefined, and the spreads below then leave the key out of
      // the request.
      const meetingUrl = (byLink && linkToSave(link)) || undefined;
      // Read before creating, because it tells a resumed save from a first one further down.
      const stood = done.now().sessionId;
      let isDraft = done.now().wasDraft;
      // A class from an earlier press is always changed, since the fields may have been edited in
      // between.
      let mustChange = stood !== undefined;
      if (!stood) {
        // Nobody is told of it before it has its files. A class that was planned for this time is the answer itself.
        const { sessions } = await createClass(ids, {
          mode: 'one',
          startsAt,
          durationMinutes: minutes,
          delivery: batch.defaultDelivery,
          draft: true,
          ...(topic.trim() && { topic: topic.trim() }),
          ...(meetingUrl && { meetingUrl }),
        });
        const made = sessions[0]!;
        // The answer may be a class that already existed and is no longer a draft, so its state is
        // read and not assumed.
        isDraft = made.draft;
        // Publishing a fresh draft needs the change below to take it out of draft. Saving a draft
        // whose topic came back as typed needs no second request; a blank topic is compared as
        // null.
        mustChange = (isDraft && !asDraft) || made.topic !== (topic.trim() || null);
        // Noted before the files are added, so a failure there does not lead to a second class.
        done.note({ sessionId: made.id, wasDraft: isDraft });
      }
      const sessionId = done.now().sessionId!;
      // Files go one at a time, each noted after its own success. If the second of three fails,
      // the next press skips the first and starts at the second.
      for (const file of files)
        if (!done.now().attached.includes(file.assetId)) {
          await addClassFile(ids, sessionId, file);
          done.note({ attached: [...done.now().attached, file.assetId] });
        }
      if (mustChange) {
        // The end is the start plus the length: 45 minutes from 10:00 ends at 10:45. For a resumed
        // class a blank topic is sent as null to clear an earlier one. The draft flag goes along
        // only when publishing, so saving as a draft does not touch it.
        await changeClass(ids, sessionId, {
          startsAt,
          endsAt: new Date(Date.parse(startsAt) + minutes * 60_000).toISOString(),
          ...((stood || topic.trim()) && { topic: topic.trim() || null }),
          ...(meetingUrl && { meetingUrl }),
          notifyMembers: false,
          ...(!asDraft && { draft: false }),
        });
        if (!asDraft && isDraft) done.note({ wasDraft: false, told: true });
      }
      // Reached when the class was already out of draft before this save, so the change above did
      // not count as telling anyone.
      if (!asDraft && !done.now().told) {
        await changeClass(ids, sessionId, { startsAt, notifyMembers: true });
        done.note({ told: true });
      }
      await saveHomework(startsAt, !asDraft);
    },
    async onSuccess() {
      void client.invalidateQueries({ queryKey: tasksKey(ids.communityId) });
      await invalidate();
      // Must come before going back, or the guard would still treat the form as unsaved.
      guard.release();
      showToast(words.saved, { icon: 'check', tone: 'done' });
      goBack(router, batchHref(ids.communityId, ids.batchId, '/manage'));
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  // The variable is the argument of the running press, so only the pressed button shows as
  // loading.
  const busy = (asDraft: boolean) => save.isPending && save.variables === asDraft;
  return (
    <ManagePage
      communityId={ids.communityId}
      title={words.newTitle}
      subtitle={batch.name}
      footer={
        <ActionBar>
          <ButtonRow>
            <Button
              variant="secondary"
              title={words.draft}
              whyNot={whyNot}
              loading={busy(true)}
              onPress={() => save.mutate(true)}
            />
            <Button
              title={words.publish}
              whyNot={whyNot}
              loading={busy(false)}
              onPress={() => save.mutate(false)}
            />
          </ButtonRow>
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={whenLabel}>
            <DateBox mode="datetime" label={whenLabel} value={when} opensAt={opensAt} onChange={setWhen} />
          </FormRow>
          <FormRow label={batches.form.length}>
            <ToolChips
              variant="radio"
              options={[...new Set([...CLASS_MINUTES, minutes])]
                .toSorted((a, b) => a - b)
                .map((each) => ({ key: String(each), label: batches.form.minutes(each) }))}
              isOn={(key) => Number(key) === minutes}
              onPick={(key) => setMinutes(Number(key))}
            />
          </FormRow>
          <FormRow optional label={words.topic}>
            <RowInput
              aria-label={words.topic}
              placeholder={words.topicHint}
              value={topic}
              onChangeText={setTopic}
              maxLength={160}
            />
          </FormRow>
          {byLink ? (
            <FormRow optional label={words.link} error={problem === 'http' && batches.form.linkBad}>
              <LinkInput aria-label={words.link} value={link} onChangeText={setLink} />
            </FormRow>
          ) : null}
        </FormCard>
        <SectionLabel text={nicheB.batch.files} />
        <ClassFilesEditor
          files={files.map((file) => ({ ...file, key: file.assetId }))}
          onAdd={(file) => setFiles((now) => [...now, file])}
          onRemove={(key) => setFiles((now) => now.filter(({ assetId }) => assetId !== key))}
          onBusy={setUploading}
        />
        <FormCard footer={words.homeworkMeta}>
          <FormRow optional label={words.homework}>
            <RowInput
              multiline
              aria-label={words.homework}
              value={homework}
              onChangeText={setHomework}
              maxLength={500}
            />
          </FormRow>
        </FormCard>
      </Stack>
    </ManagePage>
  );
}

/*
 * Looks one class up in its batch's list and shows a form to whoever may manage the batch, and the
 * member's page to others. The form compares what is typed with the class as it was when the form
 * opened, and sends just the difference through one save mutation, which also serves publishing
 * and calling off. Calling off first reads the class again and asks for a confirmation. Files are
 * the exception: they are added and removed at once, apart from that save.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { BatchDetail, BatchSession, ClassChange } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { typedKey } from '@/core/cache/typedKey';
import { platformTime } from '@/core/clock/platformTime';
import { indiaField, indiaFieldTime } from '@/core/format/indiaField';
import { inIndia } from '@/core/format/inIndia';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { changeTask, tasksKey } from '@/core/queries/tasks';
import { useMutation } from '@/core/writes/useMutation';
import { confirmAction } from '@/core/overlays/confirmAction';
import { showAlert } from '@/device/alert';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { RowInput } from '@/kit/fields/RowInput';
import { DateBox } from '@/kit/forms/DateBox';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { linkToSave, meetingLinkProblem } from '@/kit/richText/webLinks';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { PageLoad } from '@/kit/states/PageLoad';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { classTime } from '../batchLabels';
import { useBatch, useBatchSessions } from '../batchReads';
import { useInvalidateBatches } from '../batchWrites';
import { batchHref } from '../list/BatchRows';
import type { BatchIds } from '../page/batchCalls';
import { isOneDay } from './batchForm';
import { ClassFilesEditor } from './files';
import { addClassFile, changeClass, removeClassFile } from './manageCalls';
import { MemberClass } from './MemberClass';

interface ClassPageProps extends BatchIds {
  sessionId: string;
}

/** One class: for the team to change, for everybody else to come to. */
export function ClassPage({ sessionId, ...ids }: ClassPageProps) {
  const router = useRouterHere();
  const { batches: words } = useStrings();
  const batch = useBatch(ids.communityId, ids.batchId);
  // The class is picked out of the batch's list instead of being read alone, because the same list
  // also answers whether another class is still to come.
  const sessions = useBatchSessions(ids.communityId, ids.batchId, 'all', 1000);
  const session = sessions.data?.find(({ id }) => id === sessionId);
  const back = () => goBack(router, batchHref(ids.communityId, ids.batchId));
  // Both reads must have given data before canManage can choose the page. For isOnly, other
  // classes that are cancelled, drafts or already over do not count: with this class on Friday,
  // one held on Monday and a draft for Sunday, it is still the only one. Over is judged at the
  // time the list was last read.
  if (batch.data && session)
    return batch.data.canManage ? (
      <EditClass
        key={session.id}
        ids={ids}
        batch={batch.data}
        session={session}
        readAgain={async () => (await sessions.refetch()).data?.find(({ id }) => id === sessionId)}
        isOnly={sessions.data!.every(
          (each) =>
            each === session ||
            each.cancelledAt ||
            each.draft ||
            Date.parse(each.endsAt) <= platformTime(sessions.dataUpdatedAt),
        )}
      />
    ) : (
      <MemberClass ids={ids} batch={batch.data} session={session} onBack={back} />
    );
  // Reached while something is still loading or has failed, and also when the list has come
  // without this id. The batch is waited for first; once it is there, the list's own state takes
  // over, with its empty state saying that the class is gone.
  return (
    <Screen bar={<SubTop title={words.classTitle} subtitle={batch.data?.name} onBack={back} />}>
      {batch.data ? (
        <ListState
          query={sessions}
          empty={<EmptyState kitIcon="cal" title={words.session.gone} body={words.session.goneBody} />}
        />
      ) : (
        <PageLoad query={batch} communityId={ids.communityId} />
      )}
    </Screen>
  );
}

interface EditClassProps {
  ids: BatchIds;
  batch: BatchDetail;
  session: BatchSession;
  /** Without an answer, the class as it was known. */
  readAgain: () => Promise<BatchSession | undefined>;
  /** No other class is to come. */
  isOnly: boolean;
}

function EditClass({ ids, batch, session, readAgain, isOnly }: EditClassProps) {
  // A colleague may have changed the class since: only what was changed here is sent.
  const [opened] = useState(session);
  const router = useRouterHere();
  const client = useQueryClient();
  const strings = useStrings();
  const { batches, eventForm, newPost, nicheB } = strings;
  const words = batches.session;
  const whenLabel = inIndia(words.when, strings);
  const explain = useErrorText();
  const lang = useLocale();
  const invalidate = useInvalidateBatches(ids.communityId);
  // The field holds the time as text for India, whatever zone the device is in, and indiaFieldTime
  // below turns it back. The initial value is taken once, so a reread of the class does not
  // overwrite what is being typed.
  const [when, setWhen] = useState(() => indiaField(session.startsAt));
  const [topic, setTopic] = useState(session.topic ?? '');
  const [link, setLink] = useState(session.meetingUrl ?? '');
  // A class that meets by a link of its own need not be held in the batch's place, too.
  const [staysHome, setStaysHome] = useState(!session.meetingUrl || !session.location);
  // The batch's place counts here just when the class meets by link and the batch has no link of
  // its own. In any other case room is null, which hides the switch and keeps location out of the
  // change.
  const room = session.delivery === 'link' && !batch.meetingUrl ? batch.location : null;
  // The switch alone is not enough: with the link cleared, isOnline turns false even while
  // staysHome is still true, so the class goes back to the batch's place.
  const isOnline = room !== null && link.trim() !== '' && staysHome;
  // Measured on the class as opened, so it can be compared with isOnline to tell whether the place
  // has to be sent at all.
  const wasOnline = room !== null && opened.meetingUrl !== null && opened.location === null;
  const [notify, setNotify] = useState(true);
  // Both this and isOver are settled once when the form opens, so the buttons that hang on them do
  // not come or go while somebody is typing.
  const [hasBegun] = useState(() => Date.parse(session.startsAt) <= platformTime());
  const [isOver] = useState(() => Date.parse(session.endsAt) <= platformTime());
  const [isUploading, setUploading] = useState(false);
  // The guard is given the values that make up the class, and a running upload as unsaved work.
  // The notify switch is left out, since it is no part of the class and just goes along with a
  // save.
  const guard = useLeaveGuard([when, topic, link, isOnline], { unsaved: isUploading });
  const startsAt = indiaFieldTime(when);
  // Just 'bad' and 'http' hold a save back; another answer of the check lets it through. A missing
  // time is reported before a wrong link, because whyNot can show one reason at a time.
  const problem = session.delivery === 'link' && meetingLinkProblem(link);
  const whyNot = startsAt
    ? (problem === 'bad' || problem === 'http') && batches.form.linkBad
    : words.whenMissing;
  const waits = isUploading && newPost.stillUploading;
  const back = () => goBack(router, batchHref(ids.communityId, ids.batchId, '/manage'));

  /** Homework that waits for this class comes out together with it. */
  async function publishHomework(dueAt: string) {
    // Called after a draft class was published, with the start that the server sent back. Homework
    // belongs to the class when it is unpublished practice due at that very instant. Comparing
    // parsed times and not texts lets 12:30Z and 18:00+05:30 match.
    const params = { path: { communityId: ids.communityId }, query: { batchId: ids.batchId } };
    const { tasks } = await answerOf(api.GET('/v1/communities/{communityId}/tasks', { params }));
    const waiting = tasks.filter(
      (task) =>
        task.kind === 'practice' &&
        !task.publishedAt &&
        task.dueAt &&
        Date.parse(task.dueAt) === Date.parse(dueAt),
    );
    // One after the other, and a failure is swallowed for each task on its own, so one that cannot
    // be published does not keep the rest back.
    for (const { id: taskId } of waiting)
      await changeTask(ids.communityId, taskId, { publish: true }).catch(() => undefined);
    void client.invalidateQueries({ queryKey: tasksKey(ids.communityId) });
  }

  // The change is spread after notifyMembers, so a caller may overrule the switch by putting its
  // own notifyMembers in the change; calling off relies on this.
  const save = useMutation({
    // Nobody sees a draft, so there is nobody to tell.
    mutationFn: (change: ClassChange) =>
      changeClass(ids, session.id, { notifyMembers: notify && !session.draft, ...change }),
    // Homework goes first and its failure is ignored, as the class itself is already saved by
    // then. The batch reads are awaited so that the page gone back to is not left with the old
    // class, and the guard has to be released before back(), or it would still see unsaved
    // changes.
    async onSuccess(saved, change) {
      if (change.draft === false) await publishHomework(saved.startsAt).catch(() => undefined);
      void client.invalidateQueries({ queryKey: typedKey('me', 'calendar') });
      await invalidate();
      guard.release();
      back();
    },
    // The form stays open after a failure, with all that was typed, so the same save can be tried
    // again.
    onError: (error) => showAlert(batches.classTitle, explain(error), [{ text: batches.ok }]),
  });
  // A field that was not touched is absent, not null, and null clears it. Opened with the topic
  // 'Algebra' and emptied, the change is { topic: null }; left alone, there is no topic key. Times
  // are compared as instants, since the text from the field may be written differently from the
  // server's. Switching to online sends location null, and switching back sends the batch's place.
  const change: ClassChange = {
    ...(startsAt && Date.parse(startsAt) !== Date.parse(opened.startsAt) && { startsAt }),
    ...(topic !== (opened.topic ?? '') && { topic: topic.trim() || null }),
    ...(link !== (opened.meetingUrl ?? '') && { meetingUrl: linkToSave(link) }),
    ...(isOnline !== wasOnline && { location: isOnline ? null : room }),
  };
  // One mutation serves three buttons, so the variables of the running save tell which of them
  // shows the spinner. Publishing sends draft: false, which makes saving(true) hold; a plain save
  // has no draft key, which makes saving(false) hold.
  const { cancelled, draft } = save.variables ?? {};
  const isCallingOff = save.isPending && cancelled === true;
  const saving = (isPublish: boolean) => save.isPending && !isCallingOff && (draft === false) === isPublish;
  const moneyBack = isOneDay(batch) && batch.feePaise > 0 && isOnly && words.callOffPays;
  const callOff = useMutation({
    // A colleague may have moved it, and told everybody.
    mutationFn: readAgain,
    // When the class is not found in the new read, the one already known stands in. A draft gets
    // no message. Otherwise the parts that do not apply are false and are filtered out: opened at
    // 18:00 and meanwhile moved to 19:00, the text starts with the new time. What was typed is
    // dropped from the save if the form has an error, so a wrong link cannot stop the calling off.
    onSuccess: (now = session) =>
      confirmAction({
        title: words.callOffTitle,
        message: session.draft
          ? null
          : [
              now.startsAt !== opened.startsAt && eventForm.movedMeanwhile(classTime(now.startsAt, lang)),
              words.callOffBody,
              moneyBack,
            ]
              .filter(Boolean)
              .join(' '),
        confirmLabel: words.callOff,
        cancelLabel: words.keep,
        // That it is not held matters to all of them, whatever the switch says. What was typed goes along.
        onConfirm: () =>
          save.mutate({ ...(!whyNot && change), cancelled: true, notifyMembers: !session.draft }),
      }),
  });
  const files = session.files.map((file) => ({ ...file, key: file.id }));
  // A cancelled class loses the footer, the form and both buttons at the end, but its files can
  // still be changed. Attendance is offered from the start of the class on, and calling off until
  // its end, so during a class both are there.
  return (
    <ManagePage
      communityId={ids.communityId}
      title={batches.classTitle}
      footer={
        session.cancelledAt ? null : (
          <ActionBar>
            <ButtonRow>
              <Button
                loading={saving(false)}
                whyNot={whyNot || waits}
                variant={session.draft ? 'secondary' : undefined}
                title={words.save}
                onPress={() => save.mutate(change)}
              />
              {session.draft ? (
                <Button
                  title={words.publish}
                  loading={saving(true)}
                  whyNot={whyNot || waits}
                  onPress={() => save.mutate({ ...change, draft: false })}
                />
              ) : null}
            </ButtonRow>
          </ActionBar>
        )
      }
    >
      <Stack>
        {session.cancelledAt ? (
          <Note kitIcon="cal" tone="gold" title={classTime(session.startsAt, lang)} text={words.isOff} />
        ) : (
          <FormCard>
            <FormRow label={whenLabel}>
              <DateBox mode="datetime" label={whenLabel} value={when} onChange={setWhen} />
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
            {session.delivery === 'link' ? (
              <FormRow optional label={words.link} error={problem === 'http' && batches.form.linkBad}>
                <LinkInput aria-label={words.link} value={link} onChangeText={setLink} />
              </FormRow>
            ) : null}
            {room && link.trim() ? (
              <SwitchFormRow
                label={words.onlineOnly}
                value={words.onlineOnlyMeta(room)}
                on={staysHome}
                onToggle={setStaysHome}
              />
            ) : null}
            {session.draft ? null : (
              <SwitchFormRow label={words.notify} value={words.notifyMeta} on={notify} onToggle={setNotify} />
            )}
          </FormCard>
        )}
        <SectionLabel text={nicheB.batch.files} />
        <ClassFilesEditor
          files={files}
          onAdd={async (file) => {
            // A failure is not caught here, so it reaches the editor as a rejected promise and the
            // reread below is skipped.
            await addClassFile(ids, session.id, file);
            await invalidate();
          }}
          onRemove={async (fileId) => {
            // Here a failure is caught and shown, and the reread follows all the same, which
            // brings the list back in line with what the server holds.
            await removeClassFile(ids, session.id, fileId).catch((error: Error) =>
              showAlert(nicheB.manageBatch.remove, explain(error), [{ text: batches.ok }]),
            );
            await invalidate();
          }}
          onBusy={setUploading}
        />
        {hasBegun && !session.cancelledAt ? (
          <Button
            variant="secondary"
            title={words.markNow}
            onPress={() =>
              router.push(batchHref(ids.communityId, ids.batchId, `/attendance?sessionId=${session.id}`))
            }
          />
        ) : null}
        {isOver || session.cancelledAt ? null : (
          <Button
            variant="quiet"
            title={words.callOff}
            loading={isCallingOff || callOff.isPending}
            onPress={() => callOff.mutate()}
          />
        )}
      </Stack>
    </ManagePage>
  );
}

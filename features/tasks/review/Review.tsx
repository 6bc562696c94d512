/*
 * Lets a reviewer go through sent work, pin notes to moments in it, give points and send it back
 * with a status. The player reports its time and the moments that are picked, and both feed the
 * one anchor that a note carries. Notes are saved one by one, while points, closing note and
 * marked pages stay in local state until the work goes back. That last step reads the submission
 * afresh, holds it against what stood here at opening, adds a note that is still in the field, and
 * only then posts the score. Unsent input is kept under the id of the submission.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useRef, useState } from 'react';

import type { ReviewNote, Submission, SubmissionStatus } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useTimely } from '@/core/clock/useTimely';
import { agoWords } from '@/core/format/agoWords';
import { dotted } from '@/core/format/dotted';
import { quoted } from '@/core/format/quoted';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { submissionQuery, submissionsKey, tasksKey } from '@/core/queries/tasks';
import { onTopOf } from '@/core/writes/onTopOf';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Stepper } from '@/kit/choices/Stepper';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { usePaneBack } from '@/shell/usePaneBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { Asked, VoiceNotes, NoteRows } from './feedback/pieces';
import { timelineClock } from './noteParts';
import { MarksInput } from './MarksInput';
import { type MarkedPages, ReviewExtras } from './ReviewExtras';
import { type GivenPoints, scoreFields, totalOf } from './reviewScore';
import type { TimelineHandle } from './TimelinePlayer';
import { Work } from './Work';

/** More than these are typed. */
const MOST_STEPS = 20;
/** So far a player may be from the moment to which it was wound. */
const NEAR_MS = 1000;
const SUBMISSION = '/v1/communities/{communityId}/submissions/{submissionId}';

/** All that goes back with the work beside the notes, which are saved one by one. */
const reviewOf = ({ rubricScores, score, note, markedUploadId }: Submission) => ({
  rubric: Object.fromEntries((rubricScores ?? []).entries()),
  plain: score,
  note: note ?? '',
  marked: markedUploadId,
});

/**
 * Zero counts as points given: a plain score of 0 passes, and only null together with an empty
 * rubric means that nothing was entered.
 */
const hasPoints = ({ rubric, plain }: GivenPoints) => plain !== null || Object.keys(rubric).length > 0;

interface ReviewProps {
  communityId: string;
  d: Submission;
  top: ReactNode;
}

/** As a reviewer works on it. */
export function Review({ communityId, d, top }: ReviewProps) {
  const { c } = useTheme();
  const router = useRouterHere();
  const back = usePaneBack();
  const client = useQueryClient();
  const strings = useStrings();
  const words = strings.tasks;
  // Handed to the player below, and used by the note rows to wind to their moment. Until it is
  // set, opening a note does nothing.
  const player = useRef<TimelineHandle>(null);
  // What stood here when the page opened: a colleague may review the same work.
  const [opened, setOpened] = useState(() => reviewOf(d));
  const age = useTimely((at) => agoWords(d.createdAt, strings, at));
  const [draft, setDraft] = useState('');
  const [now, setNow] = useState(0);
  // Null lets the next note follow the playing time; a number holds it to that moment, in
  // milliseconds.
  const [picked, setPicked] = useState<number | null>(null);
  // Rubric points are keyed by the place of their criterion, not by its name: saved scores of [3,
  // 5] open as { 0: 3, 1: 5 }, and the second criterion reads key 1.
  const [given, setGiven] = useState<GivenPoints>(opened);
  const [closing, setClosing] = useState(opened.note);
  // Set by the extras below while a voice take or marked pages are unfinished. Any text in it
  // holds back both buttons that return the work.
  const [waitsFor, setWaitsFor] = useState<string | null>(null);
  // Pages that were saved earlier come with an id alone, so a general word stands in for the name
  // of their file.
  const [marked, setMarked] = useState<MarkedPages | null>(
    d.markedUploadId ? { uploadId: d.markedUploadId, name: words.markedPages } : null,
  );
  const guard = useLeaveGuard([draft, given, closing, marked]);
  const isTimed = d.medium === 'video' || d.medium === 'audio';
  // A pick wins over the running time. Rounded, because the player may report fractions and the
  // same number is later compared with the saved notes.
  const anchor = Math.round(picked ?? now);
  const path = { communityId, submissionId: d.id };
  // The answer goes into the cache first, so this submission is up to date at once; the lists that
  // count or show it are then marked stale, without anybody waiting for them.
  const refresh = (saved: Submission) => {
    client.setQueryData(submissionQuery(communityId, d.id).queryKey, saved);
    void client.invalidateQueries({ queryKey: submissionsKey(communityId) });
    void client.invalidateQueries({ queryKey: tasksKey(communityId) });
  };
  // Answers with the whole submission, which is why callers can pass the result straight to
  // refresh. Work without a timeline sends no moment at all.
  const sendNote = (body: string) =>
    answerOf(
      api.POST(`${SUBMISSION}/notes`, {
        params: { path },
        body: { body, ...(isTimed && { atMs: anchor }) },
      }),
    );
  /** A note speaks of the moment at which it was begun, also while the recording plays on. The next one has its own. */
  function write(typed: string) {
    // Spaces alone count as empty. Emptying the field lets go of the moment, and the first real
    // character takes the one that stands then: begun at 70,000 ms, a note stays there while the
    // recording runs on to 85,000.
    if (!typed.trim()) setPicked(null);
    else if (!draft.trim()) setPicked(anchor);
    setDraft(typed);
  }
  /** Whoever winds back, and listens on, has left the moment that they picked. */
  function follow(ms: number) {
    setNow(ms);
    // The window is needed because the player goes on reporting time after a pick. Picked at
    // 20,000, a report of 20,200 keeps the pick and one of 21,001 drops it. With words in the
    // field it stays, however far the recording runs.
    if (picked !== null && !draft.trim() && Math.abs(ms - picked) > NEAR_MS) setPicked(null);
  }
  // Made once for the page, so that each try at sending goes through the same checker instead of a
  // new one.
  const [othersFirst] = useState(() => createOthersFirst());
  // Puts a review into the words that a person would read, so that three states of it can be held
  // side by side. Without points the line is null and not a total of zero. Marked pages are not
  // part of this comparison.
  const textsOf = ({ rubric, plain, note }: Omit<ReturnType<typeof reviewOf>, 'marked'>) => {
    const total = hasPoints({ rubric, plain }) ? totalOf(d, { rubric, plain }) : null;
    return { points: total && words.totalOf(total.total, total.outOf), note };
  };
  const addNote = useMutation({
    mutationFn: sendNote,
    // The body was trimmed when it was sent, so the field is trimmed for the comparison too.
    // Clearing goes through write, which also frees the moment for the next note.
    onSuccess(saved, body) {
      // What was typed meanwhile stays.
      if (draft.trim() === body) write('');
      refresh(saved);
    },
    onError(error) {
      showToast(error, { tone: 'failed' });
      // It may have arrived all the same: then it stands above the field.
      void client.invalidateQueries({ queryKey: submissionsKey(communityId) });
    },
  });
  const dropNote = useMutation({
    mutationFn: (noteId: string) =>
      answerOf(api.DELETE(`${SUBMISSION}/notes/{noteId}`, { params: { path: { ...path, noteId } } })),
    onSuccess: refresh,
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // A note without written words has nothing to quote, so the question then stands without a
  // message.
  const askToDelete = ({ id, body }: ReviewNote) =>
    confirmAction({
      title: words.deleteNote,
      message: body ? quoted(body) : null,
      confirmLabel: strings.chatMedia.delete,
      cancelLabel: strings.common.cancel,
      onConfirm: () => dropNote.mutate(id),
    });
  // The order matters: read afresh, compare, add the note that is left, post the score. A failure
  // at any step ends the try before the steps after it, and what was typed for the score is still
  // in the fields.
  const score = useMutation({
    async mutationFn(status: SubmissionStatus) {
      const typed = { ...given, note: closing.trim(), marked: marked?.uploadId ?? null };
      // A stale time of zero makes the query ask the server even when a copy is in the cache; an
      // older copy would hide what a colleague has just saved.
      const fresh = await client.fetchQuery({ ...submissionQuery(communityId, d.id), staleTime: 0 });
      // The result is not used, so this can stop the sending only by throwing. It stands before
      // the first write, so that a stop here leaves nothing half done.
      othersFirst(textsOf(reviewOf(fresh)), { opened: textsOf(opened), typed: textsOf(typed) });
      // A note that was typed and not added goes along. It may have arrived at a first try.
      const left = draft.trim();
      // Words alone do not make a note the same: "Slower" at 0:20 and "Slower" at 1:10 are two
      // notes, and the second one is still sent.
      const atMs = isTimed ? anchor : null;
      if (left && !fresh.notes.some((each) => each.body === left && each.atMs === atMs))
        refresh(await sendNote(left));
      // The note is saved by now. Should the score below fail, the next try finds an empty field
      // and does not add it twice.
      write('');
      // Built on the fresh review and not on the one from opening, with both the opened and the
      // typed state given, so that the reviewer's own changes can be told from the rest.
      const { note, marked: markedUploadId, ...points } = onTopOf(reviewOf(fresh), { opened, typed });
      return answerOf(
        api.POST(`${SUBMISSION}/score`, {
          params: { path },
          body: {
            status,
            ...scoreFields(d, points),
            ...(note && { note }),
            ...(markedUploadId && { markedUploadId }),
          },
        }),
      );
    },
    onSuccess(saved) {
      // Comes before the navigation below, since the fields still hold their values and would
      // otherwise count as unsaved.
      guard.release();
      refresh(saved);
      showToast(words.returned, { icon: 'check', tone: 'done' });
      // A page that was opened directly may have no history, and then the way back of its pane is
      // taken.
      if (router.canGoBack()) router.back();
      else back();
    },
    onError: (error) => reportSaveFailure(error, strings.forms),
  });
  // A note that is not added yet keeps its moment.
  const unsent = { opened, draft, at: draft ? anchor : null, given, closing, marked };
  // Once the work has gone back there is no key any more, so a finished review is not offered
  // again as a draft.
  useKeptForm(score.isSuccess ? undefined : `feedback.${d.id}`, unsent, (kept) => {
    // What stood at the first opening comes back along with the words. Measured against today's
    // state instead, a colleague's change in between would go unnoticed.
    setOpened(kept.opened);
    setDraft(kept.draft);
    setPicked(kept.at);
    setGiven(kept.given);
    setClosing(kept.closing);
    setMarked(kept.marked);
  });
  const points = totalOf(d, given);
  // One tap too early would tell somebody who waits for points, or has paid, that they got none.
  const hasWords = Boolean(d.notes.length || draft.trim() || closing.trim() || marked);
  // An empty review is held back only where points can be given or the review was paid for. Other
  // work may go back with no word at all.
  const isEmpty = !hasWords && !hasPoints(given) && Boolean(points ?? d.paidReview);
  const name = d.memberName ?? d.alias;
  // Both buttons are disabled while one sends, but only the pressed one shows it, told by the
  // status that was passed. An unfinished extra is named before a missing note.
  const sendBack = (status: SubmissionStatus) => ({
    loading: score.isPending && score.variables === status,
    disabled: score.isPending,
    whyNot: waitsFor ?? (isEmpty && words.noteHint),
    onPress: () => score.mutate(status),
  });
  // A plain score is asked for only where the rubric is empty and a maximum is set. A maximum of
  // 20 still gets the stepper, 21 gets the typed field.
  return (
    <ProgramActionScreen
      top={top}
      bar={
        <ButtonRow>
          <Button variant="secondary" title={words.askAgain} {...sendBack('resubmit')} />
          <Button title={words.giveBack} {...sendBack('returned')} />
        </ButtonRow>
      }
    >
      <Card kind="list">
        <Row
          leading={<PersonPhoto name={name} uri={publicAssetUrl(d.memberAvatarKey)} size={40} />}
          title={dotted(d.participantName, name)}
          meta={dotted(
            words.status[d.status],
            d.late && words.review.sentLate,
            d.attempt > 1 && words.review.nthTry(d.attempt),
            age,
          )}
        />
      </Card>
      <Asked communityId={communityId} d={d} />
      <Work d={d} player={player} picked={picked} onTime={follow} onPick={setPicked} />
      {d.body ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{d.body}</Text> : null}
      <NoteRows notes={d.notes} onOpen={(ms) => player.current?.seek(ms)} onDelete={askToDelete} />
      <VoiceNotes d={d} />
      <FormCard>
        <FormRow label={words.addNote}>
          <RowInput
            multiline
            aria-label={words.addNote}
            placeholder={words.noteHint}
            value={draft}
            onChangeText={write}
            maxLength={2000}
          />
        </FormRow>
      </FormCard>
      <Button
        variant="secondary"
        kitIcon="plus"
        title={isTimed ? words.addNoteAt(timelineClock(anchor)) : words.addNote}
        loading={addNote.isPending}
        whyNot={!draft.trim() && words.noteHint}
        onPress={() => addNote.mutate(draft.trim())}
      />
      <ReviewExtras
        communityId={communityId}
        submissionId={d.id}
        marked={marked}
        setMarked={setMarked}
        onWait={setWaitsFor}
      />
      <SectionLabel text={words.scoreCard} />
      <FormCard>
        {d.rubric.map(({ criterion, maxPoints }, at) => (
          <FormRow
            key={criterion}
            label={`${criterion} · ${words.maxPoints(maxPoints)}`}
            trailing={
              <Stepper
                label={criterion}
                max={maxPoints}
                value={given.rubric[at] ?? null}
                onChange={(value) => setGiven((all) => ({ ...all, rubric: { ...all.rubric, [at]: value } }))}
              />
            }
          />
        ))}
        {d.rubric.length === 0 && d.maxScore ? (
          <FormRow
            label={`${words.outOfLabel} ${d.maxScore}`}
            trailing={
              d.maxScore <= MOST_STEPS ? (
                <Stepper
                  label={words.outOfLabel}
                  max={d.maxScore}
                  value={given.plain}
                  onChange={(plain) => setGiven((all) => ({ ...all, plain }))}
                />
              ) : undefined
            }
          >
            {d.maxScore > MOST_STEPS ? (
              <MarksInput
                label={words.outOfLabel}
                max={d.maxScore}
                value={given.plain}
                onChange={(plain) => setGiven((all) => ({ ...all, plain }))}
              />
            ) : undefined}
          </FormRow>
        ) : null}
        <FormRow label={points ? words.totalOf(points.total, points.outOf) : words.feedbackOnly} />
        <FormRow optional label={words.closingNote}>
          <RowInput
            multiline
            aria-label={words.closingNote}
            value={closing}
            onChangeText={setClosing}
            maxLength={2000}
          />
        </FormRow>
      </FormCard>
    </ProgramActionScreen>
  );
}

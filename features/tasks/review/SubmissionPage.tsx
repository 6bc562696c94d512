import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { type ReactNode, useRef, useState } from 'react';

import type { ReviewNote, Submission, SubmissionStatus } from '@/contract/tasks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { agoWords } from '@/core/format/agoWords';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { submissionQuery, submissionsKey, tasksKey } from '@/core/queries/tasks';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Stepper } from '@/kit/choices/Stepper';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { AssetAudio } from '@/media/show/AssetAudio';
import { AssetFile } from '@/media/show/AssetFile';
import { LoadFailed } from '@/shell/LoadFailed';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

import { usePageWords } from '../send/pieces';
import { splitNote } from '../send/splitNote';
import { useReviewAccess } from '../useReviewAccess';
import { timelineClock } from './noteParts';
import { NoteText } from './NoteText';
import { type MarkedPages, ReviewExtras } from './ReviewExtras';
import { type GivenPoints, scoreFields, totalOf } from './reviewScore';
import type { TimelineHandle } from './TimelinePlayer';
import { Work } from './Work';

/** More than these are typed. */
const MOST_STEPS = 20;
const SUBMISSION = '/v1/communities/{communityId}/submissions/{submissionId}';

interface SubmissionPageProps {
  communityId: string;
  submissionId: string;
}

/** Sent work: its reviewer writes feedback, its sender reads it. */
export function SubmissionPage({ communityId, submissionId }: SubmissionPageProps) {
  const back = usePaneBack();
  const { sub } = usePageWords(communityId);
  const { can, ready } = useReviewAccess(communityId);
  const { data: d, error, refetch } = useQuery(submissionQuery(communityId, submissionId));
  const top = <SubTop title={d?.taskTitle ?? ''} subtitle={sub} onBack={back} />;
  if (!d || !ready)
    return (
      <ProgramActionScreen top={top}>
        {error && !d ? (
          <LoadFailed error={error} onBack={back} onRetry={() => void refetch()} />
        ) : (
          <SkeletonList variant="row" count={4} />
        )}
      </ProgramActionScreen>
    );
  return can ? (
    <Review communityId={communityId} d={d} top={top} />
  ) : (
    <Feedback communityId={communityId} d={d} top={top} />
  );
}

interface ViewProps {
  communityId: string;
  d: Submission;
  top: ReactNode;
}

interface NotesProps {
  notes: readonly ReviewNote[];
  onOpen: (ms: number) => void;
}

function Notes({ notes, onOpen }: NotesProps) {
  const { c } = useTheme();
  const { tasks } = useStrings();
  return (
    <Card kind="list" divided>
      {notes.map(({ id, atMs, body, voice }) =>
        voice ? (
          <AssetAudio
            key={id}
            assetId={voice.uploadId}
            durationSeconds={voice.durationMs ? voice.durationMs / 1000 : null}
            on="inset"
          />
        ) : (
          <Row
            key={id}
            wrap
            topAligned
            leading={
              <Tag
                tone={atMs === null ? 'plain' : 'soft'}
                label={atMs === null ? tasks.generalNote : timelineClock(atMs)}
              />
            }
            title={<NoteText body={body} style={[typeStyle('body'), { color: c.ink }]} />}
            accessibilityLabel={body}
            onPress={atMs === null ? undefined : () => onOpen(atMs)}
          />
        ),
      )}
    </Card>
  );
}

/** As its sender sees it. */
function Feedback({ communityId, d, top }: ViewProps) {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().tasks;
  const player = useRef<TimelineHandle>(null);
  const isBack = d.status === 'returned' || d.status === 'resubmit';
  const points = isBack
    ? totalOf(d, { rubric: Object.fromEntries((d.rubricScores ?? []).entries()), plain: d.score })
    : null;
  const [headline, rest] = d.note ? splitNote(d.note) : [null, null];
  return (
    <ProgramActionScreen
      top={top}
      bar={
        d.status === 'resubmit' ? (
          <Button
            title={words.sendAgain}
            onPress={() => router.push(toHref(`/community/${communityId}/tasks/${d.taskId}`))}
          />
        ) : null
      }
    >
      <Note
        kitIcon={isBack ? 'check' : 'clock'}
        tone={d.status === 'returned' ? 'mint' : isBack ? 'gold' : 'meta'}
        title={words.status[d.status]}
        text={isBack ? words.yourTry(d.attempt) : words.waits}
      />
      <Work d={d} player={player} />
      {d.body ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{d.body}</Text> : null}
      {points ? (
        <Card kind="list" divided>
          {d.rubric.map(({ criterion, maxPoints }, at) => (
            <Row
              key={criterion}
              title={criterion}
              right={<Text>{`${d.rubricScores?.[at] ?? 0} / ${maxPoints}`}</Text>}
            />
          ))}
          <Row title={words.totalOf(points.total, points.outOf)} />
        </Card>
      ) : null}
      {headline ? (
        <Card>
          <Text style={[typeStyle('title'), { color: c.ink }]}>{headline}</Text>
          {rest ? <NoteText body={rest} style={[typeStyle('body'), { color: c.ink2 }]} /> : null}
        </Card>
      ) : null}
      {d.notes.length > 0 ? <SectionLabel text={words.notes} /> : null}
      {d.notes.length > 0 ? <Notes notes={d.notes} onOpen={(ms) => player.current?.seek(ms)} /> : null}
      {d.markedUploadId ? <AssetFile assetId={d.markedUploadId} name={words.markedPages} /> : null}
    </ProgramActionScreen>
  );
}

/** As a reviewer works on it. */
function Review({ communityId, d, top }: ViewProps) {
  const { c } = useTheme();
  const router = useRouter();
  const back = usePaneBack();
  const client = useQueryClient();
  const strings = useStrings();
  const words = strings.tasks;
  const player = useRef<TimelineHandle>(null);
  const [draft, setDraft] = useState('');
  const [now, setNow] = useState(0);
  const [picked, setPicked] = useState<number | null>(null);
  const [given, setGiven] = useState<GivenPoints>(() => ({
    rubric: Object.fromEntries((d.rubricScores ?? []).entries()),
    plain: d.score,
  }));
  const [closing, setClosing] = useState(d.note ?? '');
  const [marked, setMarked] = useState<MarkedPages | null>(null);
  const guard = useLeaveGuard([draft, given, closing, marked]);
  const isTimed = d.medium === 'video' || d.medium === 'audio';
  const anchor = Math.round(picked ?? now);
  const path = { communityId, submissionId: d.id };
  const refresh = (saved: Submission) => {
    client.setQueryData(submissionQuery(communityId, d.id).queryKey, saved);
    void client.invalidateQueries({ queryKey: submissionsKey(communityId) });
    void client.invalidateQueries({ queryKey: tasksKey(communityId) });
  };
  const addNote = useMutation({
    mutationFn: () =>
      answerOf(
        api.POST(`${SUBMISSION}/notes`, {
          params: { path },
          body: { body: draft.trim(), ...(isTimed && { atMs: anchor }) },
        }),
      ),
    onSuccess(saved) {
      setDraft('');
      // The next note speaks of another moment.
      setPicked(null);
      refresh(saved);
    },
    onError(error) {
      showToast(error, { tone: 'failed' });
      // It may have arrived all the same: then it stands above the field.
      void client.invalidateQueries({ queryKey: submissionsKey(communityId) });
    },
  });
  const score = useMutation({
    mutationFn: (status: SubmissionStatus) =>
      answerOf(
        api.POST(`${SUBMISSION}/score`, {
          params: { path },
          body: {
            status,
            ...scoreFields(d, given),
            ...(closing.trim() && { note: closing.trim() }),
            ...(marked && { markedUploadId: marked.uploadId }),
          },
        }),
      ),
    onSuccess(saved) {
      guard.release();
      refresh(saved);
      showToast(words.returned, { icon: 'check', tone: 'done' });
      if (router.canGoBack()) router.back();
      else back();
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const points = totalOf(d, given);
  const name = d.memberName ?? d.alias;
  const sendBack = (status: SubmissionStatus) => ({
    loading: score.isPending && score.variables === status,
    disabled: score.isPending || Boolean(draft.trim()),
    whyNot: Boolean(draft.trim()) && words.noteFirst,
    onPress: () => score.mutate(status),
  });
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
          title={name}
          meta={dotted(
            words.status[d.status],
            d.late && words.review.sentLate,
            d.attempt > 1 && words.review.nthTry(d.attempt),
            agoWords(d.createdAt, strings),
          )}
        />
      </Card>
      <Work d={d} player={player} picked={picked} onTime={setNow} onPick={setPicked} />
      {d.body ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{d.body}</Text> : null}
      {d.notes.length > 0 ? <Notes notes={d.notes} onOpen={(ms) => player.current?.seek(ms)} /> : null}
      <FormCard>
        <FormRow label={words.addNote}>
          <RowInput
            multiline
            aria-label={words.addNote}
            placeholder={words.noteHint}
            value={draft}
            onChangeText={setDraft}
            maxLength={2000}
          />
        </FormRow>
      </FormCard>
      <Button
        variant="secondary"
        kitIcon="plus"
        title={isTimed ? words.addNoteAt(timelineClock(anchor)) : words.addNote}
        loading={addNote.isPending}
        disabled={!draft.trim()}
        whyNot={!draft.trim() && words.noteHint}
        onPress={() => addNote.mutate()}
      />
      <ReviewExtras communityId={communityId} submissionId={d.id} marked={marked} setMarked={setMarked} />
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
                value={given.rubric[at] ?? 0}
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
                  value={given.plain ?? 0}
                  onChange={(plain) => setGiven((all) => ({ ...all, plain }))}
                />
              ) : undefined
            }
          >
            {d.maxScore > MOST_STEPS ? (
              <RowInput
                aria-label={words.outOfLabel}
                keyboardType="number-pad"
                maxLength={5}
                value={given.plain === null ? '' : String(given.plain)}
                onChangeText={(typed) => {
                  const plain = Math.min(Number(typed.replaceAll(/\D/g, '')), d.maxScore ?? 0);
                  setGiven((all) => ({ ...all, plain: typed ? plain : null }));
                }}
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

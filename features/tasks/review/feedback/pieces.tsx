/*
 * Holds the pieces from which the pages of sent work are built, and the frame around them. Each
 * piece reads its part from the submission, and SentWords, Points, Asked and Notes return null
 * when they have nothing to show, so pages can list them without checks. isBack decides whether
 * pointsOf gives a total. FeedbackFrame and Asked read the task through the same query and so
 * share one cache entry.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';

import type { ReviewNote, Submission } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { taskQuery } from '@/core/queries/tasks';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { useAsset } from '@/media/assets/useAsset';
import { useOpenAsset } from '@/media/assets/useOpenAsset';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { AssetAudio } from '@/media/show/AssetAudio';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { isClosed } from '@/core/format/taskRules';
import { splitNote } from '../../send/splitNote';
import { timelineClock } from '../noteParts';
import { NoteText } from '../NoteText';
import { totalOf } from '../reviewScore';
import { DeleteWork } from './DeleteWork';

export interface FeedbackProps {
  communityId: string;
  d: Submission;
  sub: string;
  onBack: () => void;
}

/**
 * Both ways in which a review hands work back count, also the one that asks for another try.
 */
export const isBack = ({ status }: Pick<Submission, 'status'>) =>
  status === 'returned' || status === 'resubmit';

/** What was given, once the work is back. */
export const pointsOf = (d: Submission) =>
  isBack(d)
    ? totalOf(d, { rubric: Object.fromEntries((d.rubricScores ?? []).entries()), plain: d.score })
    : null;

/** The member's own note to the work. */
export function SentWords({ d: { body } }: { d: Pick<Submission, 'body'> }) {
  const { c } = useTheme();
  return body ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{body}</Text> : null;
}

/** The points, part by part. */
export function Points({ d }: { d: Submission }) {
  const words = useStrings().tasks;
  // Null until the work is back, so scores already stored stay hidden here. pointsOf gives totalOf
  // the scores by place, [3, 5] as {0: 3, 1: 5}, and the rows below read them by the same places.
  const points = pointsOf(d);
  if (!points) return null;
  return (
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
  );
}

/** With several children it opens for the one whose work this is. */
const taskHref = (communityId: string, { taskId, placeId }: Submission) =>
  toHref(`/community/${communityId}/tasks/${taskId}${placeId ? `?placeId=${placeId}` : ''}`);

interface FeedbackFrameProps extends FeedbackProps {
  /** What is told when the result is shared. */
  share?: string;
  children: ReactNode;
}

/** The frame of sent work for its sender, who may be asked to send it again. */
export function FeedbackFrame({ communityId, d, sub, onBack, share, children }: FeedbackFrameProps) {
  const router = useRouter();
  const {
    tasks,
    nicheB: { task: words },
  } = useStrings();
  const task = useQuery(taskQuery(communityId, d.taskId)).data;
  // True if the task, or one of its children, names this submission as the sender's own, so an
  // older try does not offer to send again. It is undefined until the task is read, and the button
  // waits for that.
  const isLast = task && [task, ...(task.children ?? [])].some(({ mine }) => mine?.submissionId === d.id);
  // The test of isLast comes before isClosed because it also proves that the task is there.
  // DeleteWork closes the page and gets the same address as the button, so deleting leads to where
  // a new try is sent.
  return (
    <ProgramActionScreen
      top={
        <SubTop
          title={d.taskTitle}
          subtitle={sub}
          onBack={onBack}
          right={
            share ? (
              <TopButton
                kitIcon="shareArrow"
                label={words.shareTry}
                onPress={() => void shareOrCopy({ message: share })}
              />
            ) : null
          }
        />
      }
      bar={
        d.status === 'resubmit' && isLast && !isClosed(task) ? (
          <Button title={tasks.sendAgain} onPress={() => router.push(taskHref(communityId, d))} />
        ) : null
      }
    >
      {children}
      <DeleteWork communityId={communityId} d={d} task={taskHref(communityId, d)} />
    </ProgramActionScreen>
  );
}

/** What was asked for, and the way to its task. */
export function Asked({ communityId, d }: Pick<FeedbackProps, 'communityId' | 'd'>) {
  const router = useRouter();
  const words = useStrings().tasks;
  const { data: task, isLoading } = useQuery(taskQuery(communityId, d.taskId));
  // While the task is being read the row is already drawn, with a non-breaking space that keeps
  // the height of its second line. If the read ends without a task, the row goes away.
  if (!task && !isLoading) return null;
  return (
    <Card kind="list">
      <Row
        wrap
        chevron
        leading={<KitTile icon="list" tone="blue" />}
        title={words.theTask}
        meta={task ? (task.instructions ?? words.noInstructions) : '\u00A0'}
        onPress={() => router.push(taskHref(communityId, d))}
      />
    </Card>
  );
}

/** A note's first sentence, and below it the rest. */
export function Headline({ text }: { text: string }) {
  const { c } = useTheme();
  // A note of one sentence may leave no rest; the second text is then left out, so that the card's
  // gap does not show.
  const [headline, rest] = splitNote(text);
  return (
    <Card style={{ gap: 6 }}>
      <Text style={[typeStyle('title'), { color: c.ink }]}>{headline}</Text>
      {rest ? <NoteText body={rest} style={[typeStyle('body'), { color: c.ink2 }]} /> : null}
    </Card>
  );
}

interface NotesProps {
  notes: readonly ReviewNote[];
  /** A press on a note goes to its moment. */
  onOpen?: (ms: number) => void;
  /** For its reviewers. */
  onDelete?: (note: ReviewNote) => void;
}

/** The spoken notes of a review. */
export function VoiceNotes({ d: { notes } }: { d: Pick<Submission, 'notes'> }) {
  // Filters and narrows in one step: a voice is certain in the pairs that remain. Below, a
  // duration of 8500 is passed on as 8.5 seconds, and a missing or zero one as null.
  const spoken = notes.flatMap(({ id, voice }) => (voice ? [{ id, voice }] : []));
  if (spoken.length === 0) return null;
  return (
    <Card style={{ gap: 10 }}>
      {spoken.map(({ id, voice }) => (
        <AssetAudio
          key={id}
          assetId={voice.uploadId}
          durationSeconds={voice.durationMs ? voice.durationMs / 1000 : null}
          on="inset"
        />
      ))}
    </Card>
  );
}

/** The notes of a review, with their moments. */
export function NoteRows({ notes, onOpen, onDelete }: NotesProps) {
  const { c } = useTheme();
  const { tasks, nicheB, chatMedia } = useStrings();
  const { generalNote } = tasks;
  if (notes.length === 0) return null;
  return (
    <Card kind="list" divided>
      {notes.map((note) => {
        // atMs is compared with null because 0 is a real moment: such a note shows its clock and
        // can be pressed. A note without a moment gets the general label and no press. An empty
        // body is replaced by the words for a voice note, in the labels for screen readers too.
        const { id, atMs, body } = note;
        return (
          <Row
            key={id}
            wrap
            topAligned
            leading={
              <Tag
                tone={atMs === null ? 'plain' : 'soft'}
                label={atMs === null ? generalNote : timelineClock(atMs)}
              />
            }
            title={
              <NoteText body={body || nicheB.task.voiceNote} style={[typeStyle('body'), { color: c.ink }]} />
            }
            accessibilityLabel={body || nicheB.task.voiceNote}
            right={
              onDelete ? (
                <TopButton
                  inset
                  size={32}
                  kitIcon="trash"
                  label={`${chatMedia.delete}: ${body || nicheB.task.voiceNote}`}
                  onPress={() => onDelete(note)}
                />
              ) : undefined
            }
            onPress={atMs === null || !onOpen ? undefined : () => onOpen(atMs)}
          />
        );
      })}
    </Card>
  );
}

interface OpenFileMiniProps {
  assetId: string;
  title: string;
  /**
   * Used when the stored file has no name of its own.
   */
  name: string;
}

/** Opens a stored file; until it is known where it lies, the button waits. */
function OpenFileMini({ assetId, title, name }: OpenFileMiniProps) {
  // The empty object stands for an asset that is not read yet: the url is then undefined and the
  // button disabled. Further down, || rather than ?? makes an empty filename fall back to name as
  // well.
  const { downloadUrl: url, filename, mimeType } = useAsset(assetId).data ?? {};
  const opening = useOpenAsset();
  return (
    <Button
      variant="mini"
      kitIcon="file"
      title={title}
      disabled={!url}
      loading={opening.isPending}
      onPress={() => url && opening.mutate({ url, name: filename || name, mimeType })}
    />
  );
}

/** All that a reviewer said beside the points. */
export function Notes({ d, onOpen, but }: { d: Submission; but?: ReviewNote } & Pick<NotesProps, 'onOpen'>) {
  const words = useStrings().tasks;
  // but is matched by identity, so it must be an object taken from d.notes. Without it nothing is
  // left out.
  const notes = d.notes.filter((note) => note !== but);
  // Marked pages alone are reason enough to draw this part, then without the label for notes.
  if (notes.length === 0 && !d.markedUploadId) return null;
  // Both lists get the same filtered notes. A spoken note has its row in NoteRows, where its
  // moment can be pressed, and its sound in VoiceNotes below.
  return (
    <Stack>
      {notes.length > 0 ? <SectionLabel text={words.notes} /> : null}
      <NoteRows notes={notes} onOpen={onOpen} />
      <VoiceNotes d={{ notes }} />
      {d.markedUploadId ? (
        <Card kind="list">
          <Row
            leading={<KitTile icon="file" tone="red" />}
            title={words.markedPages}
            right={<OpenFileMini assetId={d.markedUploadId} title={words.open} name={words.markedPages} />}
          />
        </Card>
      ) : null}
    </Stack>
  );
}

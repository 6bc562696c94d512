import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Course, Lesson } from '@/contract/courses';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { courseQuery } from '@/core/queries/courses';
import { useAuth } from '@/core/session/useAuth';
import { Note } from '@/kit/cards/Note';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { Pulse } from '@/kit/motion/Pulse';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { Skeleton } from '@/kit/states/Skeleton';
import { isMissing } from '@/shell/LoadFailed';

import { DeviceDialog, Dimmed } from '../devices/DeviceDialog';
import { lessonsOf } from '../outline';
import { playQuery } from '../playTicket';
import { type LessonAsset, LessonDocument } from './LessonDocument';
import { LessonVideo, stage } from './LessonVideo';
import type { OnProgress } from './watchClock';
import { Watermark } from './Watermark';

interface LessonFileProps {
  course: Course;
  lesson: Lesson;
  onProgress: OnProgress;
}

const isDeviceLimit = (error: unknown) => error instanceof ApiError && error.code === 'course.device_limit';

/** A lesson that is a file: it takes a ticket first. */
export function LessonFile({ course, lesson, onProgress }: LessonFileProps) {
  const client = useQueryClient();
  const { lesson: words } = useStrings();
  const explain = useErrorText();
  const me = useAuth((auth) => auth.session?.account);
  // A saved course may not know where its learner stopped last, nor that the file was replaced.
  const fresh = useQuery({ ...courseQuery(course.id), staleTime: 0 });
  const awaitsPlace = fresh.isFetching && fresh.failureCount === 0;
  // The page above may hear of the answer one drawing later, when the player has taken its start already.
  const placed = lessonsOf(fresh.data ?? course).find(({ id }) => id === lesson.id) ?? lesson;
  const options = playQuery(course.id, placed);
  const ticket = useQuery(options);
  // The first good address is kept: a ticket that is renewed meanwhile must not start the film anew.
  const [file, setFile] = useState<LessonAsset | null>(null);
  const hasCome = ticket.isSuccess && ticket.fetchStatus === 'idle' && !awaitsPlace;
  if (!file && hasCome && ticket.data.asset) setFile(ticket.data.asset);

  async function renew() {
    const { data, isSuccess } = await ticket.refetch();
    if (isSuccess && data.asset) setFile({ ...data.asset });
  }

  // While the ticket is read again, the window in which a device was signed out stays, with what it says.
  const [isFull, setFull] = useState(false);
  const isFullNow = ticket.isPending && ticket.isFetching ? isFull : isDeviceLimit(ticket.error);
  if (isFullNow !== isFull) setFull(isFullNow);
  if (isFullNow) return <TooManyDevices courseId={course.id} onClosed={() => void renew()} />;
  if (ticket.error && isMissing(ticket.error))
    return <Note tone="gold" kitIcon="lock" text={explain(ticket.error)} />;
  if (!file) {
    if (hasCome) return <Note tone="meta" kitIcon="file" text={words.noFile} />;
    if (!ticket.isFetching && !awaitsPlace) return <ReadFailed error={ticket.error} onRetry={renew} />;
    return (
      <Pulse>
        <Skeleton style={{ aspectRatio: stage.frame.aspectRatio, borderRadius: stage.frame.borderRadius }} />
      </Pulse>
    );
  }

  const watermark =
    course.watermark && me ? (
      <Watermark text={me.displayName} trace={me.id.slice(0, 8).toUpperCase()} />
    ) : null;
  if (lesson.kind === 'video' || lesson.kind === 'audio')
    return (
      <LessonVideo
        lesson={placed}
        file={file}
        watermark={watermark}
        onProgress={onProgress}
        onRenew={() => void renew()}
      />
    );
  return (
    <LessonDocument
      lesson={lesson}
      file={file}
      freshUrl={async () => (await client.fetchQuery(options)).asset?.url}
      maySave={course.allowPdfDownload}
      watermark={watermark}
    />
  );
}

/** Signing a device out asks for the ticket again, and the lesson takes this one's place. */
function TooManyDevices({ courseId, onClosed }: { courseId: string; onClosed: () => void }) {
  const { lesson, courses } = useStrings();
  const [isOpen, setOpen] = useState(true);
  const close = () => {
    setOpen(false);
    onClosed();
  };
  return (
    <>
      <EmptyState
        kitIcon="devices"
        title={lesson.devices.full}
        body={lesson.devices.fullBody}
        action={courses.manageDevices}
        onAction={() => setOpen(true)}
      />
      <ModalWindow open={isOpen} label={lesson.devices.limitTitle} animation="fade" onClose={close}>
        <Dimmed>
          <DeviceDialog dialog courseId={courseId} onClose={close} />
        </Dimmed>
      </ModalWindow>
    </>
  );
}

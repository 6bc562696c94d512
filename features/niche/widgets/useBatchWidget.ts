import type { AttendanceMark, Batch, BatchSession, PlaceAttendance } from '@/contract/batches';
import { useDay, useTimely } from '@/core/clock/useTimely';
import { hasEnded } from '@/core/format/batchEnd';
import { byText } from '@/core/format/byText';
import { attendedOf } from '@/features/batches/attendedOf';
import { istMonth } from '@/features/batches/batchLabels';
import { useBatches, useMyAttendance } from '@/features/batches/batchReads';
import { isInBatch } from '@/features/batches/weeks';

const MOST_MARKS = 8;

export interface BatchWidgetData {
  batch: Batch;
  joined: boolean;
  placeId: string | null;
  /** The child, where a parent holds the place. */
  participantName: string | null;
  /** The member has said that they, or all their children, will miss the next class. */
  toldNext: boolean;
  /** This month's latest classes, oldest first. */
  marks: AttendanceMark[];
  /** How many of this month's classes were attended, and of how many: what nobody has marked was not missed. */
  got: number;
  held: number;
  nextSession: BatchSession | null;
}

/** The member's batch with their month in it; else one that they could join. */
export function useBatchWidget(communityId: string | null | undefined): BatchWidgetData | null {
  const month = useTimely(istMonth);
  const now = useDay();
  const batches = useBatches(communityId).data?.filter((batch) => !hasEnded(batch, now));
  // Families may be in several: the next class is what they look for.
  const [mine] = (batches ?? [])
    .filter(isInBatch)
    .toSorted((a, b) => byText(a.nextSession?.startsAt ?? '~', b.nextSession?.startsAt ?? '~'));
  const batch = mine ?? batches?.find(({ status }) => status === 'open');
  const { data: places } = useMyAttendance(communityId ?? '', mine?.id ?? '', mine !== undefined);
  const misses = ({ absences }: PlaceAttendance) =>
    absences.some(({ sessionId }) => sessionId === batch?.nextSession?.id);
  // Of several children one who comes: a sister's fever calls off nobody else's class.
  const place = places?.find((each) => !misses(each)) ?? places?.[0];
  if (!communityId || !batch) return null;

  const marks = (place?.sessions ?? [])
    .filter(({ startsAt }) => istMonth(Date.parse(startsAt)) === month)
    .map(({ status }) => status)
    .toReversed();
  const { came: got, counted: held } = attendedOf(marks);
  return {
    batch,
    joined: mine !== undefined,
    placeId: place?.placeId ?? null,
    participantName: place?.participantName ?? null,
    toldNext: place !== undefined && misses(place),
    marks: marks.slice(-MOST_MARKS),
    got,
    held,
    nextSession: batch.nextSession,
  };
}

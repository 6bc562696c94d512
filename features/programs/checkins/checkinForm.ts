import { daysBetween, indiaDate } from '@/contract/agreed/indiaDates';
import type { NewCheckin, ProgramProgress } from '@/contract/programs';
import { platformTime } from '@/core/clock/platformTime';
import { typedNumber } from '@/core/format/typedNumber';
import type { UploadFile } from '@/device/files/UploadFile';

export const PHOTO_SLOTS = ['front', 'side', 'back'] as const;
export type PhotoSlot = (typeof PHOTO_SLOTS)[number];

/** On its way without `id`. */
export interface SlotUpload {
  uri: string;
  id?: string;
  /** What did not arrive. */
  failed?: UploadFile;
}

export interface CheckinText {
  typed: Readonly<Record<string, string>>;
  photos: Readonly<Partial<Record<PhotoSlot, SlotUpload>>>;
  mood?: number;
  note: string;
}

/** The week of the check-in that is due, which is not always that of today. */
export const checkinWeek = ({ startedOn, nextCheckin }: Pick<ProgramProgress, 'startedOn' | 'nextCheckin'>) =>
  nextCheckin ? Math.floor(daysBetween(startedOn, nextCheckin.dueOn) / 7) + 1 : 1;

/** A check-in opens three days before its day, the first one, too. */
export const isEarly = (
  { dueOn, submitted }: NonNullable<ProgramProgress['nextCheckin']>,
  today = indiaDate(platformTime()),
) => !submitted && daysBetween(today, dueOn) > 3;

/** What was typed for a measure that the coach has dropped since would keep the check-in from being sent. */
export const askedFor = (typed: CheckinText['typed'], metrics: readonly string[]) =>
  Object.fromEntries(metrics.map((key) => [key, typed[key] ?? '']));

const given = (typed: CheckinText['typed']) => Object.entries(typed).filter(([, text]) => text.trim() !== '');

/** The fields whose text is no number: they are shown, never left out in silence. */
export const badMetrics = (typed: CheckinText['typed']) =>
  given(typed).flatMap(([key, text]) => (typedNumber(text) === '' ? [key] : []));

export function checkinBody(week: number, { typed, photos, mood, note }: CheckinText): NewCheckin {
  const sent = PHOTO_SLOTS.flatMap((slot) => {
    const id = photos[slot]?.id;
    return id ? [{ slot, id }] : [];
  });
  return {
    week,
    metrics: Object.fromEntries(
      given(typed).flatMap(([key, text]) => {
        const value = typedNumber(text);
        return value === '' ? [] : [[key, value]];
      }),
    ),
    photoUploadIds: sent.map(({ id }) => id),
    photoSlots: sent.map(({ slot }) => slot),
    ...(mood && { mood }),
    ...(note.trim() && { note: note.trim() }),
  };
}

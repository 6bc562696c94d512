import { openSlots } from '../calls/openSlots';
import { offeredCalls } from '../calls/storedCalls';
import { batchRow } from '../batches/batchView';
import { hasEnded } from '../batches/months';
import { batchesOf, hasBeenIn, hasSeat, isOpenFee, isWelcome, placesOf } from '../batches/storedBatches';
import { consultOfferOf, PAISE_PER_CREDIT } from '../consults/storedConsults';
import { courseRow, entryPlan, entryPrice, isOnlyInPlans, shownLessons } from '../courses/courseView';
import { hasCome } from '../frame/indiaDays';
import { isOffered, programRow } from '../programs/programView';
import { programsOf } from '../programs/storedPrograms';
import { publishedCourses } from '../courses/storedCourses';
import { crowdOf, type Listing, ONLINE, pathIn, placeOf, type Reader } from './Listing';

const WEEKDAYS = ['SU', 'MO', 'TU', 'WE', 'TH', 'FR', 'SA'];

export const courses = (reader: Reader) =>
  publishedCourses(reader.community)
    .filter(({ accessEndsAt }) => !hasCome(accessEndsAt))
    .map((stored): Listing => {
      const { id, title, description, price, access, enrolled, lessonCount, durationSeconds, previewCount } =
        courseRow(reader.community, stored, reader.me.id);
      const plan = entryPlan(stored);
      const { pricePaise, interval = null } = entryPrice(stored);
      const throughPlan = plan && {
        group: {
          name: plan.name,
          joinMode: plan.joinMode,
          pricePaise: plan.price?.pricePaise ?? null,
          interval,
        },
        totalPaise: pricePaise,
        free: false,
      };
      const minutes = (seconds: number | null) => (seconds ? Math.ceil(seconds / 60) : null);
      return {
        kind: 'course',
        id,
        title,
        type: 'classes',
        subKind: 'course',
        imageKey: stored.coverAssetId,
        pricePaise,
        price: {
          mrpPaise: price?.mrpPaise ?? null,
          freeToTry: !!price?.pricePaise && previewCount > 0,
          ...(isOnlyInPlans(stored) && { free: false, pricePaise: null }),
        },
        count: crowdOf(enrolled, 'taking'),
        facts: { lessons: lessonCount, totalMinutes: minutes(durationSeconds) },
        cta: 'buy',
        path: pathIn(reader, `courses/${id}`),
        shareSlug: 'course',
        access: access.level === 'none' ? (throughPlan ?? {}) : { covered: true, totalPaise: 0 },
        detail: {
          description,
          lessons: shownLessons(stored).map((lesson) => ({
            title: lesson.title,
            minutes: minutes(lesson.durationSeconds),
          })),
        },
      };
    });

export const batches = (reader: Reader) =>
  batchesOf(reader.community)
    .filter((batch) => !batch.draft && !hasEnded(batch))
    .map((batch): Listing => {
      const mine = placesOf(batch, reader.me.id);
      const owes = mine.some(({ fees }) => fees.some(isOpenFee));
      const isBack = hasBeenIn(batch, reader.me.id);
      const seen = { community: reader.community, batch, mine, canManage: false, isIn: false, isBack };
      const row = batchRow(seen);
      const hasPlace = mine.some(hasSeat);
      const { id, schedule, capacity, seatsLeft, nextSession, location, description, durationMinutes } = row;
      const [hour = 0, minute = 0] = schedule?.time.split(':').map(Number) ?? [];
      return {
        kind: 'batch',
        id,
        title: row.name,
        durationMinutes,
        type: 'classes',
        subKind: 'batch',
        startsAt: nextSession?.startsAt ?? null,
        endsAt: nextSession?.endsAt ?? null,
        where: location ? placeOf(reader, location) : ONLINE,
        pricePaise: row.feePaise,
        price: { unit: row.feeMode === 'monthly' ? 'per_month' : null, freeToTry: row.trial.kind === 'free' },
        seats:
          capacity === null || (hasPlace && !seatsLeft)
            ? null
            : { unit: 'seats', left: seatsLeft ?? 0, capacity },
        facts: {
          schedule: schedule
            ? { days: schedule.days.map((day) => WEEKDAYS.indexOf(day)), hour, minute }
            : null,
        },
        cta: hasPlace ? 'view' : 'register',
        path: pathIn(reader, `batches/${id}`),
        shareSlug: 'batch',
        access: mine.some(isWelcome) && !owes ? { covered: true, totalPaise: 0 } : {},
        detail: { description },
      };
    });

export const programs = (reader: Reader) =>
  programsOf(reader.community)
    .filter((program) => isOffered(reader.community, program, reader.me.id))
    .map((stored): Listing => {
      const { id, title, description, days, pricePaise, locked, coverKey, enrolledCount, previewDay } =
        programRow(reader.community, stored, reader.me.id);
      return {
        kind: 'program',
        id,
        title,
        days,
        type: 'classes',
        subKind: 'program',
        imageKey: coverKey,
        pricePaise: pricePaise ?? 0,
        price: { freeToTry: !!pricePaise && previewDay !== null },
        count: crowdOf(enrolledCount, 'taking'),
        cta: 'buy',
        path: pathIn(reader, `programs/${id}`),
        shareSlug: 'program',
        access: locked || !pricePaise ? {} : { covered: true, totalPaise: 0 },
        detail: { description },
      };
    });

export const calls = (reader: Reader) =>
  offeredCalls(reader.community).flatMap((type): Listing[] => {
    const { id, title, pricePaise, durationMinutes, description, mode } = type;
    const slots = [...openSlots(reader.world, reader.community, type).values()].flat().slice(0, 3);
    if (!slots[0]) return [];
    return [
      {
        kind: 'slot',
        id,
        title,
        pricePaise,
        durationMinutes,
        slots,
        type: 'talk',
        subKind: 'slot',
        startsAt: slots[0],
        facts: { callMode: mode },
        cta: 'book',
        path: pathIn(reader, `events/book?type=${id}`),
        shareSlug: 'session',
        detail: {
          description,
          // Until it starts.
          refund: pricePaise ? { until: null, hours: 0 } : null,
        },
      },
    ];
  });

export function consults(reader: Reader): Listing[] {
  const { enabled, onlineNow, headline, chatRateCredits, freeSeconds } = consultOfferOf(reader.community);
  if (!enabled || !onlineNow) return [];
  return [
    {
      kind: 'consult',
      id: reader.community.id,
      type: 'talk',
      subKind: 'consult_chat',
      title: headline ?? reader.community.name,
      live: true,
      pricePaise: chatRateCredits * PAISE_PER_CREDIT,
      price: { unit: 'per_minute', freeToTry: freeSeconds > 0 },
      cta: 'chat',
      path: pathIn(reader, 'consult'),
      shareSlug: 'consult',
    },
  ];
}

import type { SlotPhoto } from './asset';

export type ProgramKind = 'workout' | 'meal' | 'practice';

/** A person's run of a program. Dates are India's, "2026-03-09". */
export interface ProgramRun {
  /** May lie ahead. */
  startedOn: string;
  /** Counts on when the person is late, so it can pass the program's last day. */
  currentDay: number;
  daysDone: number;
  completedAt: string | null;
  stoppedAt: string | null;
}

export interface ProgramProgress extends ProgramRun {
  /** Days done in a row. */
  streak: number;
  /** Within the program: once that is over, its last one. Null where none is asked for. */
  nextCheckin: { dueOn: string; submitted: boolean } | null;
}

/** An exercise, a meal or a step. */
export interface ProgramItem {
  /** Its place in its day; ticks go by it. */
  idx: number;
  id?: string;
  title: string;
  detail: string | null;
  /** The coach's cue. */
  note: string | null;
  /** A clip that shows it. */
  mediaId: string | null;
  sets?: number;
  reps?: number;
  seconds?: number;
  /** Items of the same part of the day are shown together. */
  part?: string;
  productId?: string;
  productName?: string;
  swaps?: string[];
  /** The alternative that the reader has chosen. */
  swapped?: string;
  done: boolean;
}

export interface ProgramDay {
  day: number;
  title: string | null;
  tip: string | null;
  /** Open before buying. */
  freePreview: boolean;
  /** Also where `items` is empty because the reader may not open the day. */
  itemCount: number;
  /** Written, and not put out yet: members see an empty day. */
  waits: boolean;
  /** Empty because it isn't out yet, not as a day of rest. */
  toCome: boolean;
  items: ProgramItem[];
}

export interface ProgramWeekBlock {
  from: number;
  to: number;
  title: string;
  note: string | null;
}

/** A plan that members follow day by day. */
export interface Program {
  id: string;
  title: string;
  kind: ProgramKind;
  days: number;
  description: string | null;
  /** Sunday is 0 or 7; null without check-ins. */
  checkinWeekday: number | null;
  /** The market product that unlocks it; null when it is free to members. */
  productId: string | null;
  /** Shown before `pricePaise`. */
  sellPricePaise: number | null;
  pricePaise: number | null;
  locked: boolean;
  /** It is offered to the reader. */
  forMe: boolean;
  /** Null for a draft. */
  publishedAt: string | null;
  createdAt: string;
  coverKey: string | null;
  enrolledCount: number;
  previewDay: { minutes: number | null } | null;
  coachDietitian: boolean;
  /** Null until the person has begun. */
  myProgress: ProgramRun | null;
}

/** A program as its own page reads it. */
export interface ProgramDetail extends Program {
  details: string | null;
  /** The condition that the plan is meant for. */
  condition: string | null;
  checkinMetrics: string[];
  weekBlocks: ProgramWeekBlock[];
  /** A short label for each weekday, Monday first; or none at all. */
  weekPattern: string[];
  mondayStart: boolean;
  canManage: boolean;
  /** Its product was taken off the shelf: only those who have it still see it. */
  offSale?: true;
  /** Not sold alone, but in this bundle. */
  bundleId?: string;
  /** Every day from the first, empty ones too. */
  dayList: ProgramDay[];
  rating: { average: number | null; count: number };
  /** The newest. Without a name where its writer keeps it to themselves. */
  quotes: { firstName: string | null; note: string }[];
  /** `showName`: others read the note with the first name. */
  myRating: { stars: number; note: string | null; showName: boolean } | null;
  canRate: boolean;
}

export type CheckinInboxState = 'awaiting' | 'replied';

/** What a member tells the coach once a week. */
export interface ProgramCheckin {
  id: string;
  programId: string;
  programTitle: string;
  /** The first day of the run that it belongs to: whoever starts over begins with week 1 again. */
  startedOn: string;
  week: number;
  /** By keys such as "weight_kg"; one that ends in "_score" goes from 1 to 5, like the mood. */
  metrics: Record<string, number>;
  previousMetrics?: Record<string, number>;
  mood?: number;
  note?: string;
  photos: SlotPhoto[];
  createdAt: string;
  /** Two members may share a name. */
  accountId: string;
  memberName?: string;
  alias: string;
  daysOnPlan?: { done: number; of: number };
  state: CheckinInboxState;
  coachReply?: string;
  /** What the coach changes for single days. */
  adjustments?: { day: number; note: string }[];
}

export interface CheckinInboxPage {
  checkins: ProgramCheckin[];
  counts: { awaiting: number };
}

/** What a coach writes of a program. Left out, a field stays as it is. */
export interface ProgramChange {
  title?: string;
  kind?: ProgramKind;
  /** Days that are cut off are kept, and come back with a larger number. */
  days?: number;
  description?: string | null;
  details?: string | null;
  condition?: string | null;
  coverKey?: string | null;
  checkinWeekday?: number | null;
  checkinMetrics?: string[];
  weekBlocks?: ProgramWeekBlock[];
  weekPattern?: string[];
  mondayStart?: boolean;
  /** Sold on its own at this price; null is free, or sold through `productId`. */
  sellPricePaise?: number | null;
  productId?: string | null;
  publish?: boolean;
  /** Puts out the days that were built since. */
  release?: true;
}

type ItemToSave = Omit<ProgramItem, 'idx' | 'done' | 'detail' | 'note' | 'mediaId'> & {
  detail?: string;
  note?: string;
  mediaId?: string;
};

export interface DayToSave {
  title?: string | null;
  tip?: string | null;
  items: ItemToSave[];
  applyToAll?: boolean;
  freePreview?: boolean;
}

export interface NewCheckin {
  week: number;
  metrics: Record<string, number>;
  photoUploadIds: string[];
  photoSlots: string[];
  mood?: number;
  note?: string;
}

export interface ProgramEndpoints {
  '/v1/communities/{communityId}/programs': {
    get: { answer: { programs: Program[] } };
    post: { body: ProgramChange & { title: string; kind: ProgramKind; days: number }; answer: ProgramDetail };
  };
  '/v1/communities/{communityId}/programs/{programId}': {
    get: { answer: ProgramDetail };
    patch: { body: ProgramChange; answer: ProgramDetail };
  };
  '/v1/communities/{communityId}/programs/{programId}/days/{day}': {
    put: { body: DayToSave; answer: ProgramDay };
  };
  '/v1/communities/{communityId}/programs/{programId}/start': {
    post: { body: { startOn?: string }; answer: ProgramProgress };
  };
  '/v1/communities/{communityId}/programs/{programId}/stop': { post: { answer: ProgramProgress } };
  '/v1/communities/{communityId}/programs/{programId}/restart': { post: { answer: ProgramProgress } };
  '/v1/communities/{communityId}/programs/{programId}/rate': {
    post: { body: { stars: number; note: string | null; showName?: boolean }; answer: ProgramDetail };
  };
  '/v1/communities/{communityId}/programs/{programId}/days/{day}/items/{itemIdx}/swap': {
    put: { body: { swap: string | null }; answer: ProgramDay };
  };
  '/v1/communities/{communityId}/programs/{programId}/checkins': {
    post: { body: NewCheckin; answer: ProgramCheckin };
  };
  '/v1/communities/{communityId}/checkins/{checkinId}/reply': {
    post: { body: { reply: string; adjustments: { day: number; note: string }[] }; answer: ProgramCheckin };
    /** Takes it back: the check-in waits for another one. */
    delete: { answer: { ok: true } };
  };
  /** 404 without a run. */
  '/v1/communities/{communityId}/programs/{programId}/progress': { get: { answer: ProgramProgress } };
  '/v1/communities/{communityId}/programs/{programId}/days/{day}/items/{itemIdx}/done': {
    put: { answer: ProgramProgress };
    delete: { answer: ProgramProgress };
  };
  '/v1/communities/{communityId}/programs/{programId}/checkins/mine': {
    get: { answer: { checkins: ProgramCheckin[] } };
  };
  '/v1/communities/{communityId}/checkins': {
    /** `accountId` leaves one member's; the counts stay those of all. */
    get: {
      query: { state: CheckinInboxState; programId?: string; accountId?: string };
      answer: CheckinInboxPage;
    };
  };
  '/v1/communities/{communityId}/checkins/{checkinId}': { get: { answer: ProgramCheckin } };
  /** For whoever sent them. */
  '/v1/communities/{communityId}/checkins/{checkinId}/photos': { delete: { answer: ProgramCheckin } };
}

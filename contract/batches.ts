import type { FileAnswer } from './call';
import type { Keyed } from './keyed';

export type Weekday = 'MO' | 'TU' | 'WE' | 'TH' | 'FR' | 'SA' | 'SU';

export type ClassDelivery = 'link' | 'phone' | 'live';

/** "paused" for an unpaid fee, "pending" until the creator decides, "waitlisted" until a seat is free. */
export type PlaceStatus = 'active' | 'paused' | 'pending' | 'waitlisted' | 'left';

export type FeeStatus = 'due' | 'paid' | 'failed' | 'waived' | 'refunded' | 'cancelled';

export interface BatchSchedule {
  days: Weekday[];
  /** "19:30", in India. */
  time: string;
}

/** What is handed out with a class. */
export interface ClassFile {
  id: string;
  assetId: string;
  name: string;
  kind: string;
  mimeType: string | null;
  sizeBytes: number | null;
}

/** One class. */
export interface BatchSession {
  id: string;
  startsAt: string;
  endsAt: string;
  /** When it would have begun, had nobody moved it. */
  movedFrom?: string;
  joinOpensAt: string;
  canJoin: boolean;
  /** The reader comes to this one before paying. */
  isTryOut: boolean;
  topic: string | null;
  location: string | null;
  delivery: ClassDelivery;
  /** Only for those who are in. */
  meetingUrl: string | null;
  /** Such as "google_meet". */
  meetingApp: string | null;
  cancelledAt: string | null;
  draft: boolean;
  /** Only for those who are in. */
  files: ClassFile[];
  /** How many there are, for those too who may not open them yet. */
  fileCount: number;
  /** It can be watched again. */
  hasReplay: boolean;
}

/** A member's place; a guardian has one for each child. */
export interface BatchPlace {
  placeId: string;
  status: PlaceStatus;
  paidUp: boolean;
  awaitingFirstPayment: boolean;
  feeDue: { pausesAt: string | null } | null;
  currentFee: { status: FeeStatus } | null;
  participantName: string | null;
  consent: { guardianName: string; consentedAt: string } | null;
  /** Something was sent for it, which goes when the consent is withdrawn. */
  hasWork: boolean;
}

/** What a parent has agreed to for one child. It can be taken back from outside the community, too. */
export interface ChildConsent {
  communityId: string;
  batch: Pick<Batch, 'id' | 'name' | 'groupId' | 'feePaise' | 'trial'>;
  place: BatchPlace;
}

/** What joining costs now. */
export interface JoinTerms {
  oneTime: boolean;
  /** The first payment follows the creator's yes. */
  onApproval: boolean;
  firstAmountPaise: number;
  firstPeriod: string;
  coversRestOfThisMonth: boolean;
  /** How long the first payment may wait before the place lapses. */
  lapseDays: number;
  graceDays: number;
  /** The reader comes back to what is paid for still: nothing is charged now. */
  hasPaid: boolean;
  /** Their children for whom that is so. */
  paidFor: string[];
}

/** A class that meets for some weeks. Dates are India's, "2026-03-09"; months "2026-03". */
export interface Batch {
  id: string;
  productId: string;
  name: string;
  description: string | null;
  details: string | null;
  status: 'draft' | 'open' | 'full';
  schedule?: BatchSchedule;
  durationMinutes: number;
  startsOn: string;
  endsOn: string | null;
  weeks: number | null;
  /** Null for no limit. */
  capacity: number | null;
  seatsTaken: number;
  seatsLeft: number | null;
  /** For a month, or for the whole batch. */
  feePaise: number;
  feeMode: 'monthly' | 'one_time';
  instalments: number | null;
  trial: { kind: 'none' | 'free' } | { kind: 'paid'; pricePaise: number };
  graceDays: number;
  joinMode: 'request' | 'direct';
  forMinors: boolean;
  parentMustStay: boolean;
  delivery: ClassDelivery;
  /** Only for the team and those who are in. */
  meetingUrl: string | null;
  location: string | null;
  level: string;
  languages: string[];
  previousBatchId: string | null;
  /** Its chat. */
  groupId: string | null;
  createdAt: string;
  myPlaceStatus?: PlaceStatus;
  myPlaceCount: number;
  /** One of my places has no classes until a fee is paid: its first one, or one that is late. */
  mustPay?: boolean;
  /** For who runs it: how many ask for a place, and wait for a yes. */
  requests?: number;
  nextSession: BatchSession | null;
}

/** A batch as its own page reads it. */
export interface BatchDetail extends Batch {
  defaultDelivery: ClassDelivery;
  canManage: boolean;
  myPlaces: BatchPlace[];
  whoIn: { alias: string; name: string | null; avatarKey: string | null }[];
  /** In the order in which they are due. */
  projects: { taskId: string; title: string; dueAt: string; about?: string }[];
  upcomingFee: { from: string; feePaise: number } | null;
  /** Before its end, my plan for the community ends, which I have cancelled or paused. */
  closesToMe?: string;
  /** Null for a free batch. */
  joinTerms: JoinTerms | null;
}

export interface BatchFee {
  id: string;
  batchId: string;
  placeId: string;
  /** The month that it is for. */
  period: string;
  /** It pays for a newcomer's first class alone. */
  forFirstClass?: true;
  amountPaise: number;
  /** What has gone back of it. */
  refundedPaise?: number;
  status: FeeStatus;
  dueAt: string;
  paidAt: string | null;
  remindedAt: string | null;
  /** This and `lapsesAt` are the end of a day in India: people read only which day it is. */
  pausesAt: string | null;
  lapsesAt: string | null;
  overdue: boolean;
  /** Nobody can pay in this community at the moment; nothing is lost by it. */
  waits: boolean;
  firstPayment: boolean;
  participantName: string | null;
  alias: string;
  /** When and why it was waived or refunded. */
  resolvedAt: string | null;
  resolvedNote: string | null;
}

export interface FeePayOrder {
  orderId: string;
  razorpayOrderId: string;
  amountPaise: number;
  keyId: string;
  name: string;
}

export interface BatchProblem {
  id: string;
  week: number;
  title: string;
  difficulty: 'easy' | 'medium' | 'hard';
  url?: string;
  /** By the reader. */
  solved: boolean;
}

export type AttendanceMark = 'present' | 'late' | 'absent' | 'excused' | null;

/** The first two mark by themselves; "member" is a note that the member gave ahead. */
export type AttendanceSource = 'link_open' | 'live_join' | 'member' | 'creator';

export interface AttendanceSheet {
  sessions: BatchSession[];
  /** Each of the three lists follows `sessions`. */
  rows: {
    placeId: string;
    participantName: string | null;
    alias: string;
    marks: AttendanceMark[];
    sources: (AttendanceSource | null)[];
    reasons: (string | null)[];
  }[];
}

export interface PlaceAttendance {
  placeId: string;
  participantName: string | null;
  /** The classes that were held, newest first. */
  sessions: { sessionId: string; startsAt: string; status: AttendanceMark }[];
  absences: { sessionId: string; reason: string | null }[];
  streak: number;
}

/** The first two answer somebody who asks, the last takes out who is in. */
export type PlaceDecision = 'approve' | 'decline' | 'remove';

export interface RosterPlace extends BatchPlace {
  /** Of the classes that were held; null before the first. */
  ratePercent: number | null;
  fees: BatchFee[];
  /** Is in, and can be taken out. What was paid here for the time to come goes back first. */
  canTakeOut: boolean;
  /** Once out, they would still have the link to the classes. */
  keepsLink: boolean;
  /** Of a member who shares it, for the creator of a class that is held by phone. */
  phone: string | null;
  /** Of a child: "7-12", or the year of birth. */
  ageBand: string | null;
  /** What who joined is to the child: "grandparent". */
  guardianRelation: string | null;
  displayName: string | null;
  alias: string;
  avatarKey: string | null;
}

/** What the form sends. Left out, a field stays as it is. */
export interface BatchChange {
  name?: string;
  description?: string | null;
  details?: string | null;
  schedule?: BatchSchedule;
  durationMinutes?: number;
  startsOn?: string;
  endsOn?: string | null;
  capacity?: number | null;
  feePaise?: number;
  feeMode?: Batch['feeMode'];
  instalments?: number | null;
  weeks?: number | null;
  level?: string;
  languages?: string[];
  previousBatchId?: string | null;
  trial?: Batch['trial'];
  location?: string | null;
  forMinors?: boolean;
  parentMustStay?: boolean;
  joinMode?: Batch['joinMode'];
  graceDays?: number;
  delivery?: ClassDelivery;
  meetingUrl?: string | null;
  status?: 'open' | 'draft';
}

export interface NewBatch extends BatchChange {
  name: string;
  schedule: BatchSchedule;
  startsOn: string;
  /** It gets a chat of its own. */
  createGroup?: boolean;
  /** Classes of so many weeks are made at once. */
  generateWeeks?: number;
}

export interface JoinBatch {
  sharePhone: boolean;
  participantName?: string;
  participantAgeBand?: string;
  participantBirthYear?: number;
  guardianName?: string;
  guardianRelation?: string;
  guardianConsent?: boolean;
}

export interface NewClass {
  mode: 'one';
  startsAt: string;
  durationMinutes?: number;
  delivery?: ClassDelivery;
  draft?: boolean;
  topic?: string;
  meetingUrl?: string;
}

export interface ClassChange {
  /** Alone it keeps the length. */
  startsAt?: string;
  endsAt?: string;
  topic?: string | null;
  meetingUrl?: string | null;
  /** Null for a class that is held online only, or the batch's own place. */
  location?: string | null;
  draft?: false;
  /** Calls it off, or holds it after all. */
  cancelled?: true;
  notifyMembers?: boolean;
}

export type SessionsWhen = 'upcoming' | 'past' | 'all';

export interface BatchEndpoints {
  '/v1/communities/{communityId}/batches': {
    get: { answer: { batches: Batch[] } };
    post: { body: NewBatch & Keyed; answer: BatchDetail };
  };
  '/v1/communities/{communityId}/batches/{batchId}': {
    get: { answer: BatchDetail };
    patch: { body: BatchChange; answer: BatchDetail };
  };
  /** Asked again it answers the place that is there. */
  '/v1/communities/{communityId}/batches/{batchId}/join': { post: { body: JoinBatch; answer: BatchPlace } };
  /** Corrects the child's name, in its other classes here, too. */
  '/v1/communities/{communityId}/batches/{batchId}/places/{placeId}': {
    patch: { body: { participantName: string }; answer: BatchPlace };
  };
  '/v1/communities/{communityId}/batches/{batchId}/places/{placeId}/leave': { post: { answer: BatchPlace } };
  '/v1/communities/{communityId}/batches/{batchId}/places/{placeId}/consent/withdraw': {
    post: { answer: BatchPlace };
  };
  '/v1/communities/{communityId}/batches/{batchId}/places/{placeId}/decision': {
    post: { body: { decision: PlaceDecision }; answer: BatchPlace };
  };
  '/v1/me/consents/children': { get: { answer: { consents: ChildConsent[] } } };
  /** Without places: everybody who owes. */
  '/v1/communities/{communityId}/batches/{batchId}/fees/remind': {
    post: { body: { placeIds?: string[] } & Keyed; answer: { reminded: number } };
  };
  '/v1/communities/{communityId}/batches/{batchId}/sessions': {
    get: { query: { when?: SessionsWhen; limit?: number }; answer: { sessions: BatchSession[] } };
    post: { body: NewClass; answer: { sessions: BatchSession[] } };
  };
  '/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}': {
    patch: { body: ClassChange; answer: BatchSession };
  };
  '/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/files': {
    post: { body: { assetId: string; name: string }; answer: ClassFile };
  };
  '/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/files/{fileId}': {
    delete: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/attendance': {
    put: { body: { marks: { placeId: string; mark: AttendanceMark }[] }; answer: { ok: true } };
  };
  /** A member says ahead that one of their places stays empty, or that they come after all. */
  '/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/absence': {
    put: { body: { placeId: string; misses: boolean; reason?: string }; answer: { ok: true } };
  };
  /** A class by phone gives neither. */
  '/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/open': {
    post: { answer: { liveSessionId?: string; meetingUrl?: string } };
  };
  '/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/replay': {
    post: { answer: { liveSessionId?: string; url?: string } };
  };
  '/v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/calendar.ics': {
    get: { answer: FileAnswer };
  };
  '/v1/communities/{communityId}/batches/{batchId}/members': { get: { answer: { members: RosterPlace[] } } };
  '/v1/communities/{communityId}/batches/{batchId}/attendance': { get: { answer: AttendanceSheet } };
  '/v1/communities/{communityId}/batches/{batchId}/attendance/mine': {
    get: { answer: { places: PlaceAttendance[] } };
  };
  '/v1/communities/{communityId}/batches/{batchId}/problems': {
    get: { answer: { problems: BatchProblem[] } };
    post: { body: Omit<BatchProblem, 'id' | 'solved'>; answer: BatchProblem };
  };
  '/v1/communities/{communityId}/batches/{batchId}/problems/{problemId}': {
    delete: { answer: { id: string } };
  };
  '/v1/communities/{communityId}/batches/{batchId}/problems/{problemId}/solved': {
    put: { body: { solved: boolean }; answer: BatchProblem };
  };
  '/v1/communities/{communityId}/batch-fees/mine': { get: { answer: { fees: BatchFee[] } } };
  '/v1/communities/{communityId}/batch-fees/{feeId}/waive': {
    post: { body: { reason: string }; answer: BatchFee };
    /** It was the wrong one: the fee is due again, with all the days to pay. */
    delete: { answer: BatchFee };
  };
  '/v1/communities/{communityId}/batch-fees/{feeId}/refund': {
    post: { body: { reason: string }; answer: BatchFee };
  };
  '/v1/communities/{communityId}/batch-fees/{feeId}/pay': { post: { answer: FeePayOrder } };
}

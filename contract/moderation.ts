import type { GroupMessage } from './groupMessage';

interface Named {
  displayName: string | null;
  alias: string;
}

export interface EvidenceHit {
  kind: string;
  /** Offsets into the text, the end not included. */
  start: number;
  end: number;
  match: string | null;
}

/** One decision about a post or a member. */
export interface ModerationDecision {
  id: string;
  action: string;
  subjectKind: string;
  subjectId: string;
  reason: string | null;
  /** "model": the automatic check decided. */
  decidedBy: string;
  ai: { down?: boolean; reason?: string | null; confidence?: number | null } | null;
  evidence: { hits?: EvidenceHit[] } | null;
  /** Null for who may not act on the writer: then the app offers no mute, warning or ban. */
  membershipId: string | null;
  strikeNumber: number | null;
  createdAt: string;
  /** When a mute ends. */
  until?: string;
  overturned: boolean;
  appeal: ModerationAppeal | null;
}

export interface ModerationAppeal {
  id: string;
  decisionId: string;
  decision: Pick<ModerationDecision, 'action' | 'reason' | 'decidedBy' | 'ai' | 'subjectId' | 'subjectKind'>;
  status: string;
  text: string;
  createdAt: string;
  decidedAt: string | null;
  decisionNote: string | null;
  escalateAt: string;
  member?: Named | null;
  post?: {
    groupId: string;
    createdAt: string;
    body: string | null;
    attachments?: GroupMessage['attachments'];
  } | null;
}

export interface HeldItem {
  /** It names the writer's membership to those alone who may warn, mute or ban them. */
  decision: ModerationDecision;
  message:
    | ({
        id: string;
        groupId: string;
        title: string | null;
        body: string | null;
        createdAt: string;
      } & Pick<GroupMessage, 'attachments'>)
    | null;
  member: Named | null;
}

/** One automatic rule of a community. */
export interface ModerationRule {
  /** Begins with "draft-" while only the device has the rule. */
  id: string;
  /** Null for the whole community. */
  groupId: string | null;
  kind: string;
  /** What happens to a post that it catches. */
  action: string;
  enabled: boolean;
  config: { phrases?: string[]; allowDomains?: string[]; threshold?: number };
}

export type RuleToSave = Pick<ModerationRule, 'kind' | 'action' | 'enabled'> &
  Partial<Pick<ModerationRule, 'groupId' | 'config'>>;

export interface ModerationRuleSet {
  /** The community has no rules of its own yet. */
  usingDefaults: boolean;
  rules: ModerationRule[];
}

export type ReviewOutcome = 'approve' | 'remove';

export interface Review {
  outcome: ReviewOutcome;
  /** Done to the writer as well. */
  then?: 'mute' | 'warn' | 'ban';
  /** For the writer, and for the log. */
  note?: string;
  /** The automatic check was wrong to hold the post. */
  notAProblem?: true;
  /** The earlier decision that this one corrects: a removed post goes up after all. */
  instead?: 'remove';
}

/** How the checks of one community do. */
export interface ModerationSummary {
  /** Posts are read by the automatic check, too, not only held against the rules. */
  aiCheck: boolean;
  week: { checked: number; held: number; appeals: number };
  /** When the last held post was decided and none was left. */
  clearedAt: string | null;
}

export type ReportOutcome = 'kept' | 'removed' | 'warned';

/** What moderation decided about the signed-in person in one community. */
export interface ModerationRecord {
  decisions: ModerationDecision[];
  standing: {
    statusReason: string | null;
    strikes: number;
    strikeDays: number;
    /** The person cannot post before this time. */
    mutedUntil?: string | null;
  };
}

export interface ContentReport {
  id: string;
  targetKind: string;
  targetId: string;
  category: string;
  /** Of an impersonation: whom the community pretends to be. */
  realCreatorHandle?: string;
  createdAt: string;
  /** The team, or the platform, has decided. */
  handled?: true;
}

/** What the writer has done with a post since it was reported. */
export type SinceReported = { kind: 'deleted' } | { kind: 'changed'; to: string | null };

/** All open reports about one thing. */
export interface ReportGroup {
  /** "message" for a post or a comment; all else is decided by the platform. */
  targetKind: string;
  targetId: string;
  reports: number;
  categories: { category: string; count: number }[];
  /** As it was reported. */
  message:
    | ({
        id: string;
        groupId: string;
        groupName: string;
        title: string | null;
        body: string | null;
        createdAt: string;
        isReply: boolean;
        since: SinceReported | null;
      } & Pick<GroupMessage, 'attachments'>)
    | null;
  /** Who wrote it, and whether the reader may warn, mute or ban them; whoever has left can only be banned. */
  member: (Named & { membershipId: string; mayRestrict: boolean; hasLeft: boolean }) | null;
}

export type NewReport = Omit<ContentReport, 'id' | 'createdAt' | 'handled'>;

export interface ModerationEndpoints {
  '/v1/communities/{communityId}/moderation/queue': { get: { answer: HeldItem[] } };
  '/v1/communities/{communityId}/moderation/appeals': {
    get: { query: { status?: string }; answer: ModerationAppeal[] };
  };
  '/v1/communities/{communityId}/moderation/me': { get: { answer: ModerationRecord } };
  '/v1/communities/{communityId}/moderation/decisions/{decisionId}/appeal': {
    post: { body: { text: string }; answer: ModerationAppeal };
  };
  '/v1/communities/{communityId}/moderation/appeals/{appealId}/decide': {
    post: { body: { outcome: 'uphold' | 'reverse' }; answer: ModerationAppeal };
  };
  '/v1/communities/{communityId}/moderation/decisions/{decisionId}/review': {
    post: { body: Review; answer: ModerationDecision };
  };
  '/v1/communities/{communityId}/moderation/reports/handled': {
    post: { body: { targetKind: string; targetId: string; action: ReportOutcome }; answer: { ok: true } };
  };
  '/v1/communities/{communityId}/moderation/summary': { get: { answer: ModerationSummary } };
  /** The n-th entry of a kind and group replaces the n-th such rule; rules without an entry stay. */
  '/v1/communities/{communityId}/moderation/rules': {
    get: { answer: ModerationRuleSet };
    put: { body: { rules: RuleToSave[] }; answer: ModerationRuleSet };
  };
  '/v1/communities/{communityId}/moderation/phrases': {
    post: { body: { phrase: string; action: string; groupId: string | null }; answer: { id: string } };
  };
  '/v1/reports': {
    post: { body: NewReport; answer: { reportId: string } };
  };
  '/v1/me/reports': { get: { answer: { reports: ContentReport[] } } };
  '/v1/me/reports/{reportId}/withdraw': { post: { answer: { ok: true } } };
  '/v1/communities/{communityId}/reports': { get: { answer: ReportGroup[] } };
}

/** One thing that somebody of the team, or the platform itself, has done. */
export interface AuditRow {
  id: string;
  createdAt: string;
  actorName: string | null;
  actorKind: string;
  /** A noun, a dot and a verb: "order.refunded". */
  action: string;
  targetKind: string | null;
  targetId: string | null;
  /** A name that people know the target by. */
  subject: string | null;
  reason: string | null;
  metadata: Record<string, unknown>;
}

export interface AuditPage {
  rows: AuditRow[];
  nextBefore: string | null;
}

export interface AuditEndpoints {
  '/v1/communities/{communityId}/audit': {
    get: { query: { limit?: number; actorId?: string; before?: string }; answer: AuditPage };
  };
}

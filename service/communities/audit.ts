import type { AuditRow } from '@/contract/audit';
import type { AnswerOf } from '../frame/AnswerOf';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { grantOf, mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { demoAudit } from './demoAudit';

export interface StoredAudit extends AuditRow {
  actorId: string | null;
  /** Whom it is about. */
  aboutId?: string | null;
}

/** What has been done in a community, oldest first. */
export const auditOf = keptFor((community: StoredCommunity) => structuredClone(demoAudit(community)));

interface Audited {
  /** Null for the platform itself. */
  by: Person | null;
  /** One of the nouns that the log can be narrowed to, a dot, a verb: "order.refunded". */
  action: `${string}.${string}`;
  target?: { kind: string; id: string };
  subject?: string | null;
  /** The person whom it is about, in place of a subject. */
  aboutId?: string | null;
  reason?: string | null;
  metadata?: Record<string, unknown>;
}

/** Every write of the team leaves its line here. */
export function audit(
  community: StoredCommunity,
  { by, action, target, subject = null, aboutId, reason = null, metadata = {} }: Audited,
) {
  const isCreator = by?.id === community.creatorId;
  auditOf(community).push({
    id: nextId(),
    createdAt: new Date().toISOString(),
    actorId: by?.id ?? null,
    actorName: by?.displayName ?? null,
    actorKind: by ? (isCreator ? 'creator' : (grantOf(community, by.id)?.role ?? 'member')) : 'system',
    action,
    targetKind: target?.kind ?? null,
    targetId: target?.id ?? null,
    subject,
    aboutId,
    reason,
    metadata,
  });
}

/** People are named as they are called now: nobody's name outlives their account. */
function rowView(world: World, { actorId, aboutId, ...row }: StoredAudit): AnswerOf<StoredAudit, AuditRow> {
  const nameOf = (id?: string | null) => world.people.find((person) => person.id === id)?.displayName;
  return { ...row, actorName: nameOf(actorId) ?? row.actorName, subject: nameOf(aboutId) ?? row.subject };
}

on('GET /v1/communities/{communityId}/audit', ({ world, me, path, query }) => {
  const rows = auditOf(mayManage(world, me, path.communityId, 'settings.manage'))
    .filter(({ actorId }) => !query.actorId || actorId === query.actorId)
    .toReversed();
  const from = query.before ? rows.findIndex(({ id }) => id === query.before) + 1 : 0;
  const page = rows.slice(from, from + (Number(query.limit) || 50));
  const isLast = from + page.length >= rows.length;
  return {
    rows: page.map((row) => rowView(world, row)),
    nextBefore: isLast ? null : (page.at(-1)?.id ?? null),
  };
});

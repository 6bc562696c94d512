import type { ContentReport } from '@/contract/moderation';
import { checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayManage } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

const reportsOf = keptFor((_world: World): { list: (ContentReport & { by: string })[] } => ({ list: [] }));

const shown = ({ by: _by, ...report }: ContentReport & { by: string }): ContentReport => report;

/** A report of the community itself is for the platform alone. */
const isAbout = ({ groups, members }: StoredCommunity, { targetId }: ContentReport) =>
  members.some((member) => member.id === targetId) ||
  groups.some(({ messages }) => messages.some((message) => message.id === targetId));

on('POST /v1/reports', ({ world, me, body }) => {
  const report = {
    id: nextId(),
    targetKind: checkText(body, 'targetKind'),
    targetId: checkText(body, 'targetId'),
    category: checkText(body, 'category'),
    ...(body.realCreatorHandle !== undefined && { realCreatorHandle: checkText(body, 'realCreatorHandle') }),
    createdAt: new Date().toISOString(),
    by: me.id,
  };
  reportsOf(world).list.push(report);
  return { reportId: report.id };
});

on('GET /v1/me/reports', ({ world, me }) => ({
  reports: reportsOf(world)
    .list.filter(({ by }) => by === me.id)
    .map(shown),
}));

on('POST /v1/me/reports/{reportId}/withdraw', ({ world, me, path }) => {
  const reports = reportsOf(world);
  const mine = reports.list.find(({ id, by }) => id === path.reportId && by === me.id);
  if (!mine) refuse(404, 'report.not_found', 'This report does not exist');
  reports.list = reports.list.filter((report) => report !== mine);
  return { ok: true };
});

on('GET /v1/communities/{communityId}/reports', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  return reportsOf(world)
    .list.filter((report) => isAbout(community, report))
    .map(shown);
});

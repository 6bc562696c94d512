import type { ContentReport, ReportGroup } from '@/contract/moderation';
import { checkText } from '../frame/checkField';
import { demoId, nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { covers, isStaff, mayManage, personBy } from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

type StoredReport = ContentReport & { by: string };

/** What members of the maths community have reported before anybody signs in. */
function demoReports({ communities }: World): StoredReport[] {
  const chalk = communities.find(({ handle }) => handle === 'chalk');
  const post = chalk?.groups
    .filter(({ type }) => type === 'public')
    .flatMap(({ messages }) => messages)
    .findLast(({ authorId, body }) => body && !isStaff(chalk, authorId));
  const told = [
    { kind: 'message', about: post?.id, category: 'spam', by: 'neha', at: '5h' },
    { kind: 'message', about: post?.id, category: 'hurtful', by: 'dev', at: '2h' },
    { kind: 'community', about: chalk?.id, category: 'scam', by: 'imran', at: '3d 19:20' },
  ] as const;
  return told.flatMap(({ kind, about, category, by, at }) =>
    about
      ? {
          id: demoId(`report ${by}`),
          targetKind: kind,
          targetId: about,
          category,
          createdAt: moment(at),
          by: personId(by),
        }
      : [],
  );
}

const reportsOf = keptFor((world: World) => ({ list: demoReports(world) }));

const shown = ({ by: _by, ...report }: StoredReport): ContentReport => report;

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

/** A post that has gone meanwhile needs no decision any more; nor does one in a group that is not this person's. */
function messageOf(world: World, community: StoredCommunity, me: Person, id: string) {
  for (const group of community.groups) {
    const message = group.messages.find((each) => each.id === id);
    if (!message || !covers(community, me.id, group.id)) continue;
    const { body, createdAt, parentId, authorId } = message;
    const member = community.members.find(({ personId: who }) => who === authorId);
    return {
      message: { id, groupId: group.id, groupName: group.name, body, createdAt, isReply: parentId !== null },
      member: member && {
        displayName: personBy(world, authorId).displayName,
        alias: member.alias,
        membershipId: member.id,
      },
    };
  }
  return undefined;
}

const isOurs = ({ id, members }: StoredCommunity, targetId: string) =>
  id === targetId || members.some((member) => member.id === targetId || member.personId === targetId);

/** What was reported most comes first. Nobody learns who reported it. */
on('GET /v1/communities/{communityId}/reports', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  const about = Map.groupBy(reportsOf(world).list, ({ targetKind, targetId }) => `${targetKind} ${targetId}`);
  return [...about.values()]
    .flatMap((reports): ReportGroup[] => {
      const { targetKind, targetId } = reports[0]!;
      const post = messageOf(world, community, me, targetId);
      if (!post && !isOurs(community, targetId)) return [];
      const categories = Map.groupBy(reports, ({ category }) => category);
      return [
        {
          targetKind,
          targetId,
          reports: reports.length,
          categories: [...categories].map(([category, { length }]) => ({ category, count: length })),
          message: post?.message ?? null,
          member: post?.member ?? null,
        },
      ];
    })
    .toSorted((a, b) => b.reports - a.reports);
});

import type { ContentReport, ReportGroup } from '@/contract/moderation';
import { demoId, nextId } from '../frame/ids';
import { takenDownOf } from '../chat/takenDown';
import { checkOneOf, checkText } from '../frame/checkField';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { coursesOf } from '../learning/storedCourses';
import { productsOf } from '../market/storedProducts';
import { reelsOf } from '../video/storedReels';
import { covers, isStaff, mayManage, membershipOf, personBy } from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';
import { audit } from '../communities/audit';
import { mayRestrict } from '../communities/members';
import { headingOf } from './moderation';
import { tellModerators } from './tellModerators';

type StoredReport = ContentReport & {
  by: string;
  /** The team, or the platform, has decided. */
  handled?: true;
};

/** A sale, a rude comment and a profile of the running club. */
function riversideReports({ communities }: World): StoredReport[] {
  const messages = communities
    .find(({ handle }) => handle === 'riverside')
    ?.groups.flatMap((group) => group.messages);
  const about = (words: string) => messages?.find(({ body }) => body?.startsWith(words))?.id;
  const told = [
    { kind: 'message', targetId: about('Selling my old watch'), category: 'spam', by: 'lakshmi', at: '6h' },
    { kind: 'message', targetId: about('Selling my old watch'), category: 'spam', by: 'rohit', at: '5h' },
    { kind: 'message', targetId: about('Selling my old watch'), category: 'other', by: 'neha', at: '4h' },
    {
      kind: 'message',
      targetId: about('The shoes look faster'),
      category: 'harassment',
      by: 'neha',
      at: '3h',
    },
    {
      kind: 'account',
      targetId: demoId('membership riverside 7'),
      category: 'impersonation',
      by: 'harpreet',
      at: '2d 11:00',
    },
  ] as const;
  return told.flatMap(({ kind, targetId, category, by, at }) =>
    targetId
      ? {
          id: demoId(`report riverside ${by} ${category}`),
          targetKind: kind,
          targetId,
          category,
          createdAt: moment(at),
          by: personId(by),
        }
      : [],
  );
}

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

const reportsOf = keptFor((world: World) => ({ list: [...demoReports(world), ...riversideReports(world)] }));

const shown = ({ by: _by, handled: _handled, ...report }: StoredReport): ContentReport => report;

on('POST /v1/reports', ({ world, me, body }) => {
  const report = {
    targetKind: checkText(body, 'targetKind'),
    targetId: checkText(body, 'targetId'),
    category: checkText(body, 'category'),
    ...(body.realCreatorHandle !== undefined && { realCreatorHandle: checkText(body, 'realCreatorHandle') }),
    createdAt: new Date().toISOString(),
    by: me.id,
  };
  // Sent again after a lost answer, it is still one report.
  const earlier = openReports(world).find(
    ({ by, targetId, category }) =>
      by === me.id && targetId === report.targetId && category === report.category,
  );
  if (earlier) return { reportId: Object.assign(earlier, report).id };
  const { id: reportId } = keep(reportsOf(world).list, { id: nextId(), ...report });
  for (const community of world.communities) {
    const group = community.groups.find(({ messages }) => messages.some(({ id }) => id === report.targetId));
    const post = group?.messages.find(({ id }) => id === report.targetId);
    if (group && post)
      tellModerators(world, community, {
        type: 'moderation.report',
        about: group.name,
        body: 'A post was reported',
        lane: 'reports',
        groupId: group.id,
        to: (who) => mayJudge(community, who, post),
      });
  }
  return { reportId };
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

/** Nobody of the team decides whether their own post stays; a creator may be the only one who can. */
const mayJudge = (community: StoredCommunity, who: string, { authorId, groupId }: StoredMessage) =>
  covers(community, who, groupId) && (authorId !== who || community.creatorId === who);

/** A post that has gone meanwhile needs no decision any more; nor does one in a group that is not this person's. */
function messageOf(world: World, community: StoredCommunity, me: Person, id: string) {
  for (const group of community.groups) {
    const message = group.messages.find((each) => each.id === id);
    if (!message || !mayJudge(community, me.id, message)) continue;
    const { body, attachments, createdAt, parentId, authorId } = message;
    const member = community.members.find(({ personId: who }) => who === authorId);
    return {
      message: {
        id,
        groupId: group.id,
        groupName: group.name,
        title: headingOf(message),
        body,
        attachments,
        createdAt,
        isReply: parentId !== null,
      },
      member: member && {
        displayName: personBy(world, authorId).displayName,
        alias: member.alias,
        membershipId: member.id,
        mayRestrict: mayRestrict(community, me, member),
        hasLeft: !membershipOf(community, authorId),
      },
    };
  }
  return undefined;
}

const holds =
  (messageId: string) =>
  ({ messages }: ReturnType<typeof takenDownOf>[number]) =>
    messages.some(({ id }) => id === messageId);

const openReports = (world: World) => reportsOf(world).list.filter(({ handled }) => !handled);

/** What belongs to the community and is no post: the team sees it, the platform decides. */
const isOurs = (community: StoredCommunity, me: Person, targetId: string) =>
  community.id === targetId ||
  community.members.some(
    (member) => (member.id === targetId || member.personId === targetId) && member.personId !== me.id,
  ) ||
  [reelsOf, coursesOf, productsOf].some((of) => of(community).some(({ id }) => id === targetId));

/** What was reported most comes first. Nobody learns who reported it. */
on('GET /v1/communities/{communityId}/reports', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  const about = Map.groupBy(openReports(world), ({ targetKind, targetId }) => `${targetKind} ${targetId}`);
  return [...about.values()]
    .flatMap((reports): ReportGroup[] => {
      const { targetKind, targetId } = reports[0]!;
      const post = messageOf(world, community, me, targetId);
      if (!post && !isOurs(community, me, targetId)) return [];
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

/** Says so as well when somebody else was faster. */
on('POST /v1/communities/{communityId}/moderation/reports/handled', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  const action = checkOneOf(body, 'action', ['kept', 'removed', 'warned']);
  const targetId = checkText(body, 'targetId');
  const about = openReports(world).filter((report) => report.targetId === targetId);
  const isHere = messageOf(world, community, me, targetId) ?? takenDownOf(community).some(holds(targetId));
  if (!isHere) refuse(404, 'report.not_found', 'This report does not exist');
  for (const report of about) report.handled = true;
  if (about.length)
    audit(community, { by: me, action: `report.${action}`, target: { kind: 'message', id: targetId } });
  return { ok: true };
});

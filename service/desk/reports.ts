/*
 * Takes in reports, shows them to the people who sent them and to the community's team, and closes
 * them. A report stores the post as it was at that moment, so the desk can judge the first
 * reported words even after an edit or a deletion. The alert, the list, the photos and the closing
 * share one check of who may judge a post, so they agree on who sees it. The reports live in one
 * list per world; closing marks them as handled and drops the copy, while withdrawing takes them
 * out. A warning has to be sent before its report is closed as 'warned', because closing attaches
 * the post to it.
 */
import type { ContentReport, ReportGroup, SinceReported } from '@/contract/moderation';
import type { AnswerOf } from '../frame/AnswerOf';
import { nextId } from '../frame/ids';
import { takenDownOf } from '../chat/takenDown';
import { checkOneOf, checkText } from '../frame/checkField';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { coursesOf } from '../courses/storedCourses';
import { productsOf } from '../market/storedProducts';
import { opensFiles } from '../uploads/storedAssets';
import { reelsOf } from '../video/storedReels';
import { covers, may, mayManage, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import type { World } from '../world/World';
import { audit } from '../communities/audit';
import { mayRestrict } from '../communities/members';
import { decisionsOf, headingOf, keepPost } from './decisions';
import { mayJudgeSelf } from './moderation';
import {
  openReports,
  postNow,
  postToReport,
  reportedPost,
  reportsOf,
  type StoredReport,
  wordsOf,
} from './storedReports';
import { tellModerators } from './tellModerators';

/**
 * Leaves out who reported and the stored copy of the post; the rest goes to the client as it is,
 * so a new private field of StoredReport has to be taken out here too.
 */
const shown = ({ by: _by, post: _post, ...report }: StoredReport): AnswerOf<StoredReport, ContentReport> =>
  report;

on('POST /v1/reports', ({ world, me, body }) => {
  const report = {
    targetKind: checkText(body, 'targetKind'),
    targetId: checkText(body, 'targetId'),
    category: checkText(body, 'category'),
    ...(body.realCreatorHandle !== undefined && { realCreatorHandle: checkText(body, 'realCreatorHandle') }),
    createdAt: new Date().toISOString(),
    by: me.id,
  };
  const { targetId, category } = report;
  // Sent again after a lost answer, it is still one report, of what they saw at first.
  const earlier = openReports(world).find(
    (each) => each.by === me.id && each.targetId === targetId && each.category === category,
  );
  // A repeat renews the time and the creator's handle but keeps the id and the stored post, and
  // returns before anyone is alerted again.
  if (earlier) return { reportId: Object.assign(earlier, report).id };
  // Has to be worked out before the new report is stored, or that report would be found here and
  // nothing would ever count as anew.
  const isAnew = !openReports(world).some((each) => each.targetId === targetId);
  const post = postToReport(world, targetId);
  const kept = keep(reportsOf(world).list, { id: nextId(), ...report, post });
  for (const community of world.communities) {
    // The post's group leads to its community. A report about something other than a post matches
    // no group, so it is stored but rings for nobody.
    const group = community.groups.find(({ id }) => id === post?.groupId);
    // What the team has removed waits for nobody.
    if (!group || !post || takenDownOf(community).some(holds(targetId))) continue;
    // What was decided before says nothing of what it has become.
    if (isAnew)
      for (const decision of decisionsOf(community))
        if (decision.warnedFor === targetId) delete decision.warnedFor;
    tellModerators(world, community, {
      type: 'moderation.report',
      about: group.name,
      body: category === 'child_safety' ? 'A child or a life may be in danger' : 'A post was reported',
      lane: 'reports',
      groupId: group.id,
      // Leaves out the reporter, and whoever may not judge the post, such as a moderator who wrote
      // it.
      to: (who) => who !== me.id && mayJudge(world, community, who, post),
      // A function, so that it can be asked again later: the alert has a purpose only while this
      // report is open and the team has not removed the post.
      waits: () => openReports(world).includes(kept) && !takenDownOf(community).some(holds(targetId)),
    });
  }
  return { reportId: kept.id };
});

// Reads the whole list, not only the open reports, so people also find those that were already
// handled.
on('GET /v1/me/reports', ({ world, me }) => ({
  reports: reportsOf(world)
    .list.filter(({ by }) => by === me.id)
    .map(shown),
}));

on('POST /v1/me/reports/{reportId}/withdraw', ({ world, me, path }) => {
  const reports = reportsOf(world);
  // Somebody else's report gets the same answer as an unknown id, which gives away nothing about
  // it.
  const mine = reports.list.find(({ id, by }) => id === path.reportId && by === me.id);
  if (!mine) return refuse(404, 'report.not_found', 'This report does not exist');
  // There is no return here: the removal below is held back only because refuse throws.
  if (mine.category === 'child_safety') refuse(409, 'report.stays', 'This report cannot be taken back');
  reports.list = reports.list.filter((report) => report !== mine);
  return { ok: true };
});

/** Nobody closes the report that their own words put a child at risk: the platform decides. */
function mayJudge(
  world: World,
  community: StoredCommunity,
  who: string,
  { id, authorId, groupId }: StoredMessage,
) {
  // A function, so the open reports are searched only when somebody asks about their own post.
  const isRisk = () =>
    openReports(world).some(({ targetId, category }) => targetId === id && category === 'child_safety');
  // Covering the group is required in either case. For somebody else's post that is enough; for
  // one's own, judging oneself must be allowed and no open report may say child_safety.
  return (
    covers(community, who, groupId) &&
    (authorId !== who || (mayJudgeSelf(community, who, groupId) && !isRisk()))
  );
}

/**
 * Takes the id first, so the result can be passed straight to some(). One takedown can hold
 * several messages, hence the inner search.
 */
const holds =
  (messageId: string) =>
  ({ messages }: ReturnType<typeof takenDownOf>[number]) =>
    messages.some(({ id }) => id === messageId);

/** As it was reported. What the team removed needs no decision any more; nor does a post that is not this person's. */
function messageOf(world: World, community: StoredCommunity, me: Person, id: string) {
  // Undefined once the post has left the chat. The reported copy is still preferred below, and the
  // live post only fills in where there is no copy.
  const now = postNow(world, id);
  const post = reportedPost(world, id) ?? now;
  // A live post is placed by the group it is in now, a deleted one by its copy. If that group
  // belongs to another community, none is found and the post stays hidden here.
  const group = community.groups.find((each) => each.id === (now ?? post)?.groupId);
  if (!post || !group || !mayJudge(world, community, me.id, { ...post, groupId: group.id })) return undefined;
  // Tells two kinds of missing post apart: what the team took down is settled, while what its
  // writer deleted still needs a decision.
  if (!now && takenDownOf(community).some(holds(id))) return undefined;
  const { body, attachments, createdAt, parentId, authorId } = post;
  // May find nobody, in which case the post is shown without a member to act on. Somebody who left
  // can still have an entry, which hasLeft marks.
  const member = community.members.find(({ personId: who }) => who === authorId);
  return {
    message: {
      id,
      groupId: group.id,
      groupName: group.name,
      title: headingOf(post),
      body,
      attachments,
      createdAt,
      isReply: parentId !== null,
      since: sinceReported(post, now),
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

function sinceReported(post: StoredMessage, now: StoredMessage | undefined): SinceReported | null {
  if (!now) return { kind: 'deleted' };
  // The comparison uses wordsOf and not the body alone, so a post without a body can count as
  // changed too; its heading is then shown as what it became.
  return wordsOf(post) === wordsOf(now) ? null : { kind: 'changed', to: now.body ?? headingOf(now) };
}

/** A deleted post closes its photos; whoever decides about it still opens them. */
opensFiles.push((world, who, { id }) =>
  openReports(world).some(
    ({ post }) =>
      post?.attachments.some(({ assetId }) => assetId === id) &&
      world.communities.some(
        (community) =>
          community.groups.some((group) => group.id === post.groupId) &&
          may(community, who, 'moderation.review') &&
          mayJudge(world, community, who, post),
      ),
  ),
);

/** What belongs to the community and is no post: the team sees it, the platform decides. */
const isOurs = (community: StoredCommunity, me: Person, targetId: string) =>
  community.id === targetId ||
  community.members.some(
    (member) => (member.id === targetId || member.personId === targetId) && member.personId !== me.id,
  ) ||
  [reelsOf, coursesOf, productsOf].some((of) => of(community).some(({ id }) => id === targetId));

/**
 * One report of this category marks the whole target. The list sorts by this before it looks at
 * the counts, so a risk with two reports stands above an insult with five.
 */
const isUrgent = ({ categories }: ReportGroup) =>
  categories.some(({ category }) => category === 'child_safety');

/** A child or a life at risk comes first, then what was reported most. Nobody learns who reported it. */
on('GET /v1/communities/{communityId}/reports', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  // Grouped by kind and id together, so two targets of different kinds stay apart even if their
  // ids were equal.
  const about = Map.groupBy(openReports(world), ({ targetKind, targetId }) => `${targetKind} ${targetId}`);
  return [...about.values()]
    .flatMap((reports): ReportGroup[] => {
      // groupBy makes no empty groups, so there is a first report, and its kind and id hold for
      // the rest.
      const { targetKind, targetId } = reports[0]!;
      const post = messageOf(world, community, me, targetId);
      // Drops targets of other communities and posts that this person may not judge. What is no
      // post stays, with message and member null.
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
    .toSorted((a, b) => Number(isUrgent(b)) - Number(isUrgent(a)) || b.reports - a.reports);
});

/** Says so as well when somebody else was faster, or an answer was lost. */
on('POST /v1/communities/{communityId}/moderation/reports/handled', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'moderation.review');
  const action = checkOneOf(body, 'action', ['kept', 'removed', 'warned']);
  const targetId = checkText(body, 'targetId');
  const about = openReports(world).filter((report) => report.targetId === targetId);
  // messageOf hides what the team has taken down, so the takedowns are asked as well. Otherwise
  // closing as 'removed', right after the removal, would be refused.
  const isHere = messageOf(world, community, me, targetId) ?? takenDownOf(community).some(holds(targetId));
  if (!isHere) {
    // With nothing open but an older report on file, somebody has already dealt with it, so the
    // repeat succeeds. If a report is still open, this person may not decide about it and gets the
    // 404.
    const wasHandled = !about.length && reportsOf(world).list.some((report) => report.targetId === targetId);
    return wasHandled ? { ok: true } : refuse(404, 'report.not_found', 'This report does not exist');
  }
  // Nothing was closed by this call, so it writes no second audit entry.
  if (!about.length) return { ok: true };
  // Has to be read before the loop below deletes the copies; for a deleted post they may be the
  // only source of its words.
  const post = reportedPost(world, targetId) ?? postNow(world, targetId);
  if (action === 'warned' && post) keepWithWarning(community, post);
  for (const report of about) {
    // Closes the reports of everybody about this target at once, whatever their category. The
    // entries stay, so a repeated call and the reporters' own lists still find them.
    report.handled = true;
    delete report.post;
  }
  audit(community, { by: me, action: `report.${action}`, target: { kind: 'message', id: targetId } });
  return { ok: true };
});

/** The warning went out just before, and says nothing of what it was for. */
function keepWithWarning(community: StoredCommunity, post: StoredMessage) {
  // Takes the last warning to the author that is newer than the post, as an older one cannot be
  // about it. The times compare as strings, which works for ISO dates in one format.
  const warning = decisionsOf(community).findLast(
    ({ action, personId, createdAt }) =>
      action === 'warn' && personId === post.authorId && createdAt > post.createdAt,
  );
  // A warning that already holds a post keeps it, so closing a second report does not replace what
  // the first was for.
  if (warning && !warning.post) keepPost(warning, post);
}

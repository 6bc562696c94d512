import type { Right } from '@/core/communities/mayIn';

import { beginningWith, exactly, toolPathOf } from './pathForms';

/** A page opens to whoever has one of the rights; without any named it opens to everybody. */
type Rows = readonly (readonly [RegExp, readonly Right[]])[];

const under = (forms: string, ...rights: Right[]) => [beginningWith(forms), rights] as const;
const at = (forms: string, ...rights: Right[]) => [exactly(forms), rights] as const;

/** Everything that asks its buyers something has a right of its own. */
const askers = [
  'members.manage',
  'products.manage',
  'consult.manage',
  'programs.manage',
  'courses.manage',
] as const;

/**
 * The tools of a community's team, and what its creator has to let a person do for each. The platform asks for the
 * same rights. The first row that fits decides.
 */
const tools: Rows = [
  at('/growth/giveaways/new', 'posts.manage'),
  at('/growth/challenges/new', 'creator'),
  at('/growth/photos /growth/compose/photo /growth/giveaways/[x] /growth/challenges/[x] /intake/answer'),
  under(
    `/earnings /reports /team /growth/summary /growth/social/rule /growth/challenges/[x]/edit`,
    'creator',
  ),
  under('/growth/giveaways /growth/social /growth/calendar /alerts/new', 'posts.manage'),
  under('/growth/audit /growth/covers /growth/protection /growth/visibility', 'settings.manage'),
  under('/settings /integrations /plan-mapping /groups/new /automations/alerts', 'settings.manage'),
  under('/members /import /growth/trace', 'members.manage'),
  under('/links/', 'members.manage'),
  under('/links', 'members.manage', 'settings.manage'),
  under('/moderation-queue', 'moderation.review', 'members.manage', 'moderation.rules', 'orders.manage'),
  under('/support', 'orders.manage', 'members.manage'),
  under('/inbox /automations/', 'inbox.manage'),
  under('/plans /renewals /orders /market/manage/orders', 'orders.manage'),
  at('/market/manage', 'products.manage', 'orders.manage'),
  under('/market/manage /made-to-order/edit /events/manage/new', 'products.manage'),
  at('/events/manage/[x]/edit /events/manage/[x]/tiers', 'products.manage'),
  at('/events/manage/[x]/refunds', 'orders.manage'),
  at('/events/manage/[x]/money', 'products.manage', 'orders.manage'),
  under('/events/manage/bookings', 'products.manage', 'consult.manage'),
  under('/work/inbox', 'orders.manage'),
  at('/work/[x]/deliver /work/[x]/proof /work/[x]/ship', 'orders.manage'),
  at('/courses/[x]/students', 'team'),
  at('/courses/[x]/settings /courses/[x]/show-in /batches/new /kids-class/new', 'courses.manage'),
  under('/courses/[x]/edit /courses/[x]/module/ /courses/[x]/lesson/ /courses/[x]/quiz', 'courses.manage'),
  under('/batches/[x]/manage /batches/[x]/attendance', 'courses.manage'),
  at(
    '/consult/setup /consult/rates /consult/ratings /consult/report-type /expert-qa/answer',
    'consult.manage',
  ),
  under('/programs/new /programs/checkins /programs/[x]/edit', 'programs.manage'),
  at('/diet-plan/new /routine/new /checkins-review', 'programs.manage'),
  under('/tasks/new', 'submissions.review', 'courses.manage'),
  at('/submissions /submissions/', 'submissions.review'),
  at('/intake', ...askers),
  under('/intake/', ...askers),
  under(
    `/growth/ /insights /today /top-members /events/manage /courses/manage /reels/new /reels/captions /reels/clips
      /reels/ai-clips /reels/ai-captions /live/new`,
    'team',
  ),
  at('/tests/new /tests/series/new /tests/[x]/manage /tests/[x]/questions', 'team'),
];

/** Pages of the team among those of members. */
const amongOthers: Rows = [
  at('/commissions /getting-started /tournaments/new /market/prompts/[x] /referrals/program', 'creator'),
  at('/niche', 'settings.manage'),
  at('/join-requests /mastermind/applications /groups/[x]/members', 'members.manage'),
  at('/groups/[x]/moderation', 'moderation.review', 'moderation.rules', 'members.manage'),
  at('/groups/[x]/settings', 'settings.manage', 'members.manage', 'moderation.review', 'moderation.rules'),
  at('/comparisons /sessions/new /work/settings', 'products.manage'),
  at('/courses/new /courses/[x]/lessons/[x]/edit /batches/[x]/sessions/new', 'courses.manage'),
  at(
    `/ai /groups/[x]/poll /share /share-to-groups /niche/answers /new-post /new-poll /quiz/new /word/new /streams/new /exam-goal
      /reels/post /reels/record`,
    'team',
  ),
];

const rightsIn = (rows: Rows, tool: string) => rows.find(([form]) => form.test(tool))?.[1];

/** Tools that only the team of a community may open. */
export const isStaffOnlyRoute = (path: string) => Boolean(rightsIn(tools, toolPathOf(path))?.length);

/** The rights of which a person needs one to open a page. Without any it is open to everybody. */
export function rightsAt(path: string): readonly Right[] {
  const tool = toolPathOf(path);
  return rightsIn(tools, tool) ?? rightsIn(amongOthers, tool) ?? [];
}

import { beginningWith, exactly, toolPathOf } from './pathForms';

const areas = beginningWith(`
  /earnings /insights /reports /renewals /top-members /members /team /plans /plan-mapping /import
  /moderation-queue /orders /today /settings /links /integrations /inbox /support /automations/
  /market/manage /events/manage /courses/manage /courses/[x]/edit /courses/[x]/module/ /courses/[x]/lesson/
  /courses/[x]/quiz /reels/new /reels/captions /reels/clips /reels/ai-clips /reels/ai-captions /live/new
  /groups/new /batches/[x]/manage /batches/[x]/attendance /tasks/new /alerts/new /programs/new
  /programs/checkins /programs/[x]/edit /made-to-order/edit /work/inbox`);

const pages = exactly(`
  /tests/new /tests/series/new /tests/[x]/manage /tests/[x]/questions /courses/[x]/settings
  /courses/[x]/show-in /courses/[x]/students /consult/setup /consult/rates /consult/ratings
  /consult/report-type /batches/new /intake /submissions /submissions/ /diet-plan/new /routine/new
  /mastermind/applications /kids-class/new /checkins-review /expert-qa/answer /work/[x]/deliver /work/[x]/proof /work/[x]/ship`);

/** Two areas of the team that hold some pages for everybody. */
const growth = beginningWith('/growth/');
const intake = beginningWith('/intake/');
const forMembers = exactly('/growth/photos /growth/compose/photo /intake/answer');
const oneOfThem = exactly('/growth/giveaways/[x] /growth/challenges/[x]');

/** Tools that only the team of a community may open. */
export function isStaffOnlyRoute(path: string) {
  const tool = toolPathOf(path);
  if (growth.test(tool) || intake.test(tool))
    return !forMembers.test(tool) && (!oneOfThem.test(tool) || tool.endsWith('/new'));
  return areas.test(tool) || pages.test(tool);
}

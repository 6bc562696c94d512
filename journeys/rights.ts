/*
 * Compares what people of the team are shown with what their permissions let them use. The
 * journeys write permissions straight into a grant in the stage's world and only then open the app
 * as that person, so the page starts out with those rights. The first journey walks the whole tool
 * table through closedTo and expects no refusal; the others look at single pages for what must be
 * there and what must not.
 */
import assert from 'node:assert/strict';

import type { StaffPermission } from '@/contract/staff';
import { mayIn } from '@/core/communities/mayIn';
import { TOOLS } from '@/features/studio/tools/toolTable';
import { demoId } from '@/service/frame/ids';
import { communityBy, rightsOf } from '@/service/world/access';
import { rightsAt } from '@/shell/paths/isStaffOnlyRoute';

import { button, press, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');

/** Opens every tool that the studio shows to somebody of the team, and names those that turn them away. */
async function closedTo(stage: Stage, as: 'moderator' | 'manager', permissions: StaffPermission[]) {
  // For 'moderator' this takes the first grant whose role is anything but content_manager. The
  // change is made on the stored grant itself, before rightsOf and openApp read it.
  const { team } = communityBy(stage.platform.service.world, riverside);
  const isManager = (role: string) => role === 'content_manager';
  const grant = team.find(({ role }) => isManager(role) === (as === 'manager'))!;
  grant.permissions = permissions;
  const staffPermissions = rightsOf(grant);
  const page = await stage.openApp({ as, path: `/community/${riverside}` });
  const closed: string[] = [];
  for (const tool of Object.values(TOOLS)) {
    // A tool without a right of its own is judged by the rights of its route, and an empty list
    // there leaves it open to the whole team.
    const rights = 'right' in tool ? [tool.right] : rightsAt(`/${tool.page}`);
    const isMine =
      !rights.length || rights.some((right) => mayIn({ role: 'moderator', staffPermissions }, right));
    if (tool.page.startsWith('/') || 'waits' in tool || !isMine) continue;
    await page.goto(`${stage.web}/community/${riverside}/${tool.page}`);
    // count() does not wait, so a refusal that is still loading would be missed without this
    // pause.
    await page.waitForLoadState('networkidle');
    const refusal = page.getByText(/^(Your role|Only the|Couldn’t load)/).filter({ visible: true });
    if (await refusal.count()) closed.push(tool.page);
  }
  return closed;
}

export const journeys: Journeys = {
  'rights: no tool of the team turns those away to whom it shows': async (stage) => {
    // Both walks can share one world because they change different grants: one takes a
    // content_manager, the other takes somebody who is not.
    const closed = await Promise.all([
      closedTo(stage, 'moderator', ['moderation.review', 'members.manage']),
      closedTo(stage, 'manager', ['posts.manage', 'courses.manage']),
    ]);
    assert.deepEqual(closed, [[], []]);
  },

  'rights: a form offers only the groups, and a menu only the things, that a person may use': async (
    stage,
  ) => {
    const { team } = communityBy(stage.platform.service.world, riverside);
    const grant = team.find(({ role }) => role === 'moderator')!;
    Object.assign(grant, { permissions: ['posts.manage'], groupIds: [demoId('group riverside crew')] });
    const moderator = await stage.openApp({ as: 'moderator', path: `/community/${riverside}/alerts/new` });
    // The permitted group has to be on screen first; otherwise the count of 0 below could come
    // from a form that has not loaded yet.
    await see(moderator, 'Morning crew');
    assert.equal(await moderator.getByText('Riverbank updates').count(), 0);

    const manager = await stage.openApp({ as: 'manager', path: `/community/${riverside}/share` });
    await press(manager, 'Make something new');
    await button(manager, 'Giveaway').waitFor();
    assert.equal(await button(manager, 'Challenge').count(), 0);
  },

  'rights: whoever writes no courses opens the students of one, and is offered no chat with them': async (
    stage,
  ) => {
    const { team } = communityBy(stage.platform.service.world, riverside);
    team.find(({ role }) => role === 'moderator')!.permissions = ['moderation.review', 'members.manage'];
    const page = await stage.openApp({ as: 'moderator', path: `/community/${riverside}/courses/manage` });
    await button(page, /^Couch to 5K/).click();
    await see(page, 'Neha Kulkarni');
    assert.equal(await button(page, 'Nudge').count(), 0);
  },
};

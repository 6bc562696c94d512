import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { button, hear, press, see } from './frame/acts';
import { chatOf, listens, message, messageField } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const queue = `/community/${demoId('community riverside')}/moderation-queue`;
const LOTTERY = 'My cousin says there is a lottery app';

export const journeys: Journeys = {
  'the desk: a held post goes out once, and posts like one are told apart': async (stage) => {
    const crew = chatOf('crew');
    const member = await stage.openApp({ as: 'member', path: crew.path });
    await messageField(member).waitFor();
    await listens(stage, crew.id);
    assert.equal(await member.getByText(LOTTERY).count(), 0);

    const page = await stage.openApp({ as: 'moderator', path: queue });
    const cards = page.getByRole('article').filter({ visible: true });
    const approve = button(message(page, LOTTERY), /^Approve, /);
    await approve.waitFor();
    const before = await cards.count();
    /** No more than this many wait. */
    const wait = (most: number) => cards.nth(most).waitFor({ state: 'detached' });
    stage.rule({
      method: 'POST',
      path: '*/review',
      status: 500,
      body: { code: 'internal', message: 'Not now' },
      times: 1,
    });
    await approve.click();
    await see(page, /Not now|Something went wrong/);
    stage.troubles.splice(0);
    await approve.click();
    await see(page, 'The post is up');
    await wait(before - 1);
    await hear(member, LOTTERY);
    assert.equal(await member.getByRole('article').filter({ hasText: LOTTERY }).count(), 1);

    const phone = message(page, 'My uncle rents bicycles');
    await button(phone, 'More').click();
    await press(page, '1 like this');
    await wait(2);
    assert.equal(await cards.count(), 2);
    await button(phone, /^Remove, /).click();
    await press(page, 'Only this one');
    await see(page, 'The post was removed');
    await cards.nth(before - 3).waitFor();
    await wait(before - 2);
  },
};

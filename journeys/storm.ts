import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';

import { pickFiles, see } from './frame/acts';
import { messageField } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const communityId = demoId('community riverside');
const groupId = demoId('group riverside crew');

/** Each person writes so many messages. The long storm: `JOURNEY_SECONDS=3000 STORM=300 npm run journeys storm`. */
const COUNT = Number(process.env.STORM ?? 12);
const IN_SIGHT = 8;

const PICTURE = {
  name: 'dot.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

/** Their words, not those that an answer repeats. */
const said = (page: Page) => page.getByText(/^(Arjun|Meera) \d+/).filter({ visible: true });

/** Opens the menu of the newest message in sight, and answers it or gives it a heart. */
async function act(page: Page, action: 'Reply' | 'Love') {
  await said(page)
    .last()
    .click({ button: 'right', position: { x: 8, y: 8 } });
  await page.getByRole('dialog').getByRole('button', { name: action, exact: true }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

async function addPicture(page: Page) {
  const uploads = page.getByRole('alert').filter({ hasText: PICTURE.name });
  for (let tries = 0; tries < 50; tries += 1) {
    await page.getByRole('button', { name: 'Attach', exact: true }).click();
    await pickFiles(page.getByRole('button', { name: 'Gallery', exact: true }), PICTURE);
    const done = page.getByRole('button', { name: /^Remove/ }).first();
    await done.waitFor();
    if (!(await uploads.count())) return;
    await uploads.getByRole('button').click();
  }
  assert.fail('the picture never went up');
}

const storedIn = ({ platform }: Stage) =>
  platform.service.world.communities
    .flatMap(({ groups }) => groups)
    .find(({ id }) => id === groupId)!
    .messages.filter(({ body }) => /^(Arjun|Meera) \d+$/.test(body ?? ''));

/** Presses again when a message came back, as a person does. */
async function write(stage: Stage, page: Page, who: string) {
  for (let at = 1; at <= COUNT; at += 1) {
    const body = `${who} ${at}`;
    if (at % 5 === 2) await act(page, 'Reply');
    if (at % 5 === 4) await act(page, 'Love');
    if (at % 10 === 6) await addPicture(page);
    await messageField(page).fill(body);
    const isOut = async () =>
      (await messageField(page).inputValue()) === '' &&
      storedIn(stage).some((message) => message.body === body);
    for (let tries = 0; !(await isOut()); tries += 1) {
      assert.ok(tries < 200, `"${body}" never went out`);
      // While it is on its way there is nothing to press.
      const button = page.getByRole('button', { name: 'Send', exact: true });
      await button.click({ timeout: 500 }).catch(() => undefined);
      await page.waitForTimeout(100);
    }
  }
}

/** The newest of these messages, from top to bottom, and the hearts among them. */
async function inSight(page: Page): Promise<string[]> {
  const hearts = page.getByRole('button', { name: /^Love \d+$/ });
  const found = await said(page)
    .or(hearts)
    .evaluateAll((all) =>
      all
        .filter((each) => each.role === 'button' || !each.closest('[role=button]'))
        .map((each) => ({
          words: /^\w+ \d+/.exec(each.ariaLabel ?? each.textContent ?? '')?.[0] ?? '',
          top: each.getBoundingClientRect().top,
        })),
    );
  const inOrder = found.toSorted((a, b) => a.top - b.top).map(({ words }) => words);
  return inOrder.slice(inOrder.findLastIndex(isNth(IN_SIGHT)));
}

/** Finds the n-th message from the end. */
const isNth = (wanted: number) => {
  let left = wanted;
  return (words: string) => !words.startsWith('Love') && (left -= 1) === 0;
};

export const journeys: Journeys = {
  'two people write through a storm and see the same in the end': async (stage) => {
    const path = `/community/${communityId}/groups/${groupId}`;
    const arjun = await stage.openApp({ as: 'member', path });
    const meera = await stage.openApp({ as: 'creator', path });
    // It opens at what is new: the newest message may lie further down than the list is drawn.
    await see(arjun, 'New messages');
    await see(meera, 'New messages');
    await stage.control('storm', { oneIn: 5, cutEveryMs: 3000, delayMs: 700 });
    await Promise.all([write(stage, arjun, 'Arjun'), write(stage, meera, 'Meera')]);
    stage.calm();

    const stored = storedIn(stage);
    assert.equal(stored.length, 2 * COUNT);
    assert.equal(new Set(stored.map(({ body }) => body)).size, 2 * COUNT);
    for (const { body, replyToId, attachments } of stored) {
      const at = Number(body!.split(' ')[1]);
      assert.deepEqual(
        [Boolean(replyToId), attachments.length],
        [at % 5 === 2, at % 10 === 6 ? 1 : 0],
        body!,
      );
    }
    const wanted = stored
      .slice(-IN_SIGHT)
      .flatMap(({ body, reactions }) => [
        body,
        ...reactions.map(({ personIds }) => `Love ${personIds.length}`),
      ]);
    for (const page of [arjun, meera]) {
      for (let left = 150; String(await inSight(page)) !== String(wanted) && left; left -= 1)
        await page.waitForTimeout(100);
      assert.deepEqual(await inSight(page), wanted);
    }
  },
};

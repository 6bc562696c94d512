import type { Locator, Page } from 'playwright-core';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';

import { button } from './acts';
import { STEP_MS } from './patience';
import type { Stage } from './Stage';

const community = demoId('community riverside');

const POSTS = '/v1/communities/{communityId}/groups/{groupId}/messages';

/** The creator, at another phone. */
export async function creator({ platform }: Stage, inGroup: string) {
  const { accessToken: token } = await callApi(platform.url, 'post', '/v1/auth/login', {
    body: signInOf('creator'),
  });
  const at = { communityId: community, groupId: inGroup };
  return {
    say: (body: string, more = {}) =>
      callApi(platform.url, 'post', POSTS, {
        token,
        at,
        body: { kind: 'text', body, attachments: [], ...more },
      }),
    pin: (messageId: string) =>
      callApi(platform.url, 'post', `${POSTS}/{messageId}/pin`, {
        token,
        at: { ...at, messageId },
        body: { pinned: true },
      }),
    remove: (messageId: string) =>
      callApi(platform.url, 'delete', `${POSTS}/{messageId}`, { token, at: { ...at, messageId } }),
  };
}

/** Waits until a page hears live what is said in a group. */
export const listens = (stage: Stage, id: string) =>
  stage.until(() =>
    stage
      .calls('POST', '/v1/realtime/subscribe')
      .some(({ body }) => (body as { channel: string }).channel === `group:${id}`),
  );

/** A group of the running club: its page, its place on the platform, and what the platform keeps of it. */
export function chatOf(key: string) {
  const id = demoId(`group riverside ${key}`);
  return {
    id,
    path: `/community/${community}/groups/${id}`,
    api: `/v1/communities/${community}/groups/${id}`,
    kept: ({ platform }: Stage) =>
      platform.service.world.communities.flatMap(({ groups }) => groups).find((group) => group.id === id)!,
  };
}

export const messageField = (page: Page) => page.getByRole('textbox', { name: 'Message' });
export const message = (page: Page, words: string) =>
  page.getByRole('article').filter({ hasText: words }).last();

/** Speaks for a second; how long it takes until the microphone is on is the machine's affair. */
export async function speak(page: Page) {
  await button(page, 'Record a voice note').click();
  await page
    .getByRole('timer')
    .filter({ hasText: /0:0[1-9]/ })
    .waitFor();
}

/** Waits for a chat's posts, wherever it opens: for whoever has missed some, that is not at the last one. */
export const postsAreThere = (page: Page) => page.getByRole('article').first().waitFor();

/** Goes down to a chat's last post: one that opened further up has not drawn it yet. */
export async function readToTheEnd(page: Page, last: string) {
  const post = message(page, last);
  const down = page.getByRole('button', { name: /^Go to the newest message/ });
  await post.or(down).first().waitFor();
  if (!(await post.isVisible())) await down.click();
  await post.waitFor();
}

/** Waits until nothing lies over the middle of a thing, and it has not moved for a while. */
export async function restsInSight(thing: Locator) {
  await thing.waitFor();
  const rests = () =>
    thing.evaluate(async (element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      await new Promise((resolve) => void setTimeout(resolve, 700));
      const onTop = document.elementFromPoint(x + width / 2, y + height / 2);
      return element.getBoundingClientRect().y === y && element.contains(onTop);
    });
  for (const end = Date.now() + STEP_MS; !(await rests());)
    if (Date.now() > end) throw new Error(`${thing} did not come to rest in sight`);
}

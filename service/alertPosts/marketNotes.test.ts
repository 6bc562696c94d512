/** @jest-environment node */
import { setTimeout as wait } from 'node:timers/promises';

import type { AlertPost } from '@/contract/alertPosts';
import type { Notification } from '@/contract/notification';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { endGrants, soldProduct } from '../money/bought';
import { closeAccess } from '../money/planAccess';
import { subscriptionsOf } from '../money/storedSubscriptions';
import { type RunningService, startService } from '../startService';
import { addToGroup } from '../world/access';
import { personId } from '../world/people';

const LEDGER = `/v1/communities/${demoId('community ledger')}`;
const [MORNING, DEEP] = [demoId('group ledger morning'), demoId('group ledger deep')];
const marketNote = {
  instrument: 'Reliance',
  view: 'bullish',
  levels: { entry: 1410, target: 1465, stopLoss: 1309 },
  educationOnly: false,
  dataAsOf: '2026-03-01',
  horizon: 'days',
  rationale: 'Wrong under 1,390.',
};

let platform: RunningService;
beforeAll(async () => void (platform = await startService()));
afterAll(() => platform.stop());

async function people() {
  const [analyst, member] = [
    await callerAs(platform.url, 'creator2'),
    await callerAs(platform.url, 'member'),
  ];
  const post = async (group: string): Promise<AlertPost> => {
    // Its end is told also when the note itself was not.
    const more = { body: null, silent: true, pinUntilClose: false, scheduledAt: null, expiresAt: null };
    return analyst(`POST ${LEDGER}/groups/${group}/alerts`, { kind: 'market_note', marketNote, ...more });
  };
  /** What the member has heard of a note since it came, the newest first. */
  const heard = async (messageId: string): Promise<string[]> =>
    (await member('GET /v1/me/notifications')).notifications
      .filter(({ link }: Notification) => link?.endsWith(`/alerts/${messageId}`))
      .map(({ body }: Notification) => body);
  return { analyst, member, post, heard };
}

test('a corrected stop loss is told to those who have read the wrong one, other words are not', async () => {
  const { analyst, member, post, heard } = await people();
  const { messageId } = await post(MORNING);
  const correct = (change: object) =>
    analyst(`PATCH ${LEDGER}/groups/${MORNING}/messages/${messageId}`, {
      payload: { marketNote: { ...marketNote, ...change } },
    });
  await correct({ rationale: 'Wrong below 1,390.' });
  expect(await heard(messageId)).toEqual([]);
  const levels = { ...marketNote.levels, stopLoss: 1390 };
  expect(await correct({ levels })).toMatchObject({ payload: { marketNote: { levels } } });
  expect(await member(`GET ${LEDGER}/alerts/${messageId}`)).toMatchObject({ marketNote: { levels } });
  expect(await heard(messageId)).toEqual([
    'Corrected: Reliance, bullish, entry 1,410, target 1,465, stop loss 1,390',
  ]);

  await analyst(`POST ${LEDGER}/alerts/${messageId}/close`, { result: 'stop_hit' });
  expect(await correct({ levels: { entry: 1500 } })).toMatchObject({ code: 'alert.has_outcome' });
});

test('who follows a call hears that it was removed, unless it was posted twice and still stands', async () => {
  const { analyst, member, post } = await people();
  const told = async () =>
    (await member('GET /v1/me/notifications')).notifications.filter(({ title, body }: Notification) =>
      `${title} ${body}`.includes('Reliance This market note was removed'),
    ).length;
  const [first, second, ended] = [await post(MORNING), await post(MORNING), await post(MORNING)];
  const remove = async ({ messageId }: AlertPost) => {
    await analyst(`DELETE ${LEDGER}/groups/${MORNING}/messages/${messageId}`);
    return told();
  };
  await analyst(`POST ${LEDGER}/alerts/${ended.messageId}/close`, { result: 'target_hit' });
  expect(await remove(ended)).toBe(0);
  expect(await remove(first)).toBe(0);
  expect(await remove(second)).toBe(1);
});

test('who read a call before it was moved to a paid group hears how it ended', async () => {
  const { analyst, member, post, heard } = await people();
  const { messageId } = await post(MORNING);
  await member(`POST ${LEDGER}/groups/${MORNING}/read`, { upToMessageId: messageId });
  await analyst(`POST ${LEDGER}/groups/${MORNING}/messages/${messageId}/move`, { toGroupId: DEEP });
  await analyst(`POST ${LEDGER}/alerts/${messageId}/close`, { result: 'stop_hit' });
  expect(await heard(messageId)).toEqual(['Stop loss hit']);
});

test('what a note is for stands in the language of its reader', async () => {
  const { member, post } = await people();
  const { messageId } = await post(MORNING);
  const disclaimer = async () => (await member(`GET ${LEDGER}/alerts/${messageId}`)).disclaimer;
  const before = await disclaimer();
  await member('PATCH /v1/me', { locale: 'hi' });
  expect([before, await disclaimer()]).toEqual([
    'For learning only. Decide for yourself.',
    'सिर्फ़ सीखने के लिए। फ़ैसला ख़ुद करें।',
  ]);
  await member('PATCH /v1/me', { locale: 'en' });
});

test('members hear how a note ended, and its result is corrected only by who has seen it', async () => {
  const { analyst, post, heard } = await people();
  const { messageId } = await post(MORNING);
  const close = (end: object) => analyst(`POST ${LEDGER}/alerts/${messageId}/close`, end);
  const outcome = { result: 'exited', exitPrice: 1402.5 };
  await close(outcome);
  await close(outcome);
  expect(await heard(messageId)).toEqual(['Exited at 1,402.5']);
  expect(await close({ result: 'stop_hit' })).toMatchObject({ code: 'alert.has_outcome' });
  const right = { result: 'target_hit' };
  expect(await close({ ...right, instead: outcome })).toMatchObject({ payload: { outcome: right } });
  expect(await heard(messageId)).toEqual(['Corrected: Target hit', 'Exited at 1,402.5']);
});

test.each(['plan', 'purchase'])(
  'whose %s opened the group follows a note to its end, and reads none that came later; who was taken out reads none',
  async (way) => {
    const { analyst, member, post, heard } = await people();
    const { world } = platform.service;
    const community = world.communities.find(({ id }) => LEDGER.endsWith(id))!;
    const group = community.groups.find(({ id }) => id === DEEP)!;
    const arjun = personId('arjun');
    const codeOf = async ({ messageId }: AlertPost) =>
      (await member(`GET ${LEDGER}/alerts/${messageId}`)).code ?? 'reads it';

    addToGroup(group, arjun);
    const course = soldProduct(community, 'course');
    if (way === 'purchase') course.grants.push({ personId: arjun, groupId: DEEP, until: null });
    const followed = await post(DEEP);
    const plan = subscriptionsOf(world).find((each) => each.buyerId === arjun && each.group?.id === DEEP)!;
    // What came in the very moment of the end counts as later.
    await wait(2);
    if (way === 'plan') closeAccess(world, Object.assign(plan, { isClosed: false }));
    else endGrants(world, community, course, () => true);
    const later = await post(DEEP);
    expect(await member(`GET ${LEDGER}/groups/${DEEP}/messages`)).toMatchObject({ code: 'group.not_member' });
    expect([await codeOf(followed), await codeOf(later)]).toEqual(['reads it', 'alert.not_found']);
    for (const { messageId } of [followed, later])
      await analyst(`POST ${LEDGER}/alerts/${messageId}/close`, { result: 'target_hit' });
    expect([await heard(followed.messageId), await heard(later.messageId)]).toEqual([['Target hit'], []]);

    addToGroup(group, arjun);
    const copied = await post(DEEP);
    const { id } = community.members.find((each) => each.personId === arjun)!;
    expect(await analyst(`DELETE ${LEDGER}/groups/${DEEP}/members/${id}`)).toEqual({ ok: true });
    expect(await codeOf(copied)).toBe('alert.not_found');
  },
);

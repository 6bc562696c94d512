/** @jest-environment node */
import type { IntakeAnswer } from '@/contract/intake';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { formerlyIn, recordSale } from '../money/bought';
import { programsOf } from '../programs/storedPrograms';
import { startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';

test('guests are asked what was added to the questions of an event since they answered, and only what matters', async () => {
  const { url, stop } = await startService({ port: 0 });
  const [creator, guest] = [await callerAs(url, 'creator'), await callerAs(url, 'member')];
  const C = `/v1/communities/${demoId('community riverside')}`;
  const owner = { ownerType: 'event', ownerId: demoId('event riverside night-run') };
  const child = { key: 'child', type: 'text', label: 'Name of the child', required: true };
  const allergies = { ...child, key: 'allergies', label: 'Allergies' };
  const told = { title: 'Before the camp', when: 'before_pay' };
  const { id } = await creator(`POST ${C}/intake-forms`, { ...owner, ...told, fields: [child] });
  const answer = (answers: object) =>
    guest(`POST ${C}/intake-forms/${id}/answers`, { answers, uploadIds: [] });
  const isAsked = async (...fields: object[]) => {
    await creator(`PATCH ${C}/intake-forms/${id}`, { ...told, fields });
    return (await guest(`GET ${C}/intake-forms/${id}`)).myAnswerId === null;
  };
  const alerts = async () =>
    (await creator('GET /v1/me/notifications')).notifications.filter(
      ({ type }: { type: string }) => type === 'event.answers_changed',
    );
  await answer({ child: 'Kabeer' });
  // A wrong name is corrected. The host hears of it only from a guest.
  await answer({ child: 'Kabir' });
  expect(await alerts()).toEqual([]);
  expect(await isAsked({ ...child, label: 'Child' }, { ...allergies, required: false })).toBe(false);
  expect(await isAsked(child, allergies)).toBe(true);
  await answer({ child: 'Kabir', allergies: 'Peanuts' });
  expect(await isAsked(child, allergies)).toBe(false);
  await guest(`POST ${C}/events/${owner.ownerId}/tickets`);
  await answer({ child: 'Kabir', allergies: 'Peanuts, milk' });
  expect(await alerts()).toHaveLength(1);
  const { answers } = await creator(`GET ${C}/intake-forms/${id}/answers`);
  expect(answers.map(({ items }: IntakeAnswer) => items.map(({ value }) => value))).toEqual([
    ['Kabir', 'Peanuts, milk'],
  ]);
  await stop();
});

test('whoever pays for another round of a program, or comes back to a paid group, is asked anew', async () => {
  const { service, url, stop } = await startService({ port: 0 });
  const [creator, member] = [await callerAs(url, 'creator'), await callerAs(url, 'member')];
  const riverside = communityBy(service.world, demoId('community riverside'));
  const C = `/v1/communities/${riverside.id}`;
  const program = programsOf(riverside).find(({ productId }) => productId)!;
  const squad = riverside.groups.find(({ id }) => id === demoId('group riverside squad'))!;
  const arjun = personId('arjun');
  const buy = () => recordSale(riverside, program.productId!, arjun, new Date().toISOString());
  const leave = () => {
    const now = new Date().toISOString();
    formerlyIn(squad).push({ personId: arjun, from: now, until: now });
  };
  const fields = [{ key: 'medicine', type: 'text', label: 'Medicines', required: true }];
  for (const [ownerType, ownerId, comeAgain] of [
    ['program', program.id, buy],
    ['group', squad.id, leave],
  ] as const) {
    const form = { ownerType, ownerId, title: 'Your health', when: 'before_pay', fields };
    const { id } = await creator(`POST ${C}/intake-forms`, form);
    const answer = (medicine: string) =>
      member(`POST ${C}/intake-forms/${id}/answers`, { answers: { medicine }, uploadIds: [] });
    const isAsked = async () => (await member(`GET ${C}/intake-forms/${id}`)).myAnswerId === null;
    buy();
    await answer('None');
    expect(await isAsked()).toBe(false);
    comeAgain();
    expect(await isAsked()).toBe(true);
    await answer('None');
    expect(await isAsked()).toBe(false);
  }
  await stop();
});

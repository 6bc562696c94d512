/** @jest-environment node */
import type { IntakeAnswer } from '@/contract/intake';
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { startService } from '../startService';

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
  await answer({ child: 'Kabir' });
  expect(await isAsked({ ...child, label: 'Child' }, { ...allergies, required: false })).toBe(false);
  expect(await isAsked(child, allergies)).toBe(true);
  await answer({ child: 'Kabir', allergies: 'Peanuts' });
  expect(await isAsked(child, allergies)).toBe(false);
  const { answers } = await creator(`GET ${C}/intake-forms/${id}/answers`);
  expect(answers.map(({ items }: IntakeAnswer) => items.map(({ value }) => value))).toEqual([
    ['Kabir', 'Peanuts'],
  ]);
  await stop();
});

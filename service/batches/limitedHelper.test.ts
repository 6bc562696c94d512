/** @jest-environment node */
import { callerAs } from '@/scripts/lib/callerAs';

import { demoId } from '../frame/ids';
import { startService } from '../startService';
import { communityBy, groupBy, groupMember } from '../world/access';
import { personId } from '../world/people';
import { tasksOf } from '../tasks/storedTasks';
import { batchesOf, isOpenFee } from './storedBatches';

test('a helper for some groups runs their classes and those without a chat, and what they open themselves', async () => {
  const platform = await startService({ port: 0 });
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const K = `/v1/communities/${chalk.id}`;
  const [mine, other] = chalk.groups;
  chalk.team = [
    {
      personId: personId('arjun'),
      role: 'moderator',
      permissions: ['courses.manage', 'settings.manage'],
      groupIds: [mine!.id],
      since: '',
    },
  ];
  const [batch] = batchesOf(chalk);
  const BATCH = `${K}/batches/${batch!.id}`;
  const place = batch!.places.find(({ personId: who }) => who !== personId('arjun'))!;
  Object.assign(place, { status: 'active' });
  place.fees = [
    {
      ...batch!.places.flatMap(({ fees }) => fees)[0]!,
      id: 'open',
      status: 'due',
      dueAt: new Date().toISOString(),
    },
  ];
  const homework = { kind: 'assignment', title: 'Sums', accepts: ['file'], batchId: batch!.id };
  const form = { ownerType: 'batch', ownerId: batch!.id, when: 'before', fields: [] };
  const helper = await callerAs(platform.url, 'member');

  const decisions: [string, object?][] = [
    [`GET ${BATCH}/members`],
    [`GET ${BATCH}/attendance`],
    [`PATCH ${BATCH}`, { name: 'Mine' }],
    [`PATCH ${BATCH}/sessions/${batch!.classes[0]!.id}`, { topic: 'Mine' }],
    [`POST ${BATCH}/places/${place.placeId}/decision`, { decision: 'decline' }],
    [`POST ${BATCH}/fees/remind`],
    [`POST ${K}/batch-fees/open/waive`, { reason: 'A friend' }],
    [`POST ${K}/tasks`, homework],
    [`POST ${K}/intake-forms`, form],
  ];
  batch!.groupId = other!.id;
  for (const [line, body] of decisions)
    expect([line, (await helper(line, body)).code]).toEqual([line, 'staff.not_allowed']);
  expect(isOpenFee(place.fees[0]!)).toBe(true);
  const count = tasksOf(chalk).length;
  for (const groupId of [mine!.id, null]) {
    batch!.groupId = groupId;
    expect((await helper(`GET ${BATCH}/members`)).members.length).toBeGreaterThan(0);
    expect((await helper(`POST ${K}/tasks`, homework)).batchId).toBe(batch!.id);
  }
  expect(tasksOf(chalk)).toHaveLength(count + 2);

  const made = await helper(`POST ${K}/batches`, {
    name: 'Level 3',
    schedule: { days: ['MO'], time: '19:00' },
    startsOn: '2031-01-06',
    createGroup: true,
  });
  expect(made).toMatchObject({ canManage: true, groupId: expect.any(String) });
  expect(await helper(`PATCH ${K}/groups/${made.groupId}`, { name: 'Level 3 chat' })).toMatchObject({
    name: 'Level 3 chat',
  });
  expect(chalk.team[0]!.groupIds).toEqual([mine!.id, made.groupId]);
  // They hear what is written there.
  expect(groupMember(groupBy(chalk, made.groupId), personId('arjun'))).toMatchObject({ withTeam: true });
  await platform.stop();
});

test.each([
  ['a reviewer', 'submissions.review'],
  ['whoever runs the classes', 'courses.manage'],
] as const)('%s of some groups reads the work of these, and none of the others', async (_, right) => {
  const platform = await startService({ port: 0 });
  const chalk = communityBy(platform.service.world, demoId('community chalk'));
  const K = `/v1/communities/${chalk.id}`;
  const [mine, other] = chalk.groups;
  const task = tasksOf(chalk).find(({ title }) => title === 'Twenty percentage problems')!;
  const batch = batchesOf(chalk).find(({ id }) => id === task.batchId)!;
  const sent = task.submissions.find(({ personId: who }) => who === personId('shabnam'))!;
  batch.places = batch.places.filter(({ personId: who }) => who !== personId('arjun'));
  chalk.team = [
    {
      personId: personId('arjun'),
      role: 'moderator',
      permissions: [right],
      groupIds: [mine!.id],
      since: '',
    },
  ];
  const helper = await callerAs(platform.url, 'member');
  const { staffing } = await helper('GET /v1/me/communities');
  expect(staffing[0].staffPermissions).toContain('submissions.review');
  const listed = async () =>
    (await helper(`GET ${K}/submissions?taskId=${task.id}&status=returned`)).submissions;

  batch.groupId = other!.id;
  const sums = { kind: 'assignment', title: 'Sums', accepts: ['file'], groupId: other!.id };
  expect(await listed()).toEqual([]);
  for (const [line, code] of [
    [`GET ${K}/submissions/${sent.id}`, 'submission.not_found'],
    [`POST ${K}/submissions/${sent.id}/notes`, 'submission.not_found'],
    [`GET ${K}/tasks/${task.id}`, 'task.not_found'],
    [`DELETE ${K}/tasks/${task.id}`, 'task.not_found'],
    [`PATCH ${K}/tasks/${task.id}`, 'staff.not_allowed'],
    [`POST ${K}/tasks`, 'staff.not_allowed'],
  ] as const)
    expect([
      line,
      (await helper(line, line.startsWith('GET') ? undefined : { ...sums, body: 'Hm' })).code,
    ]).toEqual([line, code]);
  batch.groupId = mine!.id;
  // Without a class it is still a group of others.
  expect((await helper(`POST ${K}/tasks`, sums)).code).toBe('staff.not_allowed');
  expect(await listed()).toHaveLength(2);
  const read = await helper(`GET ${K}/submissions/${sent.id}`);
  expect([read.id, read.asSender]).toEqual([sent.id, undefined]);
  // There they learn themselves: the app shows them their own side of it.
  batch.groupId = other!.id;
  sent.personId = personId('arjun');
  expect((await helper(`GET ${K}/submissions/${sent.id}`)).asSender).toBe(true);
  const creator = await callerAs(platform.url, 'creator');
  const asSender = async (groupId: string) => {
    const { id } = await creator(`POST ${K}/tasks`, { ...sums, groupId, publish: true });
    return (await helper(`GET ${K}/tasks/${id}`)).asSender;
  };
  expect([await asSender(mine!.id), await asSender(other!.id)]).toEqual([undefined, true]);
  await platform.stop();
});

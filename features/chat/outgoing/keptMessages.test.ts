import { waitFor } from '@testing-library/react-native';

import { dropAccount } from '@/core/cache/dropAccount';
import { keepFile, keptFile } from '@/device/files/browserFiles';
import type { UploadFile } from '@/device/files/UploadFile';
import type { Said } from '@/features/posts/writing/wordsAway';
import { storage } from '@/device/storage/storage';

import { changeFiles, filesOf, holdUpload, whilePreparing } from '../attach/heldFiles';
import { PLAIN } from '../composer/MessageOptions';
import { keepMessage } from './keptMessages';
import { changeWork, lookUpOf, workOf } from './messageInWork';

let made = 0;
URL.createObjectURL = () => `blob:${(made += 1)}`;

const CHAT = 'group.crew';
const photo = { kind: 'image', assetId: 'photo', name: 'lake.jpg' } as const;
const upload = jest.fn(async (_file: UploadFile) => null);
const stored = () => storage.get(`zelmora.unsent-message.${CHAT}`);
const storedKeys = async () => (await storage.keys()).filter((key) => key.startsWith('zelmora.unsent'));

function record() {
  const uri = keepFile(new Blob(['hello']), 'Audio', '', '#voice.webm');
  changeWork(CHAT, { take: { uri, ms: 4000, mimeType: 'audio/webm', size: 5, name: 'voice.webm' } });
}

test('a recording, files and a poll are there again after the app has ended, until they are thrown away', async () => {
  await keepMessage(CHAT, { upload });
  record();
  const poll = { question: 'Sunday?', options: ['Yes', 'No'], anonymous: false };
  changeWork(CHAT, { options: { ...PLAIN, poll, sendAt: new Date('2030-01-01') } });
  const plan = {
    uri: keepFile(new Blob(['plan']), 'x'),
    name: 'plan.pdf',
    mimeType: 'application/pdf',
    size: 4,
  };
  holdUpload('plan', plan);
  const waiting = { key: 'plan', name: plan.name, uri: plan.uri, pct: 40, error: null, media: false };
  changeFiles(CHAT, () => ({ done: [photo], pending: [waiting] }));
  await waitFor(async () => expect(await storedKeys()).toHaveLength(3));

  dropAccount();
  expect(workOf(CHAT).take).toBeNull();
  await keepMessage(CHAT, { upload });
  const { take, options } = workOf(CHAT);
  expect(keptFile(take!.uri)).toBeDefined();
  expect(take).toMatchObject({ ms: 4000, uri: expect.stringMatching(/#voice\.webm$/) });
  expect(options).toMatchObject({ poll, sendAt: new Date('2030-01-01') });
  expect(filesOf(CHAT).done).toEqual([photo]);
  expect(upload).toHaveBeenCalledWith(expect.objectContaining({ name: 'plan.pdf', size: 4 }));

  changeWork(CHAT, { take: null, options: PLAIN });
  changeFiles(CHAT, () => ({ done: [] }));
  await waitFor(async () => expect(await storedKeys()).toEqual([]));
});

test('a file that is looked at before it goes up again is still there', async () => {
  dropAccount();
  await keepMessage(CHAT, { upload });
  const uri = keepFile(new Blob(['plan']), 'x');
  holdUpload('plan', { uri, name: 'plan.pdf', mimeType: 'application/pdf', size: 4 });
  changeFiles(CHAT, () => ({
    pending: [{ key: 'plan', name: 'plan.pdf', uri, pct: 0, error: 'No network', media: false }],
  }));
  await waitFor(async () => expect(await storedKeys()).toHaveLength(2));
  dropAccount();
  await keepMessage(CHAT, { upload: (file) => whilePreparing(CHAT, () => new Promise(() => {}), file) });
  changeWork(CHAT, { options: { ...PLAIN, silent: true } });
  await waitFor(async () => expect(await stored()).toMatch(/"silent":true/));
  expect(await storedKeys()).toHaveLength(2);
});

test('a voice note that arrived leaves the files and the poll beside it', async () => {
  dropAccount();
  await keepMessage(CHAT, { upload });
  record();
  const { uri } = workOf(CHAT).take!;
  const note = { kind: 'audio', assetId: 'note', name: 'voice.webm' } as const;
  changeFiles(CHAT, () => ({ done: [photo, note], locals: { note: { uri, size: 5 } } }));
  changeWork(CHAT, { holding: [{}], isTakeLeaving: true, options: { ...PLAIN, silent: true } });
  await waitFor(async () => expect(await stored()).toMatch(/"leftAt":\d/));
  dropAccount();
  const said = [{ id: 'm', body: null, attachments: ['note'] }];
  await keepMessage(CHAT, { upload, mine: { known: () => said, read: async () => said } });
  expect(filesOf(CHAT).done).toEqual([photo]);
  expect(workOf(CHAT)).toMatchObject({ take: null, options: { silent: true } });
});

test.each([
  ['leaves the composer when it had arrived', ['photo'], []],
  ['waits there when it had not', ['another'], [photo]],
])('a message that was on its way as the app ended %s', async (_, sent, left) => {
  dropAccount();
  await keepMessage(CHAT, { upload });
  changeFiles(CHAT, () => ({ done: [photo] }));
  changeWork(CHAT, { holding: [{}] });
  await waitFor(async () => expect(await stored()).toMatch(/"leftAt":\d/));
  // Its answer was lost.
  changeWork(CHAT, { holding: [], options: { ...PLAIN, silent: true } });
  await waitFor(async () => expect(await stored()).toMatch(/"silent":true/));
  dropAccount();
  const said = [{ id: 'm', body: null, attachments: sent.map((assetId) => ({ assetId })) }];
  await keepMessage(CHAT, { upload, mine: { known: () => said, read: async () => said } });
  expect(filesOf(CHAT).done).toEqual(left);
});

test.each([
  ['is gone when the chat has it', 0, undefined],
  ['is there when the chat has an older one of the same words', 86_400_000, 'Sunday?'],
])('a poll that was on its way as the app ended %s', async (_, age, left) => {
  dropAccount();
  await keepMessage(CHAT, { upload });
  const poll = { question: 'Sunday? ', options: ['Yes', 'No'], anonymous: false };
  changeWork(CHAT, { holding: [{}], options: { ...PLAIN, poll } });
  await waitFor(async () => expect(await stored()).toMatch(/"leftAt":\d/));
  dropAccount();
  const publishedAt = new Date(Date.now() - age).toISOString();
  const said = [{ id: 'm', body: null, poll: { question: 'Sunday?' }, publishedAt }];
  await keepMessage(CHAT, { upload, mine: { known: () => said, read: async () => said } });
  expect(workOf(CHAT).options.poll?.question.trim()).toBe(left);
});

test('files that may have arrived are there while nobody can tell, and are looked for before they go out', async () => {
  dropAccount();
  await keepMessage(CHAT, { upload });
  const plan = { ...photo, assetId: 'plan' };
  changeFiles(CHAT, () => ({ done: [photo, plan] }));
  changeWork(CHAT, { holding: [{}] });
  await waitFor(async () => expect(await stored()).toMatch(/"leftAt":\d/));
  dropAccount();
  const read = jest.fn(() => Promise.reject<Said[]>(new Error('No network')));
  jest.useFakeTimers();
  const kept = keepMessage(CHAT, { upload, mine: { known: () => undefined, read } });
  await jest.advanceTimersByTimeAsync(40_000);
  await kept;
  jest.useRealTimers();
  expect(filesOf(CHAT).done).toEqual([photo, plan]);
  await expect(lookUpOf(CHAT)!()).rejects.toThrow('No network');
  read.mockResolvedValue([{ id: 'm', body: null, attachments: ['photo'] }]);
  await lookUpOf(CHAT)!();
  expect(filesOf(CHAT).done).toEqual([plan]);
  expect(lookUpOf(CHAT)).toBeUndefined();
});

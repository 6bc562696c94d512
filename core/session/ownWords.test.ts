/** @jest-environment node */
import 'fake-indexeddb/auto';

import type { Account } from '@/contract/account';
import { storage } from '@/device/storage/storage';

import { OWN_WORDS, ownWords } from './ownWords';
import { useAuth } from './useAuth';

const signIn = (id: string) =>
  useAuth.setState({
    status: 'signedIn',
    session: { accessToken: '', refreshToken: '', account: { id } as Account },
  });
const signOut = () => useAuth.setState({ status: 'signedOut', session: null });

const chat = `${OWN_WORDS.typed}group.crew`;
const form = `${OWN_WORDS.formDrafts}riverside`;

test('unsent words wait for their writer, and nobody else finds them', async () => {
  signIn('asha');
  await ownWords.set(chat, 'between us');
  await ownWords.set(form, '["a plan"]');
  signOut();
  await ownWords.remove(chat);
  expect(await ownWords.get(chat)).toBeNull();

  signIn('ravi');
  expect([await ownWords.get(chat), await ownWords.get(form)]).toEqual([null, null]);
  await ownWords.set(chat, 'mine');
  signIn('asha');
  expect([await ownWords.get(chat), await ownWords.get(form)]).toEqual(['between us', '["a plan"]']);
  signOut();
  signIn('ravi');
  expect([await ownWords.get(chat), await ownWords.get(form)]).toEqual(['mine', null]);
});

test('words that could not be put away are shown to nobody', async () => {
  signIn('asha');
  await ownWords.set(chat, 'between us');
  const full = jest.spyOn(storage, 'keys').mockRejectedValueOnce(new Error('The disk is full'));
  signIn('ravi');
  expect(await ownWords.get(chat)).toBeNull();
  full.mockRestore();
  signIn('asha');
  expect(await ownWords.get(chat)).toBe('between us');
});

test('what an earlier version had on its way stands in its field again', async () => {
  const away = [{ text: 'On my way' }, { text: 'Typed', isBack: true }];
  await storage.set(`${OWN_WORDS.typed}away.group.tea`, JSON.stringify(away));
  await storage.set(`${OWN_WORDS.typed}group.tea`, 'Typed');
  signOut();
  signIn('asha');
  expect(await ownWords.get(`${OWN_WORDS.typed}group.tea`)).toBe('On my way\nTyped');
  expect(await ownWords.keys(`${OWN_WORDS.typed}away.`)).toEqual([]);
});

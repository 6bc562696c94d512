import { act, renderHook } from '@testing-library/react-native';

import { groupDraftKey, writeDraft } from '@/features/posts/writing/textDrafts';

import { useReplyTarget } from './useReplyTarget';

const question = { id: 'q', name: 'Asha', words: 'When do we meet?' };
const open = () => renderHook(() => useReplyTarget('crew'));

test('an answer that fails after its chat was left and opened anew is an answer again, until it arrives late', async () => {
  const first = await open();
  await act(async () => first.result.current.setReplyTo(question));
  await act(async () => first.result.current.setReplyTo(null));
  await first.unmount();
  const second = await open();
  await act(async () => first.result.current.giveBack(question));
  expect(second.result.current.replyTo).toEqual(question);
  await act(async () => first.result.current.takeBack(question));
  expect(second.result.current.replyTo).toBeNull();
});

test.each([
  ['with words waits with them', 'At six', question],
  ['without any is given up', '', null],
])('an answer %s when its chat is left', async (_, words, left) => {
  const first = await open();
  await act(async () => first.result.current.setReplyTo(question));
  writeDraft(groupDraftKey('crew'), words);
  await first.unmount();
  const second = await open();
  expect(second.result.current.replyTo).toEqual(left);
});

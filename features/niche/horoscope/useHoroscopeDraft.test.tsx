/*
 * Checks which openings bring a kept horoscope draft back. Each step mounts the hook anew, and the
 * steps share the phone's storage, so their order matters: what one leaves behind is what the next
 * one finds.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { sampleGroups } from '@/shell/gallery/sampleCommunities';

import type { PostGroup } from '../posts/usePostGroup';
import { useHoroscopeDraft } from './useHoroscopeDraft';

test('a horoscope that was begun for a paid group waits there, not in the one for everybody', async () => {
  const pick = jest.fn();
  const openIn = async (groupId?: string) => {
    const group = { ...sampleGroups[0]!, id: 'free' };
    const choice = { wanted: groupId, group, pick } as Partial<PostGroup> as PostGroup;
    const opened = await renderHook(() => useHoroscopeDraft('community', choice, groupId));
    // Reading the kept draft is asynchronous; without this wait the form could be changed before
    // the hook has its key, and then be overwritten.
    await act(() => new Promise((done) => void setTimeout(done, 50)));
    return opened;
  };
  const text = { leo: 'For those who pay.' };
  const paid = await openIn('paid');
  await act(() => paid.result.current.setForm((now) => ({ ...now, text })));
  await paid.unmount();

  const free = await openIn('free');
  expect([free.result.current.restored, free.result.current.form.text]).toEqual([false, {}]);
  await free.unmount();

  // Also from the page of the community's horoscope, which names no group.
  for (const from of ['paid', undefined]) {
    const again = await openIn(from);
    await waitFor(() => expect(again.result.current.restored).toBe(true));
    expect(again.result.current.form.text).toEqual(text);
    expect(pick).toHaveBeenLastCalledWith('paid');
    // The second round clears the draft, so that the opening after the loop finds nothing.
    if (from) await again.unmount();
    else await act(() => again.result.current.clear());
  }

  const fromPage = await openIn();
  expect(fromPage.result.current.restored).toBe(false);
  // No group is wanted here, so the draft is stored with group.id, 'free', and fits when that
  // group is opened.
  await act(() => fromPage.result.current.setForm((now) => ({ ...now, text })));
  await fromPage.unmount();
  expect((await openIn('free')).result.current.restored).toBe(true);
});

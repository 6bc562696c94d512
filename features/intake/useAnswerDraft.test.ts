/*
 * Checks that a draft comes back from device storage once the app's memory is dropped, but only
 * for the order it was written for, and without answers that the form no longer offers.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { IntakeForm } from '@/contract/intake';
import { dropAccount } from '@/core/cache/dropAccount';
import { storage } from '@/device/storage/storage';

import { useAnswerDraft } from './useAnswerDraft';

const stored = () => storage.get('zelmora.draft.intake.birth');

test('answers outlast an app that the phone ends, for their own order and as far as they are still asked for', async () => {
  const form = {
    id: 'birth',
    fields: [
      { key: 'place', type: 'text' },
      { key: 'sign', type: 'choice', options: ['Aries', 'Leo'] },
    ],
  } as unknown as IntakeForm;
  const open = (orderId: string, now = form) => renderHook(() => useAnswerDraft(now, {}, orderId));
  const { result } = await open('first');
  await act(async () => result.current.fieldProps.onChange('place', 'Nashik'));
  await act(async () => result.current.fieldProps.onChange('sign', 'Leo'));
  await waitFor(async () => expect(await stored()).toContain('Leo'));

  // The next run knows only what is stored.
  dropAccount();
  const [place, sign] = form.fields;
  // "Leo" is stored but no longer an option, so it has to fall away while "Nashik" stays.
  const changed = { ...form, fields: [place!, { ...sign!, options: ['Aries'] }] };
  const again = await open('first', changed);
  await waitFor(() => expect(again.result.current.draft).toEqual({ place: 'Nashik' }));

  dropAccount();
  const other = await open('second');
  // Gives a storage read time to finish: an empty draft would prove little if nothing had been
  // loaded yet.
  await act(async () => void (await stored()));
  expect(other.result.current.draft).toEqual({});
  await other.unmount();
  // Opening the form for the second order also ends what was kept for the first.
  await waitFor(async () => expect(await stored()).toBeNull());
});

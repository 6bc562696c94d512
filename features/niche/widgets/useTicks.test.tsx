/*
 * Checks that ticks on a routine survive a slow read from storage, stay with their own routine and
 * follow a step's words, not its place.
 */
import { act, renderHook } from '@testing-library/react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { dropSteps } from '@/core/cache/dropAccount';
import { storage } from '@/device/storage/storage';

import { useTicks } from './useTicks';

const key = `zelmora.routine.glow.${indiaDate()}`;

afterEach(() => jest.restoreAllMocks());

test('a tick made before the stored ones are read loses neither, and all go with the account', async () => {
  // The read is held open by hand, so that the press on Cream comes before the stored ticks. Once
  // it resolves, both count. The second Wash is "1 Wash" and stays open, and Mask, which is no
  // longer a step, is left out of what is written back.
  const read = Promise.withResolvers<string>();
  jest.spyOn(storage, 'get').mockReturnValueOnce(read.promise);
  const { result } = await renderHook(() => useTicks('glow', ['Wash', 'Cream', 'Wash']));
  await act(async () => result.current.toggle(1));
  await act(async () => read.resolve('["0 Wash","0 Mask"]'));
  expect(result.current).toMatchObject({ done: [true, true, false], count: 2 });
  expect(await storage.get(key)).toBe('["0 Wash","0 Cream"]');

  await dropSteps.marks();
  expect(await storage.get(key)).toBeNull();
});

test('another routine does not take over the ticks', async () => {
  const { result, rerender } = await renderHook((stepsKey: string) => useTicks(stepsKey, ['Wash', 'Cream']), {
    initialProps: 'am',
  });
  await act(async () => result.current.toggle(0));
  await rerender('pm');
  expect(result.current.count).toBe(0);
  await rerender('am');
  // Gives the read for 'am' time to settle, as going to another key dropped the ticks in memory.
  await act(async () => {});
  expect(result.current.done).toEqual([true, false]);
});

test('a warning that is put into a routine meanwhile is not ticked off', async () => {
  const { result, rerender } = await renderHook((steps: string[]) => useTicks('warned', steps), {
    initialProps: ['Wash', 'Acid'],
  });
  await act(async () => result.current.toggle(1));
  // Acid moves from place 1 to place 2 and takes its tick along.
  await rerender(['Wash', 'No acid after a peel', 'Acid']);
  expect(result.current.done).toEqual([false, false, true]);
});

/*
 * Checks that LinesField passes on just what fits its limits, and that a toast tells of a cut
 * unless only a trailing line break was lost.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { hideToast, useToasts } from '@/kit/dialogs/showToast';

import { LinesField } from './LinesField';

const TOLD = 'Only 2 lines of 8 letters fit here. Check that the end isn’t missing.';

test.each([
  ['Boil\nDrain\n', 'Boil\nDrain', undefined],
  ['Boil\nDrain\nServe', 'Boil\nDrain', TOLD],
  ['Boil and drain', 'Boil and', TOLD],
])('%j becomes %j, and what is cut off is told', async (pasted, kept, told) => {
  // The toast store outlives a case, so an earlier toast would be taken for this one's.
  hideToast();
  const change = jest.fn();
  await render(
    <LinesField label="Steps" hint="" text="" onChangeText={change} maxLines={2} lineLength={8} />,
  );
  await fireEvent.changeText(screen.getByLabelText('Steps'), pasted);
  expect(change).toHaveBeenCalledWith(kept);
  expect(useToasts.getState().shown?.text).toBe(told);
});

/*
 * Draws the settled fees with pared-down members and fees, then checks the titles on screen and
 * what a press on the undo button hands back.
 */
import { render, screen, userEvent } from '@testing-library/react-native';

import type { BatchFee, RosterPlace } from '@/contract/batches';

import { SettledFees } from './feeRows';

test('a teacher sees that two payments of the same days were for two months', async () => {
  const paid = { status: 'paid', amountPaise: 80_000, resolvedNote: null } as BatchFee;
  // Paid one day apart, so the month in the title is what tells them apart. 80,000 paise are shown
  // as ₹800.
  const fees = [
    { ...paid, id: 'october', period: '2027-10', paidAt: '2027-11-08T06:30:00.000Z' },
    { ...paid, id: 'november', period: '2027-11', paidAt: '2027-11-09T06:30:00.000Z' },
  ];
  // The alias differs from the name on purpose of the check: the titles are expected to begin with
  // "Riya".
  const riya = { placeId: 'riya', participantName: 'Riya', alias: 'Mita', fees } as RosterPlace;
  await render(<SettledFees members={[riya]} isMonthly isOwn={() => false} onUndo={jest.fn()} />);
  for (const title of ['Riya · November · ₹800', 'Riya · October · ₹800'])
    expect(screen.queryByText(title)).not.toBeNull();
});

test('whoever was let off by mistake is asked again, unless they have left', async () => {
  const fees = [{ status: 'waived', amountPaise: 80_000, period: '2027-10', resolvedAt: '2027-10-08' }];
  const place = (alias: string, status: string) =>
    ({ placeId: alias, alias, status, fees: [{ ...fees[0], id: alias }] }) as RosterPlace;
  const onUndo = jest.fn();
  const members = [place('Mita', 'active'), place('Dev', 'left')];
  await render(<SettledFees members={members} isMonthly isOwn={() => false} onUndo={onUndo} />);
  // `getByText` throws when it finds more than one match, so this line also proves that Dev, who
  // has left, gets no button.
  await userEvent.press(screen.getByText('Undo'));
  expect(onUndo).toHaveBeenCalledWith(members[0], members[0]!.fees[0]);
});

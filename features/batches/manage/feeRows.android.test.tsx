import { render, screen } from '@testing-library/react-native';

import type { BatchFee, RosterPlace } from '@/contract/batches';

import { SettledFees } from './feeRows';

test('a teacher sees that two payments of the same days were for two months', async () => {
  const paid = { status: 'paid', amountPaise: 80_000, resolvedNote: null } as BatchFee;
  const fees = [
    { ...paid, id: 'october', period: '2027-10', paidAt: '2027-11-08T06:30:00.000Z' },
    { ...paid, id: 'november', period: '2027-11', paidAt: '2027-11-09T06:30:00.000Z' },
  ];
  const riya = { placeId: 'riya', participantName: 'Riya', alias: 'Mita', fees } as RosterPlace;
  await render(<SettledFees members={[riya]} isMonthly isOwn={() => false} />);
  for (const title of ['Riya · November · ₹800', 'Riya · October · ₹800'])
    expect(screen.queryByText(title)).not.toBeNull();
});

import { render, screen } from '@testing-library/react-native';

import type { BatchFee } from '@/contract/batches';

import { ResolvedFeeRow } from './FeeRow';

test('whoever was let off a part reads which one, not a month', async () => {
  const fee = { status: 'waived', amountPaise: 50_000, period: '2027-04' } as BatchFee;
  await render(<ResolvedFeeRow fee={fee} oneTime part={{ n: 2, of: 2 }} />);
  expect(screen.queryByText('Part 2 of 2, ₹500: let off')).not.toBeNull();
});

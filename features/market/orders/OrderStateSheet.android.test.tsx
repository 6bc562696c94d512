import { render, screen } from '@testing-library/react-native';

import type { Order } from '@/contract/orders';

import { OrderStateSheet } from './OrderStateSheet';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

test.each([
  ['cancelled', 49_900, /If money left your account, it comes back/],
  ['failed', 49_900, /If money left your account, your bank sends it back/],
  ['cancelled', 0, /You were not charged/],
] as const)(
  'an order that is %s, of %d paise, promises only what is known',
  async (status, totalPaise, text) => {
    const items = [{ name: 'Pen', kind: 'physical' }];
    const order = { id: 'o', status, totalPaise, items, createdAt: '2026-01-05T06:00:00Z' } as Order;
    await render(<OrderStateSheet order={order} onClose={jest.fn()} />);
    expect(screen.getByText(text)).toBeTruthy();
  },
);

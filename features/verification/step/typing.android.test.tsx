import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';

import { BankStep } from './BankStep';
import { IdentityStep } from './IdentityStep';
import type { StepProps } from './StepFrame';

// The phone's own window, and a page of the router.
jest.mock('@/device/pictures/openPicker', () => ({}));
jest.mock('./StepFrame', () => ({
  NextBar: () => null,
  StepFrame: ({ children }: { children: ReactNode }) => children,
}));

test.each<[string, ComponentType<StepProps>, string]>([
  ['PAN', IdentityStep, 'abcde1234f'],
  ['IFSC', BankStep, 'hdfc'],
])(
  'what is typed as %s stays so: Android repeats letters that change under a keyboard',
  async (label, Step, typed) => {
    const client = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Infinity } } });
    await render(
      <QueryClientProvider client={client}>
        <Step goOn={jest.fn()} onBack={jest.fn()} />
      </QueryClientProvider>,
    );
    await fireEvent.changeText(screen.getByLabelText(label), typed);
    expect(screen.getByLabelText(label).props.value).toBe(typed);
  },
);

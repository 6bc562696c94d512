import { renderHook } from '@testing-library/react-native';

import { usePartSteps } from './usePartSteps';

test.each([
  ['2026-03-09T03:00:00Z', 'Due Tue 10 Mar · in 1 day'],
  ['2026-03-10T03:00:00Z', 'Due Tue 10 Mar'],
])('a part that is due at the end of 10 March reads at %s as %j', async (now, meta) => {
  const part = { label: '', amountPaise: 75_000, dueAt: '2026-03-10T18:29:00Z', paidAt: null, late: false };
  const { result } = await renderHook(() => usePartSteps({ instalments: [part] }, Date.parse(now))(null));
  expect(result.current).toMatchObject([{ meta }]);
});

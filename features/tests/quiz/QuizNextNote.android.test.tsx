/*
 * Renders the note from a seeded query cache in two time zones and checks that one opening moment
 * reads as the day and hour of each.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';
import { runInThisContext } from 'node:vm';

import { testsQuery } from '@/core/queries/tests';

import { QuizNextNote } from './QuizNextNote';

// Jest keeps an environment of its own, which the clock does not read.
const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);

afterEach(() => {
  // The zone belongs to the whole process, so it would leak into later tests.
  inZone('Asia/Kolkata');
  jest.useRealTimers();
});

// 20:00 UTC is 1:30 on 5 January in Kolkata, yet still 8 pm on the 4th in London.
test.each([
  ['Asia/Kolkata', 'Next quiz tomorrow at 1:30 am.'],
  ['Europe/London', 'Next quiz today at 8 pm.'],
])('in %s, the next quiz has the hour at which it opens there', async (zone, words) => {
  // Set before the cache is filled, so that the entry's age is zero.
  jest.useFakeTimers({ now: new Date('2027-01-04T12:00:00Z') });
  const client = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, gcTime: Infinity } } });
  const quiz = { kind: 'daily_quiz', groupId: 'g', opensAt: '2027-01-04T20:00:00Z' };
  client.setQueryData(testsQuery('c').queryKey, [quiz] as never);
  inZone(zone);
  await render(
    <QueryClientProvider client={client}>
      <QuizNextNote communityId="c" groupId="g" />
    </QueryClientProvider>,
  );
  expect(screen.getByText(words)).toBeTruthy();
});

import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen } from '@testing-library/react-native';

import type { IntakeAnswerItem } from '@/contract/intake';
import { myIntakeAnswerByIdQuery } from '@/core/queries/intake';

import { AnswersCard } from './AnswersCard';

const item = (key: string, type: IntakeAnswerItem['type'], value: string): IntakeAnswerItem => ({
  key,
  type,
  value,
  label: `${key}?`,
  required: true,
  section: null,
});
const matter = item('describe_your_matter', 'long_text', 'My landlord keeps the deposit');

test.each([
  ['a lawyer’s own questions', [item('court', 'choice', 'Kochi'), matter], ['Kochi', matter.value]],
  [
    'birth details beside a question of their own',
    [item('dob', 'date', '1990-05-17'), matter],
    [matter.value],
  ],
  ['what the question is known by', [item('question', 'text', 'When?'), matter], ['When?']],
  ['nothing', [], ['No answers came with this chat.']],
])('an adviser reads %s before the minutes run', async (_, items, told) => {
  const client = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Infinity } } });
  const answer = { id: 'a', updatedAt: '', memberName: null, alias: null, memberAvatarKey: null };
  client.setQueryData(myIntakeAnswerByIdQuery('c', 'a').queryKey, { ...answer, forItem: null, items });
  await render(
    <QueryClientProvider client={client}>
      <AnswersCard communityId="c" answerId="a" first="Anu" askedAt="2027-01-01" tight />
    </QueryClientProvider>,
  );
  for (const words of told) expect(screen.getByText(words as string, { exact: false })).toBeOnTheScreen();
  expect(screen.queryAllByText(/No answers came/)).toHaveLength(items.length ? 0 : 1);
});

/*
 * Checks the sums of a vote and the choice of look tags on plain data, without network or screen.
 */
import { piecesOf } from './lookPieces';
import { withVote } from './pickEdits';

const comparison = (myVote: string | null) => ({
  id: 'torches',
  question: '',
  myVote,
  totalVotes: 3,
  options: [2, 1].map((votes, at) => ({
    id: 'AB'.charAt(at),
    label: '',
    pricePaise: null,
    pickId: null,
    votes,
    percent: 0,
  })),
});

// From votes of 2 and 1, moving A to B gives 1 and 2 of 3; a new vote for B gives 2 and 2 of 4.
test.each([
  ['moves', 'A', 3, [33, 67]],
  ['is added', null, 4, [50, 50]],
])('a vote %s', (_, before, total, percents) => {
  const { totalVotes, options, myVote } = withVote(comparison(before), 'B');
  expect([myVote, totalVotes, options.map(({ percent }) => percent)]).toEqual(['B', total, percents]);
});

test('of a look only the tags with a name and a link are pieces', () => {
  // The first has no fields, the second no link.
  const tags = [null, { product: 'Belt' }, { product: 'Scarf', url: 'https://example.com', x: 0.2, y: 0.4 }];
  expect(piecesOf({ id: 'post', payload: { type: 'look', imageAssetId: 'photo', tags } })).toMatchObject([
    { product: 'Scarf', pricePaise: null, pickId: null, x: 0.2 },
  ]);
});

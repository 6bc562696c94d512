import { type GatedQuery, memberGate, pageGate } from './pageGate';

const query = (parts: Partial<GatedQuery>): GatedQuery => ({
  data: undefined,
  isError: 'error' in parts,
  error: null,
  fetchStatus: 'fetching',
  ...parts,
});

test.each([
  [
    'a record whose refresh failed',
    query({ data: { id: 1 }, error: { status: 500 } }),
    'ready',
    'members-only',
  ],
  ['a first answer', query({}), 'loading', 'loading'],
  ['an answer that waits for the network', query({ fetchStatus: 'paused' }), 'failed', 'failed'],
  ['a refusal', query({ error: { status: 404 } }), 'members-only', 'members-only'],
  ['a broken server', query({ error: { status: 500 } }), 'failed', 'failed'],
  ['no answer', query({ error: { status: 0 } }), 'failed', 'failed'],
  ['an error of our own', query({ error: new Error('x') }), 'failed', 'failed'],
])('%s', (_, state, page, stranger) => {
  expect(pageGate(state)).toBe(page);
  expect(memberGate(state, false)).toBe(stranger);
  expect(memberGate(state, true)).toBe('ready');
});

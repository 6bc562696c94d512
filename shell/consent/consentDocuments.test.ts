import type { ConsentDocument } from '@/contract/consent';
import { shell } from '@/strings/en/shell';

import { consentAsk, dueDocuments, legalUrl, metaOf } from './consentDocuments';

const document = (key: string): ConsentDocument => ({
  key,
  version: '3',
  title: key,
  url: '',
  effectiveAt: '2025-03-04T20:00:00.000Z',
});
const due = ['privacy', 'terms', 'shipping_policy', 'creator_agreement', 'refund_policy'].map(document);

test('the weightiest document comes first, and creators alone sign theirs', () => {
  const keys = (isCreator: boolean) => dueDocuments({ due }, isCreator).map(({ key }) => key);
  const forAll = ['terms', 'privacy', 'shipping_policy', 'refund_policy'];
  expect(keys(true)).toEqual(['creator_agreement', ...forAll]);
  expect(keys(false)).toEqual(forAll);
});

const soon = '2026-02-01T00:00:00.000Z';
const past = '2025-12-01T00:00:00.000Z';
const known = [document('terms')];

test.each([
  ['nothing due', known, [], past, null],
  ['a change that can wait', known, ['terms'], soon, { kind: 'note' }],
  ['a change whose time has come', known, ['terms'], past, { kind: 'page', deadline: null, canWait: false }],
  ['a first acceptance', [], ['terms'], soon, { kind: 'page', deadline: soon, canWait: true }],
  [
    'a new creator agreement',
    known,
    ['creator_agreement'],
    soon,
    { kind: 'page', deadline: soon, canWait: true },
  ],
])('%s', (_, accepted, keys, requiredFrom, ask) => {
  const documents = keys.map(document);
  const now = Date.parse('2026-01-01T00:00:00.000Z');
  expect(consentAsk({ accepted, due: documents, requiredFrom }, documents, now)).toEqual(ask);
});

test('dates of documents are English and by the day in India', () => {
  expect(metaOf(document('terms'), false, shell.edge)).toBe('From 5 Mar 2025');
  expect(metaOf(document('terms'), true, shell.edge)).toBe('Updated 5 Mar');
});

test.each([
  ['https://x/terms', 'hi', 'https://x/terms?lang=hi'],
  ['https://x/terms?v=2', 'hi', 'https://x/terms?v=2&lang=hi'],
  ['https://x/terms', 'en', 'https://x/terms'],
] as const)('%s in %s is %s', (url, locale, full) => {
  expect(legalUrl(url, locale)).toBe(full);
});

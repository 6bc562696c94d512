/*
 * Checks leadsTo with one alert whose link changes from case to case, against the path and
 * parameters of an open page.
 */
import { leadsTo } from './PageAlertsSeen';

/**
 * The link and the community are all that leadsTo reads; the other fields merely complete the
 * type.
 */
const told = (link: string | null, communityId: string | null = 'c') =>
  ({
    id: 'n',
    type: 'order.paid',
    title: '',
    body: '',
    readAt: null,
    createdAt: '',
    link,
    communityId,
  }) as const;

// Only parameters that the link names must match: the extra id in the second case does no harm,
// while ticketId "u" against "t" does.
test.each([
  ['its own page', '/community/c/market/orders/o', '/community/c/market/orders/o', {}, true],
  [
    'a page that its link names without the community',
    '/events/e',
    '/community/c/events/e',
    { id: 'c' },
    true,
  ],
  ['a page whose name holds a colon', '/whats-on/event%3Ae', '/whats-on/event:e', {}, true],
  ['a tab of a page', '/community/c/support?ticketId=t', '/community/c/support', { ticketId: 't' }, true],
  ['another tab', '/community/c/support?ticketId=t', '/community/c/support', { ticketId: 'u' }, false],
  ['a page below it', '/community/c/market', '/community/c/market/orders', {}, false],
  ['the web', 'https://example.com/help', '/help', {}, false],
  ['nowhere', null, '/help', {}, false],
])('an alert is read at the page that it leads to: %s', (_, link, path, params, isRead) => {
  expect(leadsTo(told(link), path, params)).toBe(isRead);
});

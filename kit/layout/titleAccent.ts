const inCommunity: Record<string, string> = {
  '/new-post': 'post',
  '/growth/calendar': 'calendar',
  '/join-requests': 'requests',
  '/plans': 'pricing',
  '/made-to-order': 'requests',
  '/moderation-queue': 'appeals',
  '/settings': 'settings',
  '/offer': 'offer',
  '/niche/paid': 'questions',
  '/courses/new': 'course',
};

const inApp: Record<string, string> = { '/growth/brand-deals': 'deals', '/growth/media-kit': 'kit' };

const byTitle: Record<string, string> = {
  '1:1 bookings': 'bookings',
  'Paid questions': 'questions',
  'Rules and appeals': 'appeals',
  'Scan tickets': 'tickets',
  'What you offer': 'offer',
  'Work requests': 'requests',
  'Brand deals': 'deals',
  'Media kit': 'kit',
  'Join requests': 'requests',
  'Content calendar': 'calendar',
  'Community settings': 'settings',
  'Plans and pricing': 'pricing',
  'New post': 'post',
  'New course': 'course',
  'New event': 'event',
  'My plan': 'plan',
  'Your ticket': 'ticket',
  'Send a quote': 'quote',
  'Pick a time': 'time',
  'Call booked': 'booked',
  'Pay for your call': 'call',
  'Before the call': 'call',
  'Quick check': 'check',
};

const wordIn = (table: Record<string, string>, key: string) =>
  Object.hasOwn(table, key) ? (table[key] ?? null) : null;

const withoutGroups = (path: string) => path.replace(/(^|\/)\([^)/]*\)(?=\/|$)/g, '');

/** The word of a screen's title that is set apart, by the screen's path. */
export function titleAccentAtPath(path: string) {
  const plain = withoutGroups(path.replace(/\?.*$/s, '')).replace(/\/+$/, '');
  const part = /^\/community\/[^/]+(\/.+)$/.exec(plain)?.[1];
  return part ? wordIn(inCommunity, part) : wordIn(inApp, plain);
}

export const titleAccent = (path: string, title: string) =>
  titleAccentAtPath(path) ?? wordIn(byTitle, title.trim());

/** What `titleAccent` can look up when only the name of a screen's route is known. */
export function routeAccentPath(routeName: string, community: boolean) {
  const path = withoutGroups(routeName)
    .replace(/^\/+/, '')
    .replace(/(^|\/)index$/, '');
  return `${community ? '/community/_' : ''}/${path}`;
}

import type { LinkKind } from '@/contract/profile';

export const LINK_KINDS: readonly LinkKind[] = [
  'instagram',
  'youtube',
  'x',
  'linkedin',
  'whatsapp',
  'telegram',
  'github',
  'facebook',
  'threads',
  'pinterest',
  'tiktok',
  'snapchat',
  'website',
  'other',
];

/** Offered first, for a quick add. */
export const QUICK_KINDS: readonly LinkKind[] = [
  'instagram',
  'youtube',
  'whatsapp',
  'telegram',
  'x',
  'website',
];

/** Offered for adding, in this order; an address on GitHub is recognised by itself. */
export const ADD_ORDER: readonly LinkKind[] = [
  'instagram',
  'youtube',
  'whatsapp',
  'telegram',
  'x',
  'facebook',
  'linkedin',
  'threads',
  'pinterest',
  'tiktok',
  'snapchat',
  'website',
  'other',
];

/** Networks whose pages are found by a username. */
export type UsernameKind = Exclude<LinkKind, 'whatsapp' | 'website' | 'other'>;

export const WHATSAPP_HOST = 'wa.me';

/** A profile's address up to the username, without its scheme. */
export const USERNAME_PREFIX: Record<UsernameKind, string> = {
  instagram: 'instagram.com/',
  x: 'x.com/',
  youtube: 'youtube.com/@',
  telegram: 't.me/',
  facebook: 'facebook.com/',
  threads: 'threads.net/@',
  pinterest: 'pinterest.com/',
  tiktok: 'tiktok.com/@',
  snapchat: 'snapchat.com/add/',
  linkedin: 'linkedin.com/in/',
  github: 'github.com/',
};

interface UsernameRule {
  username: RegExp;
  /** Hosts on which a stored address is a profile's. */
  hosts: RegExp;
  /** A first part of the path that is no username. */
  pathWord?: RegExp;
}

export const USERNAME_RULES: Record<UsernameKind, UsernameRule> = {
  instagram: { username: /^[a-z0-9._]{1,30}$/i, hosts: /^instagram\.com$/ },
  x: { username: /^[a-z0-9_]{1,15}$/i, hosts: /^(x|twitter)\.com$/ },
  youtube: {
    username: /^[a-z0-9._-]{1,100}$/i,
    hosts: /^(m\.)?youtube\.com$/,
    pathWord: /^(c|user)$/i,
  },
  telegram: { username: /^[a-z0-9_]{1,32}$/i, hosts: /^(t|telegram)\.me$/ },
  // The page of those without a name there tells them by what follows.
  facebook: {
    username: /^(?!profile\.php$)[a-z0-9.]{5,50}$/i,
    hosts: /^(m\.)?(facebook|fb)\.com$/,
  },
  threads: { username: /^[a-z0-9._]{1,30}$/i, hosts: /^threads\.(net|com)$/ },
  pinterest: {
    username: /^[a-z0-9_]{3,30}$/i,
    hosts: /^([a-z]{2}\.)?pinterest\.(com|co\.[a-z]{2}|[a-z]{2})$/,
  },
  tiktok: { username: /^[a-z0-9._]{2,24}$/i, hosts: /^tiktok\.com$/ },
  snapchat: { username: /^[a-z][a-z0-9._-]{2,14}$/i, hosts: /^snapchat\.com$/, pathWord: /^add$/i },
  linkedin: { username: /^[a-z0-9-]{3,100}$/i, hosts: /^([a-z]{2}\.)?linkedin\.com$/, pathWord: /^in$/i },
  github: { username: /^[a-z0-9-]{1,39}$/i, hosts: /^github\.com$/ },
};

export const isUsernameKind = (kind: LinkKind): kind is UsernameKind => kind in USERNAME_PREFIX;

/** Kinds of which a page may hold several links. */
export const isRepeatKind = (kind: LinkKind) => kind === 'website' || kind === 'other';

const KINDS_OF_HOSTS: readonly [LinkKind, RegExp][] = [
  ['instagram', /(^|\.)instagram\.com$|^instagr\.am$/],
  ['youtube', /(^|\.)youtube\.com$|^youtu\.be$/],
  ['x', /(^|\.)(x|twitter)\.com$/],
  ['linkedin', /(^|\.)linkedin\.com$|^lnkd\.in$/],
  ['whatsapp', /(^|\.)whatsapp\.com$|^wa\.me$/],
  ['telegram', /(^|\.)telegram\.(me|org)$|^t\.me$/],
  ['github', /(^|\.)github\.com$/],
  ['facebook', /(^|\.)(facebook|fb)\.com$|^fb\.me$/],
  ['threads', /(^|\.)threads\.(net|com)$/],
  ['pinterest', /(^|\.)pinterest\.(com|co\.[a-z]{2}|[a-z]{2})$|^pin\.it$/],
  ['tiktok', /(^|\.)tiktok\.com$/],
  ['snapchat', /(^|\.)snapchat\.com$/],
];

/** The host of an address as it names a network: without "www.", in lower case. */
export const networkHost = (address: string) =>
  address
    .trim()
    .toLowerCase()
    .replace(/^[a-z]+:\/\//, '')
    .split(/[/?#]/, 1)[0]!
    .replace(/^www\./, '');

export function kindFromUrl(address: string): LinkKind {
  const host = networkHost(address);
  const known = KINDS_OF_HOSTS.find(([, hosts]) => hosts.test(host));
  return known?.[0] ?? (host.includes('.') ? 'website' : 'other');
}

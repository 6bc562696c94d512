import type { LinkKind } from '@/contract/profile';

import {
  isUsernameKind,
  kindFromUrl,
  USERNAME_PREFIX,
  USERNAME_RULES,
  type UsernameKind,
  WHATSAPP_HOST,
} from './linkKinds';

export type LinkProblem = 'empty' | 'username' | 'phone' | 'url';
export type LinkCheck = { ok: true; url: string; kind: LinkKind } | { ok: false; reason: LinkProblem };

const SCHEME = /^[a-z]+:\/\//i;
const WEB_SCHEME = /^https?:\/\//i;
const HOST = /^([a-z0-9-]+\.)+[a-z]{2,}$/i;
export const TEN_DIGITS = /^\d{10}$/;

export const hasScheme = (address: string) => SCHEME.test(address);
export const withScheme = (address: string) => (hasScheme(address) ? address : `https://${address}`);

const hostOf = (address: string) => address.replace(SCHEME, '').split(/[/?#:]/, 1)[0]!;

/** The parts of an address's path, without the host. */
export const pathParts = (address: string) =>
  address.trim().replace(SCHEME, '').split(/[?#]/, 1)[0]!.split('/').slice(1).filter(Boolean);

/** The bare username in what was typed or pasted. */
export function cleanUsername(kind: UsernameKind, text: string) {
  let name = text.trim();
  if (hasScheme(name) || kindFromUrl(name) === kind) {
    const [first = '', second = ''] = pathParts(name);
    name = USERNAME_RULES[kind].pathWord?.test(first) ? second : first;
  }
  return name.replace(/^@+/, '').split(/[/?#]/, 1)[0]!.trim();
}

const ABROAD = /(?:\+|wa\.me\/)(?!\D*91)/i;

/** Ten digits of an Indian number, however it was written. One from abroad keeps its "+": it may have ten digits, too. */
export function cleanPhone(text: string) {
  const digits = text.replace(/\D/g, '');
  if (ABROAD.test(text)) return `+${digits}`;
  return digits.replace(/^91(?=\d{10}$)/, '').replace(/^0(?=\d{10}$)/, '');
}

export const phoneUrl = (phone: string) => `https://${WHATSAPP_HOST}/91${phone}`;
export const usernameUrl = (kind: UsernameKind, name: string) => `https://${USERNAME_PREFIX[kind]}${name}`;

/** A free address with its detected kind. Only web pages: other schemes run things in the visitor's browser. */
export function addressLink(text: string): LinkCheck {
  const address = text.replace(/\s/g, '');
  if (!address) return { ok: false, reason: 'empty' };
  if (!HOST.test(hostOf(address)) || (hasScheme(address) && !WEB_SCHEME.test(address)))
    return { ok: false, reason: 'url' };
  return { ok: true, url: withScheme(address), kind: kindFromUrl(address) };
}

export function usernameLink(kind: UsernameKind, text: string): LinkCheck {
  const name = cleanUsername(kind, text);
  if (!name) return { ok: false, reason: 'empty' };
  if (!USERNAME_RULES[kind].username.test(name)) return { ok: false, reason: 'username' };
  return { ok: true, kind, url: usernameUrl(kind, name) };
}

/** The address for a kind, from what was typed. */
export function quickLink(kind: LinkKind, text: string): LinkCheck {
  if (!text.trim()) return { ok: false, reason: 'empty' };
  if (isUsernameKind(kind)) return usernameLink(kind, text);
  if (kind !== 'whatsapp') return addressLink(text);
  const phone = cleanPhone(text);
  return TEN_DIGITS.test(phone) ? { ok: true, kind, url: phoneUrl(phone) } : { ok: false, reason: 'phone' };
}

const ENDINGS = new Set(['com', 'in', 'co', 'org', 'net', 'io', 'me', 'app', 'dev', 'ai', 'xyz']);

/** A label made from the name of the site. */
export function titleFromAddress(address: string) {
  const labels = hostOf(address.trim())
    .toLowerCase()
    .replace(/^www\./, '')
    .split('.')
    .filter(Boolean);
  if (labels.length < 2) return '';
  while (labels.length > 1 && ENDINGS.has(labels.at(-1)!)) labels.pop();
  const name = labels.at(-1)!;
  return name[0]!.toUpperCase() + name.slice(1);
}

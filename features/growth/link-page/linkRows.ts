import type { LinkKind, ProfileLink } from '@/contract/profile';

import {
  addressLink,
  cleanPhone,
  hasScheme,
  type LinkProblem,
  pathParts,
  phoneUrl,
  TEN_DIGITS,
  titleFromAddress,
  usernameUrl,
  withScheme,
} from './linkAddress';
import {
  isRepeatKind,
  isUsernameKind,
  LINK_KINDS,
  networkHost,
  USERNAME_PREFIX,
  USERNAME_RULES,
} from './linkKinds';

/** One link as an editor holds it. */
export interface LinkEditRow {
  kind: LinkKind;
  label: string;
  /** A username, ten digits, or an address without "https://". */
  value: string;
  /** `value` is a whole address. */
  free: boolean;
  description?: string;
}

const HTTPS = /^https:\/\//i;
const WHATSAPP_LINK = /^(?:https?:\/\/)?(?:api\.)?wa\.me\/91(\d{10})\/?$/i;

export const emptyRow = (kind: LinkKind): LinkEditRow => ({
  kind,
  label: '',
  value: '',
  free: !isUsernameKind(kind) && kind !== 'whatsapp',
});

/** The fixed text before a row's input. An address that is not https brings its own beginning. */
export function prefixOf({ kind, value, free }: LinkEditRow) {
  if (!free && isUsernameKind(kind)) return USERNAME_PREFIX[kind];
  if (!free && kind === 'whatsapp') return '+91';
  return hasScheme(value) ? '' : 'https://';
}

export function rowFromLink(link: Pick<ProfileLink, 'url'> & Partial<ProfileLink>): LinkEditRow {
  const kind = LINK_KINDS.find((known) => known === link.kind) ?? 'other';
  const url = link.url.trim();
  const told = { kind, label: link.label ?? '', ...(link.description && { description: link.description }) };
  const asAddress = { ...told, value: url.replace(HTTPS, ''), free: true };
  if (kind === 'whatsapp') {
    const phone = WHATSAPP_LINK.exec(url)?.[1];
    return phone ? { ...told, value: phone, free: false } : asAddress;
  }
  if (!isUsernameKind(kind)) return asAddress;
  const { hosts, username, pathWord } = USERNAME_RULES[kind];
  const parts = pathParts(url);
  if (parts[0] && pathWord?.test(parts[0])) parts.shift();
  const [part = ''] = parts;
  const isBehindAt = USERNAME_PREFIX[kind].endsWith('@');
  const name = isBehindAt ? part.replace(/^@/, '') : part;
  const isProfile =
    hosts.test(networkHost(url)) &&
    parts.length === 1 &&
    (!isBehindAt || part.startsWith('@')) &&
    username.test(name);
  return isProfile ? { ...told, value: name, free: false } : asAddress;
}

const LOOKS_PASTED = /\.[a-z]{2,}\//i;

/** What a row holds now. A pasted address that is no profile, as that of a film or a group, stays as it is. */
export function typedInto({ kind, free }: LinkEditRow, typed: string): Pick<LinkEditRow, 'value' | 'free'> {
  const text = typed.trim();
  // Once it is empty, it takes a name or a number again.
  if (free) return { value: text.replace(HTTPS, ''), free: text !== '' || emptyRow(kind).free };
  if (hasScheme(text) || LOOKS_PASTED.test(text)) {
    const pasted = rowFromLink({ kind, url: text });
    return { value: pasted.value, free: pasted.free };
  }
  if (isUsernameKind(kind)) return { value: typed.replace(/\s/g, '').replace(/^@+/, ''), free };
  const digits = typed.replace(/\D/g, '');
  const isWhole = typed.includes('+') || /^\s*0/.test(typed) || digits.length > 10;
  return { value: isWhole ? cleanPhone(typed) : digits, free };
}

/** What is wrong with a row; an empty one is left out when saving. */
export function rowProblem({ kind, value, free }: LinkEditRow): LinkProblem | null {
  const text = value.trim();
  if (!text) return null;
  if (free) return addressLink(value).ok ? null : 'url';
  if (isUsernameKind(kind)) return USERNAME_RULES[kind].username.test(text) ? null : 'username';
  return TEN_DIGITS.test(text) ? null : 'phone';
}

export function urlOfRow({ kind, value, free }: LinkEditRow) {
  if (!value.trim()) return '';
  if (free) return withScheme(value);
  return isUsernameKind(kind) ? usernameUrl(kind, value) : phoneUrl(value);
}

export const labelOfRow = (
  { kind, label, value }: LinkEditRow,
  channelNames: Partial<Record<LinkKind, string>>,
) => label.trim() || (isRepeatKind(kind) && titleFromAddress(value)) || channelNames[kind] || kind;

import type { en as everything } from './en';
import { account } from './en/account';
import { addPhone } from './en/addPhone';
import { aiA0 } from './en/aiA0';
import { authCalm } from './en/authCalm';
import { chatMedia } from './en/chatMedia';
import { commerce } from './en/commerce';
import { common } from './en/common';
import { consent } from './en/consent';
import { deletionScheduled } from './en/deletionScheduled';
import { discover } from './en/discover';
import { final1121Auth } from './en/final1121Auth';
import { final1121ChatsMe } from './en/final1121ChatsMe';
import { home } from './en/home';
import { newLookMe } from './en/newLookMe';
import { niche } from './en/niche';
import { offline } from './en/offline';
import { pasteLink } from './en/pasteLink';
import { rejoinWait } from './en/rejoinWait';
import { shareItem } from './en/shareItem';
import { shell } from './en/shell';
import { studio } from './en/studio';
import { suspended } from './en/suspended';
import { tabs } from './en/tabs';
import { uiKit } from './en/uiKit';
import { merge } from './merge';

type English = typeof everything;
type Table = Record<string, Record<string, unknown>>;

const RETRY_MS = 2000;

/** What the start page, home and everything around them say: a browser downloads it with the app. */
const opening = {
  account,
  addPhone,
  aiA0,
  authCalm,
  chatMedia,
  commerce,
  common,
  consent,
  deletionScheduled,
  discover,
  final1121Auth,
  final1121ChatsMe,
  home,
  newLookMe,
  niche,
  offline,
  pasteLink,
  rejoinWait,
  shareItem,
  shell,
  studio,
  suspended,
  tabs,
  uiKit,
} satisfies Partial<English>;

let rest: English | null = null;
let loading: Promise<void> | null = null;

/** Brings the texts of all other pages. Without network they are asked for again by whoever needs them. */
export function loadEnglish() {
  const later = () => new Promise((resolve) => setTimeout(resolve, RETRY_MS)).then(() => (loading = null));
  return (loading ??= import('./en')
    .then(({ en: table }) => void (rest = table), later)
    .then(() => undefined));
}

const tableOf = (areaOf: (area: string) => unknown) =>
  new Proxy({}, { get: (_, area) => (typeof area === 'string' ? areaOf(area) : undefined) });

/** A page that needs more than the opening texts is drawn when they are there, as it is with its code. */
export const en = tableOf((area) => {
  if (area in opening) return opening[area as keyof typeof opening];
  if (!rest) throw loadEnglish();
  return rest[area as keyof English];
}) as English;

/** Lays Hindi over English, each area when it is first read. */
export function layOver(base: Table, over: Table): Table {
  const areas = new Map<string, unknown>();
  return tableOf((area) => {
    if (!areas.has(area)) areas.set(area, merge(base[area]!, over[area]));
    return areas.get(area);
  }) as Table;
}

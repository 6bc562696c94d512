import { signOutSlots } from '@/core/session/signOutSlots';
import { useAuth } from '@/core/session/useAuth';
import { launchUrl } from '@/device/window/launchUrl';
import { storage } from '@/device/storage/storage';
import { tabStorage } from '@/device/storage/tabStorage';

import { useStartIntent } from '../landing/useStartIntent';
import { routeFromUrl } from './routeFromUrl';

const KEY = 'zelmora.pending-link';
const INVITE_KEY = 'zelmora.invite';
const LONGEST_WAIT_MS = 7 * 24 * 3_600_000;
const ROUTE_KEY = 'zelmora.came-for';
const ON_WAY_MS = 10 * 60_000;

/** Pages on the way in: the app may have been opened at one, but nobody is sent back there. */
const WAY_IN = /^\/(start|sign-in|sign-up|verify|forgot-password|set-password)(\/|$)/;

const isItemRoute = (route: string | null | undefined) => !!route?.startsWith('/open/');

let launched: string | null = null;
let pending: string | null = null;
let throughSignIn = false;
let lastWrite = Promise.resolve();

/** One after the other, so that a link kept last is the one that stays. */
const write = (change: () => Promise<void>) => (lastWrite = lastWrite.then(change).catch(() => undefined));

/** Keeps an item link until its person has signed in, also when the app is closed in between. */
export function setPendingLink(route: string) {
  pending = route;
  void write(() => storage.set(KEY, JSON.stringify({ route, at: Date.now() })));
}

export function clearPendingLink() {
  pending = null;
  void write(() => storage.remove(KEY));
}

const pathOf = (route: string) => route.split('?', 1)[0]!.replace(/\/+$/, '');

/** The page that the app was opened for, if that still counts; else the item link that waits. */
export const entryRoute = (): string | null =>
  launched && launched !== '/' && !WAY_IN.test(pathOf(launched)) ? launched : pending;

/** A reload on the way in finds it again. */
function setLaunched(route: string | null) {
  launched = route;
  tabStorage.set(ROUTE_KEY, route && `${Date.now()} ${route}`);
}

/** There is nothing at this address: nobody is led back there after signing in. */
export function forgetDeadRoute(path: string) {
  if (launched && pathOf(launched) === path) setLaunched(null);
}

/** What the person pressed: sign-in leads there, wherever the app was opened. */
export function comeBackTo(route: string) {
  setLaunched(route);
  if (isItemRoute(route)) setPendingLink(route);
}

/**
 * They pressed this after all: an invite that they only looked at before no longer counts, and for who begins something
 * of their own ("/") neither does a link that waits. Answers with what takes the press back, while nothing newer was
 * pressed.
 */
export function chooseRoute(route: string) {
  const { pendingJoinCode, setPendingJoinCode } = useAuth.getState();
  const before = launched;
  const waited = pending;
  setPendingJoinCode(null);
  comeBackTo(route);
  if (route === '/') clearPendingLink();
  return () => {
    if (launched !== route || useAuth.getState().pendingJoinCode) return;
    setLaunched(before);
    setPendingJoinCode(pendingJoinCode);
    if (waited && !pending) setPendingLink(waited);
  };
}

/** Forgets both, an invite, and whose "Join" was pressed. The next person on this phone has nothing to do with them. */
export function clearEntryRoute() {
  setLaunched(null);
  useAuth.getState().setPendingJoinCode(null);
  useStartIntent.getState().setJoins(null);
  clearPendingLink();
}

/** The next item opens for someone who signed in because of it. */
export const markLinkThroughSignIn = () => void (throughSignIn = true);

export function takeLinkThroughSignIn() {
  const was = throughSignIn;
  throughSignIn = false;
  return was;
}

/**
 * Phones reload a page by themselves: whoever is on the way in goes on for the same invite, or for what they pressed. A
 * page that was only opened is forgotten then. Signing in joins at once, so an invite that was left a while ago leads
 * nobody who finds the tab.
 */
function keptInTab(key: string, opened: string | null) {
  const [at, kept] = (tabStorage.get(key) ?? '').split(' ');
  const counts = opened !== null && WAY_IN.test(pathOf(opened)) && Date.now() - Number(at) < ON_WAY_MS;
  return (counts && kept) || null;
}

function keepInvite(opened: string | null) {
  const { pendingJoinCode, setPendingJoinCode } = useAuth.getState();
  const kept = keptInTab(INVITE_KEY, opened);
  useAuth.subscribe(({ pendingJoinCode: next }) =>
    tabStorage.set(INVITE_KEY, next && `${Date.now()} ${next}`),
  );
  setPendingJoinCode(pendingJoinCode ?? kept);
}

async function readLaunch() {
  const opened = routeFromUrl(await launchUrl());
  keepInvite(opened);
  // What was pressed meanwhile is the newer wish.
  launched ??= keptInTab(ROUTE_KEY, opened) ?? opened;
  if (launched && isItemRoute(launched)) setPendingLink(launched);
}

async function readStored() {
  const stored = await storage.get(KEY);
  if (!stored) return;
  const { route, at } = (JSON.parse(stored) ?? {}) as { route?: string; at?: number };
  if (pending) return;
  if (route && at && Date.now() - at < LONGEST_WAIT_MS) pending = route;
  else clearPendingLink();
}

signOutSlots.clearEntryRoute = clearEntryRoute;

/** What the app was opened with is known. */
export const entryRead = Promise.allSettled([readLaunch(), readStored()]);

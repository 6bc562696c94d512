import { screenPaths } from '@/contract/screenPaths';
import type { ScreenPart, ScreenView } from '@/contract/screens';
import { dropSteps } from '@/core/cache/dropAccount';

import { fetchScreenParts } from './fetchScreenParts';
import type { FetchParts, ScreenTarget } from './ScreenTarget';

const ARM_MS = 4000;
const WAIT_MS = 10_000;
const SERVE_MS = 10_000;

interface Read {
  key: string;
  waits: Set<string>;
  prefixes: string[];
  later?: () => string[];
  armedAt: number;
  fetch: () => Promise<ScreenPart[]>;
  pending: Promise<void> | null;
  parts: Map<string, ScreenPart> | null;
  settledAt: number | null;
  served: Set<string>;
  dropped: boolean;
  serveMs: number;
}

/** Reads whose path holds a name that the list cannot know. */
export const screenPrefixes = (screen: string, view: ScreenView) =>
  view === 'member' && (screen === 'hub' || screen === 'page') ? ['/v1/public/creators/'] : [];

const keyOf = (screen: string, communityId: string, view: ScreenView, groupId = '') =>
  `${screen}:${communityId}:${view}:${groupId}`;

const expects = (read: Read, path: string) =>
  read.waits.has(path) ||
  read.prefixes.some((prefix) => path.startsWith(prefix)) ||
  Boolean(read.later?.().includes(path));

const json = (status: number, body: unknown) =>
  new Response(JSON.stringify(body), { status, headers: { 'content-type': 'application/json' } });

function atMost(ms: number, work: Promise<void>) {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, ms);
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
}

/**
 * A screen that opens asks for many things at once. Its read is armed just before: the first of these requests
 * starts one combined call, the others wait for it, and each is answered from it once.
 */
export class ScreenReads {
  private reads: Read[] = [];

  constructor(
    private readonly fetchParts: FetchParts,
    private readonly now: () => number = () => Date.now(),
  ) {}

  /** Makes sure that a read stands ready. Sends nothing. */
  arm(screen: string, communityId: string, view: ScreenView = 'member', target: ScreenTarget = {}) {
    this.prune();
    const key = keyOf(screen, communityId, view, target.groupId);
    const held = this.find(key);
    if (held && (held.settledAt === null || held.parts)) return;
    this.reads = this.reads.filter((read) => read.key !== key);
    const { groupId, shell, extra = [] } = target;
    const mine = screen === 'me' || screen === 'chats' || screen === 'home';
    this.reads.push({
      key,
      waits: new Set([...screenPaths(screen, { communityId, view, groupId, shell }), ...(mine ? extra : [])]),
      prefixes: screenPrefixes(screen, view),
      later: target.later,
      armedAt: this.now(),
      fetch: () => this.fetchParts(screen, communityId, view, target),
      pending: null,
      parts: null,
      settledAt: null,
      served: new Set(),
      dropped: false,
      serveMs: target.serveMs ?? SERVE_MS,
    });
  }

  /** Arms only where there is no read at all, not even a failed one. */
  ensure(screen: string, communityId: string, view: ScreenView = 'member', target: ScreenTarget = {}) {
    this.prune();
    if (!this.find(keyOf(screen, communityId, view, target.groupId))) {
      this.arm(screen, communityId, view, target);
    }
  }

  /** Arms a read and starts it at once. */
  prime(screen: string, communityId: string, view: ScreenView = 'member', target: ScreenTarget = {}) {
    this.arm(screen, communityId, view, target);
    const read = this.find(keyOf(screen, communityId, view, target.groupId));
    if (read?.settledAt === null) void this.start(read);
    return read;
  }

  async primeRead(
    screen: string,
    communityId: string,
    view: ScreenView = 'member',
    target: ScreenTarget = {},
  ) {
    await this.prime(screen, communityId, view, target)?.pending;
  }

  /** Primes a read that may answer for longer than others. */
  warm(screen: string, communityId: string, view: ScreenView, target: ScreenTarget, serveMs: number) {
    const read = this.prime(screen, communityId, view, target);
    if (read) read.serveMs = Math.max(read.serveMs, serveMs);
  }

  /** Nothing older than a write may be shown after it. */
  drop() {
    for (const read of this.reads) read.dropped = true;
    this.reads = [];
  }

  /** Something has happened: what was asked before cannot tell of it. Reads that only stand ready stay. */
  dropBegun() {
    for (const read of this.reads) read.dropped = read.pending !== null;
    this.reads = this.reads.filter(({ dropped }) => !dropped);
  }

  /** A live event has changed what these paths answer: reads that have begun cannot tell of it. */
  outdate(paths: readonly string[]) {
    for (const { pending, served } of this.reads) if (pending) for (const path of paths) served.add(path);
  }

  /** The answer to a GET of this path and query, or null when the network has to give it. */
  async answer(path: string): Promise<Response | null> {
    this.prune();
    for (const read of this.reads) {
      if (read.settledAt === null) {
        if (!expects(read, path)) continue;
        await atMost(WAIT_MS, this.start(read));
      }
      const answer = this.serve(read, path);
      if (answer) return answer;
    }
    return null;
  }

  private find(key: string) {
    return this.reads.find((read) => read.key === key);
  }

  private start(read: Read) {
    read.pending ??= read
      .fetch()
      .then(
        (parts) => {
          read.parts = new Map(parts.map((part) => [part.path, part]));
        },
        () => undefined,
      )
      .then(() => {
        read.settledAt = this.now();
      });
    return read.pending;
  }

  private serve(read: Read, path: string) {
    const part = read.parts?.get(path);
    if (!part || read.dropped || read.settledAt === null) return null;
    if (this.now() - read.settledAt > read.serveMs) return null;
    if (part.status !== 200) return json(part.status, part.error ?? {});
    if (read.served.has(path)) return null;
    read.served.add(path);
    return json(200, part.body);
  }

  private prune() {
    const now = this.now();
    this.reads = this.reads.filter(({ settledAt, pending, armedAt, serveMs }) =>
      settledAt === null ? pending || now - armedAt <= ARM_MS : now - settledAt <= serveMs,
    );
  }
}

export const screenReads = new ScreenReads(fetchScreenParts);

dropSteps.screenReads = () => screenReads.drop();

import type { Rule } from './Rule';

export interface StormWishes {
  /** One call in so many goes wrong. */
  oneIn?: number;
  /** How often all sockets break. */
  cutEveryMs?: number;
  /** How long a slow call takes. */
  delayMs?: number;
}

const TROUBLES: Omit<Rule, 'path'>[] = [
  { status: 500, body: { code: 'server.error', message: 'Something went wrong' } },
  { drop: true },
  { delayMs: 1 },
  { lose: true },
];

/** Bad weather: calls fail, get lost or take long, and sockets break. Signing in still works. */
export class Storm {
  private calls = 0;
  private readonly timer: NodeJS.Timeout;

  constructor(
    private readonly wishes: StormWishes,
    cut: () => void,
  ) {
    this.timer = setInterval(cut, wishes.cutEveryMs ?? 4000);
  }

  trouble(url: string): Omit<Rule, 'path'> | undefined {
    const { oneIn = 5, delayMs = 2000 } = this.wishes;
    if (url.startsWith('/v1/auth/') || ++this.calls % oneIn) return undefined;
    const trouble = TROUBLES[(this.calls / oneIn) % TROUBLES.length];
    return trouble?.delayMs ? { delayMs } : trouble;
  }

  end() {
    clearInterval(this.timer);
  }
}

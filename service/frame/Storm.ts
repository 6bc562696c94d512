import type { Rule } from './Rule';

export interface StormWishes {
  /** One call in so many goes wrong. */
  oneIn?: number;
  /** How often all sockets break. */
  cutEveryMs?: number;
}

const TROUBLES: Omit<Rule, 'path'>[] = [
  { status: 500, body: { code: 'server.error', message: 'Something went wrong' } },
  { drop: true },
  { delayMs: 2000 },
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
    const { oneIn = 5 } = this.wishes;
    if (url.startsWith('/v1/auth/') || ++this.calls % oneIn) return undefined;
    return TROUBLES[(this.calls / oneIn) % TROUBLES.length];
  }

  end() {
    clearInterval(this.timer);
  }
}

import type { QueryClient } from '@tanstack/react-query';

import type { AuthSession } from '@/core/session/session';

export interface TaskAnswer {
  status: number;
  body?: unknown;
  /** The size of the answer, in characters. */
  bytes: number;
}

/** All that a run in the background works through. */
export interface TaskDeps {
  readSession: () => Promise<AuthSession | null>;
  readCache: () => Promise<string | null>;
  writeCache: (text: string) => Promise<void>;
  /** One GET; nothing when no answer came. */
  get: (path: string, accessToken: string) => Promise<TaskAnswer | null>;
  dataSaver: () => Promise<boolean>;
  live: () => QueryClient | undefined;
  now: () => number;
  readHabits?: () => Promise<string | null>;
}

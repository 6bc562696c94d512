import { createStore } from 'zustand';

import type { AnswerReveal } from '@/contract/tests';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { keepTrying } from '@/core/boot/keepTrying';
import { dropSteps } from '@/core/cache/dropAccount';
import { sameAccount } from '@/core/cache/sessionOwner';

import { type AnswerState, keepAnswers, type KeptAnswers, keptAnswers } from './keptAnswers';

interface Saving {
  answers: ReadonlyMap<string, AnswerState>;
  /** Questions whose newest answer the server has not confirmed. */
  pending: ReadonlySet<string>;
  reveals: Readonly<Record<string, AnswerReveal>>;
  /** An answer did not arrive at its first try. */
  isUnsent: boolean;
  /** The attempt is over on the server. */
  isOver: boolean;
}

interface SaverOptions {
  /** Answers that an earlier run of the app could not send. */
  kept?: KeptAnswers;
  send: (questionId: string, state: AnswerState) => Promise<{ reveal?: AnswerReveal }>;
  /** Stores those that have not arrived. */
  keep: (open: KeptAnswers) => void;
}

const NONE: AnswerState = { choice: null, marked: false };
const OVER = ['attempt.time_up', 'attempt.submitted'];

/**
 * Keeps the newest answers, and sends them until all have arrived or the attempt is over. Those of one question go out
 * one after the other, and each carries all of it: it is saved once the server has confirmed its newest state.
 */
export function createAnswerSaver({ kept = {}, send, keep }: SaverOptions) {
  const store = createStore<Saving>(() => ({
    answers: new Map(Object.entries(kept)),
    pending: new Set(Object.keys(kept)),
    reveals: {},
    isUnsent: Object.keys(kept).length > 0,
    isOver: false,
  }));
  const now = store.getState;
  const sending = new Map<string, Promise<void>>();
  const arrivedAt = new Map<string, number>();
  let stopTrying: (() => void) | null = null;
  let isStopped = false;

  function stop() {
    isStopped = true;
    stopTrying?.();
  }
  function setPending(pending: ReadonlySet<string>) {
    if (isStopped) return;
    store.setState({ pending, isUnsent: now().isUnsent && pending.size > 0 });
    keep(Object.fromEntries([...now().answers].filter(([id]) => pending.has(id))));
  }
  async function bringUp(id: string) {
    while (!isStopped) {
      const state = now().answers.get(id) ?? NONE;
      let problem: unknown;
      try {
        const { reveal } = await send(id, state);
        if (reveal) store.setState({ reveals: { ...now().reveals, [id]: reveal } });
      } catch (error) {
        problem = error;
      }
      if (isStopped) return;
      if (problem instanceof ApiError && OVER.includes(problem.code)) {
        stop();
        // What came too late goes nowhere.
        keep({});
        return store.setState({ isOver: true });
      }
      if (now().answers.get(id) !== state) continue;
      // An answer to a question that was taken out has nowhere to go, and holds nothing up.
      const isGone = problem instanceof ApiError && problem.code === 'attempt.not_found';
      if (problem && !isGone) {
        store.setState({ isUnsent: true });
        return tryAgain();
      }
      arrivedAt.set(id, Date.now());
      return setPending(new Set([...now().pending].filter((other) => other !== id)));
    }
  }
  function begin(id: string) {
    const running = sending.get(id) ?? bringUp(id).finally(() => sending.delete(id));
    sending.set(id, running);
    return running;
  }
  /** Sends what has not arrived; false when some still has not, though it would be taken. */
  async function flush() {
    await Promise.all([...now().pending].map(begin));
    return now().isOver || now().pending.size === 0;
  }
  function tryAgain() {
    const sendAll = async () => {
      if (!(await flush())) throw new Error('Some answers have not arrived');
    };
    stopTrying ??= keepTrying(sendAll, () => (stopTrying = null));
  }
  if (now().isUnsent) tryAgain();

  return {
    store,
    save(id: string, change: (state: AnswerState) => Partial<AnswerState>) {
      const state = now().answers.get(id) ?? NONE;
      store.setState({
        answers: new Map(now().answers).set(id, { ...state, ...change(state), at: Date.now() }),
      });
      setPending(new Set(now().pending).add(id));
      void begin(id);
    },
    /** Takes the answers that the server had at `askedAt`. What it got later, or has yet to get, lies over them. */
    goOn(had: ReadonlyMap<string, AnswerState>, askedAt: number) {
      const { answers, pending } = now();
      const newer = [...answers].filter(([id]) => pending.has(id) || (arrivedAt.get(id) ?? -1) >= askedAt);
      store.setState({ answers: new Map([...had, ...newer]) });
    },
    flush,
    stop,
  };
}

interface AttemptPath {
  communityId: string;
  attemptId: string;
}

/** By attempt. They outlive its page. */
const savers = new Map<string, ReturnType<typeof createAnswerSaver>>();

dropSteps.testAnswers = () => {
  for (const { stop } of savers.values()) stop();
  savers.clear();
};

/** The one saver of an attempt; a new one begins with what was kept. */
export function saverOf(path: AttemptPath, kept?: KeptAnswers | null) {
  const { attemptId } = path;
  const saver =
    savers.get(attemptId) ??
    createAnswerSaver({
      kept: kept ?? undefined,
      send: (questionId, { choice, marked, at }) =>
        answerOf(
          api.PUT('/v1/communities/{communityId}/attempts/{attemptId}/answers/{questionId}', {
            params: { path: { ...path, questionId } },
            // The clock may have been set back since.
            body: { choice, markedForReview: marked, agoMs: at && Math.max(0, Date.now() - at) },
          }),
        ),
      keep: (open) => keepAnswers(attemptId, open),
    });
  savers.set(attemptId, saver);
  return saver;
}

/** After a restart of the app: sends what was kept, also when the questions stay closed. */
export async function sendKept(path: AttemptPath) {
  const isSamePerson = sameAccount();
  const kept = await keptAnswers(path.attemptId);
  if (kept && isSamePerson()) await saverOf(path, kept).flush();
}

/** For an attempt that was handed in. */
export function endSaver(attemptId: string) {
  savers.get(attemptId)?.stop();
  savers.delete(attemptId);
  keepAnswers(attemptId, {});
}

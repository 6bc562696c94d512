import type { AnswerReveal } from '@/contract/tests';
import { ApiError } from '@/core/api/ApiError';

export interface AnswerState {
  choice: number | null;
  marked: boolean;
}

interface SaverOptions {
  opened: ReadonlyMap<string, AnswerState>;
  /** Questions whose answer an earlier visit could not send. */
  unsent?: readonly string[];
  send: (questionId: string, state: AnswerState) => Promise<{ reveal?: AnswerReveal }>;
  onChange: (answers: ReadonlyMap<string, AnswerState>, pending: ReadonlySet<string>) => void;
  onReveal: (questionId: string, reveal: AnswerReveal) => void;
  onFailed: () => void;
  /** The attempt is over on the server. */
  onEnded: () => void;
}

const NONE: AnswerState = { choice: null, marked: false };
const OVER = ['attempt.time_up', 'attempt.submitted'];

/**
 * Keeps the newest answers. Those of one question go out one after the other, and each carries all of it: it is
 * saved once the server has confirmed its newest state.
 */
export function createAnswerSaver(options: SaverOptions) {
  let answers = options.opened;
  const pending = new Set(options.unsent);
  const sending = new Map<string, Promise<void>>();
  let isOver = false;
  const tell = () => options.onChange(answers, new Set(pending));

  async function bringUp(id: string) {
    for (;;) {
      const state = answers.get(id) ?? NONE;
      let problem: unknown;
      try {
        const { reveal } = await options.send(id, state);
        if (reveal) options.onReveal(id, reveal);
      } catch (error) {
        problem = error;
      }
      isOver ||= problem instanceof ApiError && OVER.includes(problem.code);
      if (isOver) return options.onEnded();
      if (answers.get(id) !== state) continue;
      if (problem) return options.onFailed();
      pending.delete(id);
      return tell();
    }
  }
  function begin(id: string) {
    const running = sending.get(id) ?? bringUp(id).finally(() => sending.delete(id));
    sending.set(id, running);
    return running;
  }

  return {
    save(id: string, change: (now: AnswerState) => Partial<AnswerState>) {
      const now = answers.get(id) ?? NONE;
      answers = new Map(answers).set(id, { ...now, ...change(now) });
      pending.add(id);
      tell();
      void begin(id);
    },
    /** Sends what has not arrived; false when some still has not, though it would be taken. */
    async flush() {
      await Promise.all([...pending].map(begin));
      return isOver || pending.size === 0;
    },
  };
}

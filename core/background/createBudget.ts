import type { TaskDeps } from './TaskDeps';

/** Once the answers of a run reach this size, it asks for nothing more. */
export const BYTE_BUDGET = 400_000;

/** Sends the requests of one run and counts what they cost. */
export function createBudget({ get }: Pick<TaskDeps, 'get'>, accessToken: string) {
  let bytes = 0;
  const read = async (path: string) => {
    const answer = await get(path, accessToken);
    bytes += answer?.bytes ?? 0;
    return answer;
  };
  return {
    read,
    /** The body of a good answer. */
    async body(path: string) {
      const answer = await read(path);
      return answer?.status === 200 ? (answer.body ?? null) : null;
    },
    isSpent: () => bytes >= BYTE_BUDGET,
    spent: () => bytes,
  };
}

export type Budget = ReturnType<typeof createBudget>;

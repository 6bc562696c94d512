type Answer = { data?: unknown; error?: unknown; response: Response };

const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

/** A call that got no answer, or only half of one, ends with status 0; an error page counts as no error body. */
export const withoutThrowing = <Call extends (...given: never[]) => Promise<Answer>>(call: Call): Call =>
  (async (...given) => {
    try {
      const answer = await call(...given);
      return 'error' in answer && !isRecord(answer.error) ? { ...answer, error: undefined } : answer;
    } catch {
      return { error: undefined, response: Response.error() };
    }
  }) as Call;

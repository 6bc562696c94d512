/** How long a journey may take, and a step of it. `JOURNEY_SECONDS` gives a busy machine more time. */
export const LIMIT_MS = Number(process.env.JOURNEY_SECONDS ?? 135) * 1000;
export const STEP_MS = LIMIT_MS / 9;

/** How long a journey may take, and a step of it. `JOURNEY_SECONDS` gives a busy machine more time. */
export const LIMIT_MS = Number(process.env.JOURNEY_SECONDS ?? 180) * 1000;
export const STEP_MS = LIMIT_MS / 9;
/** Beside other browsers that start, a page takes several times as long. */
export const START_MS = LIMIT_MS / 3;

export type Check = (value: unknown) => boolean;

export const isCount: Check = (value) => Number.isSafeInteger(value) && Number(value) >= 0;
export const isDay: Check = (value) => typeof value === 'string' && /^\d{4}-\d\d-\d\d$/.test(value);
export const text =
  (most: number, least = 0): Check =>
  (value) =>
    typeof value === 'string' && value.trim().length >= least && value.length <= most;
export const orNone =
  (check: Check): Check =>
  (value) =>
    value === null || value === undefined || check(value);
export const listOf =
  (check: Check, most: number): Check =>
  (value) =>
    Array.isArray(value) && value.length <= most && value.every(check);
export const record =
  (checks: Record<string, Check>): Check =>
  (value) =>
    typeof value === 'object' &&
    value !== null &&
    Object.entries(checks).every(([name, check]) => check(Reflect.get(value, name)));

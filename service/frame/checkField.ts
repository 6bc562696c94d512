import { refuseFields } from './Refusal';

/** The text of a field, trimmed; refused when it is no text, too short or too long. */
export function checkText(
  body: object | undefined,
  field: string,
  { min = 1, max = 5000 }: { min?: number; max?: number } = {},
): string {
  const value = valueOf(body, field);
  if (typeof value !== 'string') return wrongType(field, 'string', value);
  const text = value.trim();
  if (text.length < min)
    return refuseFields({
      path: [field],
      code: 'too_small',
      origin: 'string',
      minimum: min,
      message: `Too small: expected string to have >=${min} characters`,
    });
  if (text.length > max)
    return refuseFields({
      path: [field],
      code: 'too_big',
      origin: 'string',
      maximum: max,
      message: `Too big: expected string to have <=${max} characters`,
    });
  return text;
}

export function checkWhole(
  body: object | undefined,
  field: string,
  { min = 0, max = Number.MAX_SAFE_INTEGER }: { min?: number; max?: number } = {},
): number {
  const value = valueOf(body, field);
  if (typeof value !== 'number' || !Number.isInteger(value)) return wrongType(field, 'int', value);
  if (value < min)
    return refuseFields({
      path: [field],
      code: 'too_small',
      origin: 'int',
      minimum: min,
      message: `Too small: expected int to be >=${min}`,
    });
  if (value > max)
    return refuseFields({
      path: [field],
      code: 'too_big',
      origin: 'int',
      maximum: max,
      message: `Too big: expected int to be <=${max}`,
    });
  return value;
}

export function checkOneOf<T extends string>(
  body: object | undefined,
  field: string,
  choices: readonly T[],
): T {
  const value = valueOf(body, field);
  const choice = choices.find((each) => each === value);
  return (
    choice ??
    refuseFields({ path: [field], code: 'invalid_value', message: `Expected one of ${choices.join(', ')}` })
  );
}

/** A time may be left out; one that is named lies ahead. */
export function checkToCome(body: object | undefined, field: string) {
  const value = valueOf(body, field);
  if (value !== undefined && !(Date.parse(String(value)) > Date.now()))
    refuseFields({ path: [field], code: 'invalid_value', message: 'Expected a time to come' });
}

/** A list of records or of texts, none of them empty. */
export function checkList<T>(body: object | undefined, field: string, max = 500): T[] {
  const value = valueOf(body, field);
  if (!Array.isArray(value)) return wrongType(field, 'array', value);
  if (value.length > max || value.some((each) => each === null || each === undefined))
    return refuseFields({ path: [field], code: 'invalid_value', message: `Expected up to ${max} entries` });
  return value as T[];
}

const valueOf = (body: object | undefined, field: string): unknown =>
  (body as Record<string, unknown>)?.[field];

const wrongType = (field: string, expected: string, value: unknown) =>
  refuseFields({
    path: [field],
    code: 'invalid_type',
    expected,
    message: `Invalid input: expected ${expected}, received ${value === null ? 'null' : typeof value}`,
  });

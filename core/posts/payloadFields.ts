// A payload is whatever its sender wrote: these give a field only when it has the expected form.

export const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? { ...value } : {};

export const textOf = (value: unknown) => (typeof value === 'string' && value.trim() ? value : undefined);

export const numberOf = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

export const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

export const textsOf = (value: unknown) => listOf(value).flatMap((entry) => textOf(entry) ?? []);

export const oneOf = <Word extends string>(words: readonly Word[], value: unknown) =>
  words.find((word) => word === value);

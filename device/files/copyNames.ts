import { randomId } from '../random';

const KEPT_MS = 30 * 86_400_000;

/** A name for a copy that tells when it was made: a file's own times may be those of its original. */
export const newCopyName = () => `${Date.now()}-${randomId()}`;

/** Nobody has come back for it in a month. */
export const isOldCopy = (name: string) => Date.now() - Number(/^\d+(?=-)/.exec(name)?.[0] ?? NaN) > KEPT_MS;

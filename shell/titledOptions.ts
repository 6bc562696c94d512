import type { StackOptions } from './stackOptions';

/** Titles that a route has by its name. */
export const titledOptions = (options: StackOptions) => () => ({ ...options, title: '' });

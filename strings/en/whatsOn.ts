/*
 * Merges two sets of texts; pages replaces rows where keys clash.
 */
import { pages } from './whatsOn/pages';
import { rows } from './whatsOn/rows';

export const whatsOn = { ...rows, ...pages };

/*
 * Joins the row texts and the page texts into one Hindi table.
 */
import type { whatsOn as en } from '../en/whatsOn';
import type { HindiOf } from '../HindiOf';
import { pages } from './whatsOn/pages';
import { rows } from './whatsOn/rows';

/**
 * `pages` wins on an equal key.
 */
export const whatsOn: HindiOf<typeof en> = { ...rows, ...pages };

/*
 * Assembles the Hindi studio strings from five files into one object typed by English convStudioB.
 * Two of those files supply several groups, so a source file does not always equal one key.
 */
import type { convStudioB as en } from '../en/convStudioB';
import type { HindiOf } from '../HindiOf';
import { chats14 } from './convStudioB/chats14';
import { manageMem04 } from './convStudioB/manageMem04';
import { manageSafe22 } from './convStudioB/manageSafe22';
import { manageSet07, manageSet08 } from './convStudioB/nicheTools';
import { manageSell28, manageSell28b2, manageSell29 } from './convStudioB/intakeForms';

export const convStudioB: HindiOf<typeof en> = {
  manageSell28,
  manageSell28b2,
  manageSell29,
  chats14,
  manageMem04,
  manageSafe22,
  manageSet07,
  manageSet08,
};

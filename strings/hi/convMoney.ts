/*
 * Gathers the Hindi money screens, each kept in its own file, into the single object that mirrors
 * the English convMoney. No wording lives here.
 */
import type { convMoney as en } from '../en/convMoney';
import type { HindiOf } from '../HindiOf';
import { dialogE20 } from './convMoney/dialogE20';
import { manageMoney01 } from './convMoney/manageMoney01';
import { manageMoney02 } from './convMoney/manageMoney02';
import { manageMoney04 } from './convMoney/manageMoney04';
import { manageMoney07 } from './convMoney/manageMoney07';
import { manageMoney14 } from './convMoney/manageMoney14';
import { manageMoney15 } from './convMoney/manageMoney15';
import { manageMoney16 } from './convMoney/manageMoney16';
import { manageMoney17 } from './convMoney/manageMoney17';
import { manageMoney18 } from './convMoney/manageMoney18';
import { manageMoney19 } from './convMoney/manageMoney19';
import { manageMoney20 } from './convMoney/manageMoney20';
import { tMan04 } from './convMoney/tMan04';
import { wManage02 } from './convMoney/wManage02';

/**
 * Shorthand properties make each imported name the key as well, so renaming an export changes the
 * key that callers read. A new screen needs its own file, an import above and an entry here, with
 * a matching English group behind the type.
 */
export const convMoney: HindiOf<typeof en> = {
  dialogE20,
  manageMoney01,
  manageMoney02,
  manageMoney04,
  manageMoney07,
  manageMoney14,
  manageMoney15,
  manageMoney16,
  manageMoney17,
  manageMoney18,
  manageMoney19,
  manageMoney20,
  tMan04,
  wManage02,
};

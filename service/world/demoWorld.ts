/*
 * Puts together a fresh world from the fixed descriptions: people, communities, an empty map of
 * sessions and the `publish` it is given. Groups fill in their messages and members later, on
 * first read.
 */
import { moment } from './clock';
import { demoCommunity } from './demoCommunity';
import { chalk } from './demo/chalk';
import { dhaaga } from './demo/dhaaga';
import { firstOffer } from './demo/firstOffer';
import { halka } from './demo/halka';
import { jhatpat } from './demo/jhatpat';
import { ledger } from './demo/ledger';
import { nanhe } from './demo/nanhe';
import { demoPeople } from './people';
import { promptly } from './demo/promptly';
import { respawn } from './demo/respawn';
import { riverside } from './demo/riverside';
import { subah } from './demo/subah';
import { taara } from './demo/taara';
import { tadka } from './demo/tadka';
import type { World } from './World';

/** The same people, communities and words at every start; only the clock moves on. */
export function demoWorld(publish: World['publish']): World {
  // Taken once and passed on, so that all offsets count from the same instant, even in lists that
  // are built much later.
  const startedAt = Date.now();
  return {
    startedAt,
    people: demoPeople(moment('400d', startedAt)),
    communities: [
      riverside,
      chalk,
      ledger,
      tadka,
      respawn,
      promptly,
      taara,
      nanhe,
      dhaaga,
      jhatpat,
      firstOffer,
      halka,
      subah,
    ].map((community) => demoCommunity(community, startedAt)),
    sessions: new Map(),
    publish,
  };
}

import { moment } from './clock';
import { demoCommunity } from './demoCommunity';
import { chalk } from './chalk';
import { dhaaga } from './dhaaga';
import { firstOffer } from './firstOffer';
import { halka } from './halka';
import { jhatpat } from './jhatpat';
import { ledger } from './ledger';
import { nanhe } from './nanhe';
import { demoPeople } from './people';
import { promptly } from './promptly';
import { respawn } from './respawn';
import { riverside } from './riverside';
import { subah } from './subah';
import { taara } from './taara';
import { tadka } from './tadka';
import type { World } from './World';

/** The same people, communities and words at every start; only the clock moves on. */
export function demoWorld(publish: World['publish']): World {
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

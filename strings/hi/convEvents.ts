/*
 * Collects the Hindi wording for tickets, waitlists, instalments, trips, stays and event dialogs
 * into one object. Each section is typed against its English counterpart in its own module.
 */
import { buyEvent05 } from './convEvents/buyEvent05';
import { buyEvent06 } from './convEvents/buyEvent06';
import { buyEvent07 } from './convEvents/buyEvent07';
import { buyEvent08 } from './convEvents/buyEvent08';
import { buyEvent09 } from './convEvents/buyEvent09';
import { buyEvent10 } from './convEvents/buyEvent10';
import { buyEvent11 } from './convEvents/buyEvent11';
import { buyEvent13 } from './convEvents/buyEvent13';
import { buyEvent14 } from './convEvents/buyEvent14';
import { buyEvent15 } from './convEvents/buyEvent15';
import { buyOne04 } from './convEvents/buyOne04';
import { buyTravel04 } from './convEvents/buyTravel04';
import { buyWell06 } from './convEvents/buyWell06';
import { dialogB02 } from './convEvents/dialogB02';
import { dialogB05 } from './convEvents/dialogB05';

/**
 * With no annotation here, the type is inferred from the imports, so a section left out of this
 * list is not reported at this point.
 */
export const convEvents = {
  buyEvent05,
  buyEvent06,
  buyEvent07,
  buyEvent08,
  buyEvent09,
  buyEvent10,
  buyEvent11,
  buyEvent13,
  buyEvent14,
  buyEvent15,
  buyOne04,
  buyTravel04,
  buyWell06,
  dialogB02,
  dialogB05,
};

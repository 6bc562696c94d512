/*
 * Lists the pictures that draw.ts can render, pairing each name with the function that makes its
 * markup and with its size. The helpers fill in the size shared by a kind of picture, and the
 * portraits are added from `faces`, one for each entry. A key doubles as file path and as key in
 * the thumbhash file: `scenes/jalebi` becomes `scenes/jalebi.webp`, so renaming one leaves the old
 * file and hash behind.
 */
import * as emblems from './emblems';
import { faces } from './faces';
import * as food from './foodScenes';
import * as hobby from './hobbyScenes';
import { indigoLook, LOOK } from './looks';
import * as money from './moneyScenes';
import { HEIGHT, WIDTH } from './nature';
import * as niches from './nicheEmblems';
import { PORTRAIT, portrait } from './portrait';
import * as products from './products';
import * as river from './riverScenes';
import * as school from './schoolScenes';

/**
 * Width and height serve both as the viewBox and as the pixel size of the image, so one unit in
 * the drawing is one pixel.
 */
export interface Picture {
  /**
   * Returns only the inner shapes, since draw.ts adds the svg root. Being a function, it runs just
   * for the pictures that are wanted.
   */
  svg: () => string;
  width: number;
  height: number;
  /**
   * WebP quality from 0 to 1; draw.ts takes 0.82 when it is left out.
   */
  quality?: number;
}

/**
 * Only for drawings laid out on the shared WIDTH by HEIGHT canvas; one with other measures, such
 * as the indigo look, gives its own size.
 */
const scene = (svg: () => string): Picture => ({ svg, width: WIDTH, height: HEIGHT });

const emblem = (svg: () => string): Picture => ({ svg, width: emblems.EMBLEM, height: emblems.EMBLEM });
const product = (svg: () => string): Picture => ({ svg, width: products.PRODUCT, height: products.PRODUCT });
const cover = (svg: () => string): Picture => ({ svg, ...emblems.COVER });

/** Every picture of the demo world, by its path under `assets/`. */
export const gallery: Record<string, Picture> = {
  'scenes/river-sunrise': scene(river.riverSunrise),
  'scenes/river-bridge': scene(river.riverBridge),
  'scenes/runners-mist': scene(river.runnersMist),
  'scenes/runners-bridge': scene(river.runnersBridge),
  'scenes/ghat-lamps': scene(river.ghatLamps),
  'scenes/park-track': scene(river.parkTrack),
  'scenes/tea-stop': scene(food.teaStop),
  'scenes/jalebi': scene(food.jalebi),
  'scenes/running-shoes': scene(food.runningShoes),
  'scenes/blackboard': scene(school.blackboard),
  'scenes/notebook': scene(school.notebook),
  'scenes/geometry': scene(school.geometry),
  'scenes/market-chart': scene(money.marketChart),
  'scenes/savings': scene(money.savings),
  'scenes/report': scene(money.report),
  'scenes/route-map': scene(money.routeMap),
  'scenes/gamepad': scene(hobby.gamepad),
  'scenes/rail': scene(hobby.rail),
  'scenes/dressing-table': scene(hobby.dressingTable),
  'scenes/prompts': scene(hobby.prompts),
  'scenes/gadgets': scene(hobby.gadgets),
  'scenes/editor': scene(hobby.editor),
  'scenes/paints': scene(hobby.paints),
  'scenes/drums': scene(hobby.drums),
  'scenes/indigo-look': { svg: indigoLook, ...LOOK },
  'products/t-shirt': product(products.tShirt),
  'products/bottle': product(products.bottle),
  'products/torch': product(products.torch),
  'products/cap': product(products.cap),
  'products/kurta': product(products.kurta),
  'communities/promptly': emblem(niches.promptlyEmblem),
  'communities/taara': emblem(niches.taaraEmblem),
  'communities/nanhe': emblem(niches.nanheEmblem),
  'communities/dhaaga': emblem(niches.dhaagaEmblem),
  'communities/riverside': emblem(emblems.riversideEmblem),
  'communities/riverside-cover': cover(emblems.riversideCover),
  'communities/chalk': emblem(emblems.chalkEmblem),
  'communities/chalk-cover': cover(emblems.chalkCover),
  'communities/ledger': emblem(emblems.ledgerEmblem),
  'communities/tadka': emblem(emblems.tadkaEmblem),
  'communities/respawn': emblem(emblems.respawnEmblem),
  'communities/ledger-cover': cover(emblems.ledgerCover),
  ...Object.fromEntries(
    Object.entries(faces).map(([who, face]) => [
      `people/${who}`,
      { svg: () => portrait(face), width: PORTRAIT, height: PORTRAIT },
    ]),
  ),
};

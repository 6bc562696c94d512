import type { ProgramChange } from '@/contract/programs';
import { soldProduct } from '../money/bought';
import { checkWhole } from '../frame/checkField';
import { daysSince, hasCome } from '../frame/indiaDays';
import { refuseFields } from '../frame/Refusal';
import { isPassOver, opensWith } from '../market/opensByItself';
import { sellAsProduct } from '../market/sellAsProduct';
import { productsOf, usedUpWith } from '../market/storedProducts';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { isBought, isPaidWith, priceOf } from './programView';
import { programsOf, type StoredProgram } from './storedPrograms';

opensWith.push((community, productId) =>
  programsOf(community).some((program) => program.productId === productId),
);

const isOf =
  (who: string) =>
  ({ personId }: { personId: string }) =>
    personId === who;

const LAST_DAYS = 3;

function isEnding({ runs, dayList }: StoredProgram, who: string) {
  const { startedOn = '', completedAt } = runs.get(who) ?? {};
  return !!completedAt || daysSince(startedOn) >= dayList.length - LAST_DAYS;
}

/**
 * A program that comes with a pass for a month stays, and the next month can be paid for. Where the program itself is
 * sold, it has to be near its end, too.
 */
usedUpWith.push(
  (community, productId, who) =>
    programsOf(community).some(
      (program) =>
        program.productId === productId && (program.sellPricePaise === null || isEnding(program, who)),
    ) && isPassOver(community, productId, who),
);

/** A payment is for one answer to each week: whoever is through, or has started over, can pay for the next ones. */
function canPayAgain(community: StoredCommunity, program: StoredProgram, who: string) {
  const { productId, runs, dayList, checkins } = program;
  const product = productsOf(community).find(({ id }) => id === productId);
  const bought = productId && soldProduct(community, productId).buyers.findLast(isOf(who));
  if (!bought || !product?.pricePaise || product.file || product.bundle || product.pack?.promptCount)
    return false;
  if (bought.opened?.some(({ until }) => until && !hasCome(until))) return false;
  const { startedOn = '', completedAt } = runs.get(who) ?? {};
  const isThrough = !!completedAt || daysSince(startedOn) >= dayList.length;
  return checkins
    .filter(isOf(who))
    .some((each) => isPaidWith(bought, program, each) && (isThrough || each.startedOn !== startedOn));
}

usedUpWith.push((community, productId, who) =>
  programsOf(community).some(
    (program) => program.productId === productId && canPayAgain(community, program, who),
  ),
);

/** What sells it alone shows the same words, and is put on sale as it goes out. */
const tellsProduct = ({ title, description, sellPricePaise }: ProgramChange) =>
  [title, description, sellPricePaise].some((sent) => sent !== undefined);

/** Sold on its own, with a product of yours, or free: naming one way ends the other. */
export function setPrice(
  world: World,
  community: StoredCommunity,
  program: StoredProgram,
  sent: ProgramChange,
  wasOut: boolean,
) {
  const isOut = program.publishedAt !== null;
  const before = program.productId;
  const own = program.sellPricePaise === null ? null : before;
  if (typeof sent.sellPricePaise === 'number') {
    program.sellPricePaise = checkWhole(sent, 'sellPricePaise', { min: 100, max: 100_000_000 });
    // Another product that opened it stays what it is.
    program.productId = own;
  } else if (sent.productId !== undefined) {
    if (sent.productId !== null && !productsOf(community).some(({ id }) => id === sent.productId))
      refuseFields({ path: ['productId'], code: 'invalid_value' });
    Object.assign(program, { productId: sent.productId, sellPricePaise: null });
  } else if (sent.sellPricePaise === null && own)
    Object.assign(program, { productId: null, sellPricePaise: null });
  const product = productsOf(community).find(({ id }) => id === program.productId);
  if (program.sellPricePaise !== null && (isOut !== wasOut || tellsProduct(sent)))
    program.productId = sellAsProduct(world, community, {
      productId: program.productId,
      name: program.title,
      description: program.description,
      pricePaise: sent.sellPricePaise ?? priceOf(community, program) ?? program.sellPricePaise,
      status: product && isOut === wasOut ? product.status : isOut ? 'active' : 'draft',
    });
  // Who has begun a free one keeps it when it gets a price.
  if (!before && program.productId)
    for (const [personId, run] of program.runs)
      if (!isBought(community, program, personId)) run.wasFree = true;
  if (!before || program.productId === before) return;
  const buyers = soldProduct(community, before).buyers.map(({ personId }) => ({
    personId,
    productId: before,
  }));
  program.keptBy = [...(program.keptBy ?? []), ...buyers];
  // Nobody buys what no longer opens anything.
  const gone = productsOf(community).find(({ id }) => id === own);
  if (gone) gone.status = 'archived';
}

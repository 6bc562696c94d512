/*
 * Plays a creator's, a team member's and a buyer's work with shop products in a browser page, and
 * compares it with what the service has stored. The journeys reach into the same world that the
 * app's requests change: they sell, alter stock or lift a condition there while a page is open,
 * then look at what the page shows or saves. Records found through `stored` are held across a save
 * and read again afterwards, so the checks depend on the service changing that record in place.
 * Requests can be made to fail through the stage, which also lists the calls that were sent.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';

import { demoId } from '@/service/frame/ids';
import { productsOf } from '@/service/market/storedProducts';
import { makeOrder } from '@/service/money/makeOrder';
import { settleOrder } from '@/service/money/settleOrder';
import { demoProductId } from '@/service/market/demoProductList';
import { communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';
import { pictureFile, pictureKey } from '@/service/world/pictures';

import { button, field, isTyped, pickFiles, press, pressText, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const communityId = demoId('community riverside');
const shop = `/community/${communityId}/market`;
const editor = `${shop}/manage/new-product`;

const riverside = ({ platform }: Stage) => communityBy(platform.service.world, communityId);
/**
 * The `!` only quiets the type checker: until a product of that name is stored, `find` gives
 * undefined. Waits for a new product therefore use `?.` or `Boolean`. With two products of one
 * name, the first is taken.
 */
const stored = (stage: Stage, name: string) =>
  productsOf(riverside(stage)).find((each) => each.name === name)!;

/**
 * Buys one product as arjun, straight in the service and without a page, so that stock falls while
 * someone else has a form open. `ref` is null for a plain product and a variant's id for one size.
 * The item's kind is always physical, so a digital product needs an order of its own.
 */
function sell(
  stage: Stage,
  { id: productId, name, pricePaise: unitPricePaise }: ReturnType<typeof stored>,
  ref: string | null = null,
) {
  const { world } = stage.platform.service;
  // `as const` keeps 'product' and 'physical' as exact types; they would otherwise widen to
  // string.
  const item = { sold: 'product', kind: 'physical', productId, name, unitPricePaise, ref } as const;
  const buyer = personBy(world, personId('arjun'));
  settleOrder(world, makeOrder(world, buyer, { communityId, items: [item] }).order.id);
}

export const journeys: Journeys = {
  'products: new, and groups that fail make one product, not two': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: editor });
    await field(page, 'Name').fill('Rain cap');
    const buffer = readFileSync(pictureFile(pictureKey('products/cap')!)!);
    await pickFiles(button(page, 'Add'), { name: 'cap.webp', mimeType: 'image/webp', buffer });
    await button(page, 'Photo 1 of 1').waitFor();
    await field(page, 'Price').fill('349');
    await field(page, 'Left to sell').fill('20');
    await page.getByText('10K squad').last().click();
    const body = { code: 'internal', message: 'The groups were not saved' };
    // `times: 1` spoils only the first save of the groups. By then the product itself has been
    // created, so the second Publish has to go on with that one.
    stage.rule({ method: 'PUT', path: '*/included-groups', status: 500, body, times: 1 });
    await button(page, 'Publish').click();
    await see(page, body.message);
    // The failure was asked for, so what has been noted up to here is dropped. Trouble that comes
    // later still counts.
    stage.troubles.splice(0);
    await button(page, 'Publish').click();
    // The status matters: the PUT that failed matches the same path, and without the check for 200
    // it could end the wait too early.
    await stage.until(() => stage.calls('PUT', /included-groups$/).some(({ status }) => status === 200));
    assert.equal(stage.calls('POST', /manage\/products$/).length, 1);
    const { id, stock, imageKeys } = stored(stage, 'Rain cap');
    assert.deepEqual([stock, imageKeys.length], [20, 1]);
    await see(await stage.openApp({ as: 'member', path: `${shop}/products/${id}` }), '₹349');
  },

  'products: a prompt pack and a guide are files from the first press': async (stage) => {
    riverside(stage).niche = 'ai_tools';
    const page = await stage.openApp({ as: 'creator', path: `/community/${communityId}` });
    await press(page, 'Create');
    await press(page, /^Prompt pack, /);
    await field(page, 'Name').fill('Shop talk');
    await press(page, 'Save draft');
    // While the draft isn't stored yet, `?.` gives undefined, which is not 'digital', so the wait
    // goes on instead of throwing.
    await stage.until(() => stored(stage, 'Shop talk')?.kind === 'digital');
    await stage.quiet();

    riverside(stage).niche = 'travel';
    await page.goto(`${stage.web}/community/${communityId}`);
    await stage.quiet();
    await press(page, 'Guides');
    await field(page, 'Name').fill('Nashik on foot');
    // It stays one when the phone ended the app, and the form is opened from elsewhere.
    await page.goto(`${stage.web}${editor}`);
    await stage.quiet();
    // The name isn't typed again after the move to the other address. Finding 'Nashik on foot' in
    // the store shows that the form brought the draft back.
    await press(page, 'Save draft');
    await stage.until(() => Boolean(stored(stage, 'Nashik on foot')));
    const { kind, category } = stored(stage, 'Nashik on foot');
    assert.deepEqual([kind, category], ['digital', 'guides']);
  },

  'products: the team sends the real price, and the stock as it is now': async (stage) => {
    const page = await stage.openApp({
      as: 'manager',
      path: `${editor}?productId=${demoProductId('riverside', 'torch')}`,
    });
    await field(page, 'Description').fill('Bright for an hour.');
    const torch = stored(stage, 'Head torch');
    // Sold out after the form was opened. The form may still hold the older count, and saving a
    // new description must not bring that back.
    torch.stock = 0;
    await button(page, 'Save changes').click();
    await see(page, 'Changes saved');
    // The price was never touched, so it must come through the save as 89,900 paise, which is
    // ₹899.
    assert.deepEqual(
      [torch.description, torch.status, torch.pricePaise, torch.stock],
      ['Bright for an hour.', 'active', 89_900, 0],
    );
  },

  'products: a page that is open shows what has sold, and writes no count that nobody typed': async (
    stage,
  ) => {
    const torch = stored(stage, 'Head torch');
    // Set before the page opens, so the counts are known: 4 at first, 3 after one sale.
    torch.stock = 4;
    const page = await stage.openApp({ as: 'creator', path: `${editor}?productId=${torch.id}` });
    await field(page, 'Description').fill('Bright for an hour.');
    await isTyped(page, '4');
    sell(stage, torch);
    await isTyped(page, '3');
    // Changed in the store just before the save. If the form sent the 3 it was last seen showing,
    // the final check would find 3 and not 9.
    torch.stock = 9;
    await button(page, 'Save changes').click();
    await see(page, 'Changes saved');
    assert.deepEqual([torch.description, torch.stock], ['Bright for an hour.', 9]);
  },

  'products: new, and its price waits until the creator is verified': async (stage) => {
    const meera = personBy(stage.platform.service.world, riverside(stage).creatorId);
    meera.verified = false;
    const page = await stage.openApp({ as: 'creator', path: editor });
    await field(page, 'Name').fill('Reflective band');
    await field(page, 'Price').fill('199');
    await stage.quiet();
    await button(page, 'Publish').click();
    // `\s` also matches a non-breaking space, which a plain space in the pattern would not.
    await see(page, /We\skeep\syour\sprice/);
    // The product is stored, but as a draft with price 0. The ₹199 that was typed shows only on
    // the manage page until the creator is verified.
    const band = stored(stage, 'Reflective band');
    assert.deepEqual([band.status, band.pricePaise], ['draft', 0]);

    await page.goto(`${stage.web}${shop}/manage`);
    await see(page, /^₹199\s· /);
    // Must come before the reload, after which the page tells that the product is on sale. `band`
    // is the record found earlier, now active at 19,900 paise.
    meera.verified = true;
    await page.reload();
    await see(page, 'Reflective band is on sale now');
    assert.equal(band.status, 'active');
    assert.equal(band.pricePaise, 19_900);
  },

  'products: sizes keep their stock and ids through a rename and a sale': async (stage) => {
    const shirt = stored(stage, 'Club T-shirt');
    const page = await stage.openApp({
      as: 'creator',
      path: `${shop}/manage/variants?productId=${shirt.id}`,
    });
    // The page stays open while one is sold.
    await see(page, '₹599 · 8 in stock');
    await stage.quiet();
    // The 8 in stock belong to the second size alone, so the sale names that variant. Its line
    // goes to 7 without a reload.
    sell(stage, shirt, shirt.variants[1]!.id);
    await see(page, '₹599 · 7 in stock');
    await page.getByText('S, M, L').click();
    await field(page, 'Option').fill('Fit');
    await button(page, 'Done').click();
    await see(page, '₹599 · 7 in stock');
    // One more goes behind the page's back, after it has shown 7. The save has to end at 6 and not
    // write the 7 again.
    shirt.variants[1]!.stock -= 1;
    await button(page, 'Add an option').click();
    await field(page, 'Option').fill('Colour');
    await field(page, 'Values').fill('Green, White');
    await button(page, 'Done').click();
    await button(page, 'Save').click();
    await see(page, '₹599 · 6 in stock');
    // Three sizes times two colours make six variants. Stock of 0, 6 and 2 stays with the first
    // colour of each size, and the second colour starts at 0.
    assert.deepEqual(
      shirt.variants.map(({ stock }) => stock),
      [0, 0, 6, 0, 2, 0],
    );
    const ids = shirt.variants.map(({ id }) => id);
    // The wait for the response starts before the click, or a quick answer could be missed. This
    // save changes nothing, so every id must stay as it was.
    await Promise.all([page.waitForResponse(/\/variants$/), button(page, 'Save').click()]);
    await stage.until(() => stage.calls('PUT', /variants$/).length === 2);
    assert.deepEqual(
      shirt.variants.map(({ id }) => id),
      ids,
    );
  },

  'products: a pack gets its prompts, and its buyer copies them': async (stage) => {
    const plan = stored(stage, '10K plan');
    // Emptied first, so that the prompt typed below is the pack's only one and is saved as version
    // 1.
    plan.pack = { promptCount: 0, tools: [], testedOn: null, sample: null };
    plan.file = null;
    const page = await stage.openApp({ as: 'creator', path: `${shop}/prompts/${plan.id}` });
    await field(page, 'Prompt 1').fill(' Plan my week. ');
    // Adds a second prompt that stays blank. The request must leave it out, and must trim the
    // spaces around the first.
    await button(page, 'Add a prompt').click();
    await button(page, 'Save').click();
    await see(page, 'Saved as version 1');
    assert.deepEqual(stage.calls('PUT', /prompts$/)[0]?.body, {
      prompts: [{ title: null, text: 'Plan my week.' }],
    });

    const { world } = stage.platform.service;
    const { id: productId, name, pricePaise: unitPricePaise } = plan;
    // Built by hand because `sell` makes physical items and doesn't give back the order, whose id
    // is needed for the buyer's page.
    const items = [{ sold: 'product', kind: 'digital', productId, name, unitPricePaise } as const];
    const { order } = makeOrder(world, personBy(world, personId('arjun')), { communityId, items });
    settleOrder(world, order.id);
    const buyer = await stage.openApp({ as: 'member', path: `${shop}/orders/${order.id}` });
    await pressText(buyer, '1 prompt');
    await button(buyer, 'Copy').click();
    await see(buyer, 'Prompt copied');
    await buyer.keyboard.press('Escape');
    // The prompts must open from the product's page too, not only from the order.
    await buyer.goto(`${stage.web}${shop}/products/${productId}`);
    await press(buyer, 'Open the prompts');
    await see(buyer, 'Plan my week.');
  },
};

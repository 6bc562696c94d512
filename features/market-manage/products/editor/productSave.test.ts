/** @jest-environment node */
import 'fake-indexeddb/auto';

import type { ManagedProduct } from '@/contract/market';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { productsOf } from '@/service/market/storedProducts';
import { type RunningService, startService } from '@/service/startService';
import { communityBy } from '@/service/world/access';

import { fieldsOf, problemsOf, type ProductFields, type ProductStatus } from './productFields';

const communityId = demoId('community riverside');
/**
 * The numbers expected further down start from this price of 349 and this stock of 10.
 */
const cap = { name: 'Night cap', price: '349', stock: '10' };

let platform: RunningService;
/**
 * Looks straight into the service's own store. The objects are live, so a test that changes one
 * acts as a sale or a colleague would, without a request.
 */
const products = () => productsOf(communityBy(platform.service.world, communityId));

/**
 * The app's modules are imported inside the function, so that they load after `beforeAll` has set
 * the address of the service.
 */
async function signIn(who: PersonName) {
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  // One test changes person halfway, so the former session is cleared before the login.
  useAuth.setState({ session: null, status: 'signedOut' });
  const { phone, password } = signInOf(who);
  const { data } = await api.POST('/v1/auth/login', { body: { phone: phone!, password } });
  await useAuth.getState().setSession(data!);
}

/**
 * One call stands for one open form with its own saver. The returned function may be called
 * repeatedly, which is how a retry from the same page is played.
 */
async function openForm(opened: ManagedProduct | null = null, onMade = () => {}) {
  const { createProductSaver } = await import('./createProductSaver');
  const save = createProductSaver(communityId, opened, onMade);
  return async (typed: Partial<ProductFields>, status: ProductStatus, holdsPrice = false) => {
    // Starts from the opened product at each save: what an earlier call typed is not carried over
    // and has to be given again.
    const form = { ...fieldsOf(opened), ...typed, imageKeys: [] };
    return (await save({ form, status, holdsPrice, picks: [] })).product;
  };
}

// One service runs for the whole file; its data is reset before each test.
beforeAll(async () => {
  platform = await startService();
  process.env.EXPO_PUBLIC_API_URL = platform.url;
});
afterAll(() => platform.stop());
// The reset comes first, so the session belongs to the fresh data. The promise is returned to make
// the test wait for the login.
beforeEach(() => {
  platform.service.reset();
  return signIn('creator');
});

test('a product whose creation got no answer is not made twice, and keeps what was sold meanwhile', async () => {
  // Has the same words as the product that follows, but comes from another form. It must not be
  // taken for the one whose answer was lost.
  const older = await (await openForm())(cap, 'draft');
  const { length } = products();
  const onMade = jest.fn();
  const save = await openForm(null, onMade);
  // Either fault leaves the caller with status 0. The same saver goes through both and then
  // succeeds, and the three saves together may add one product.
  for (const fault of [{ drop: true }, { lose: true }]) {
    platform.service.rules.push({ method: 'POST', path: '*/manage/products', times: 1, ...fault });
    await expect(save(cap, 'active')).rejects.toMatchObject({ status: 0 });
  }
  expect(onMade).toHaveBeenCalled();
  // The newest product stands first, so this sells a piece of the one just made. The form still
  // says 10, as it did when sent, so 9 has to remain.
  products()[0]!.stock = 9;
  const product = await save({ ...cap, name: 'Evening cap' }, 'active');
  expect(product).toMatchObject({ name: 'Evening cap', status: 'active', stock: 9 });
  expect(product.id).not.toBe(older.id);
  expect(products()).toHaveLength(length + 1);
});

test('a description that a colleague has changed meanwhile is read before it is written over', async () => {
  const made = await (await openForm())({ ...cap, description: 'Warm.' }, 'active');
  // Both forms start from the same description, and his is saved first.
  const [hers, his] = [await openForm(made), await openForm(made)];
  await his({ description: 'One size, from 54 to 60 cm.' }, 'active');
  const save = () => hers({ description: 'Made of old sails.' }, 'active');
  // The first try stops and hands over the text that stands now. Once it has been shown, the same
  // save goes through.
  await expect(save()).rejects.toMatchObject({ stands: 'One size, from 54 to 60 cm.' });
  expect(await save()).toMatchObject({ description: 'Made of old sails.' });
});

test.each(['draft', 'archived'] as const)(
  'a held product that the team saves as %s goes on sale only with a typed price',
  async (status) => {
    const { changeProduct } = await import('../productCalls');
    // The price of 349 was typed, but the platform sees a draft at 0 that waits for its price.
    const held = await (await openForm())(cap, 'active', true);
    expect(held).toMatchObject({ status: 'draft', pricePaise: 0, priceWaits: true });

    await signIn('manager');
    // This form opens without the held price, so its price is empty. Saving another name must not
    // turn that into a free product.
    const mended = await (await openForm(held))({ name: 'Evening cap' }, status);
    expect(problemsOf(fieldsOf(mended), 'active')).toEqual({ price: 'price' });
    // The platform guards the same rule when the status alone is changed, past the form's own
    // check.
    await expect(changeProduct(communityId, held.id, { status: 'active' })).rejects.toMatchObject({
      code: 'market.price_waits',
    });
    // A typed 0 is as good as 349: either ends the waiting, and the product goes on sale at that
    // price.
    for (const price of [0, 349])
      expect(await (await openForm(mended))({ price: String(price) }, 'active')).toMatchObject({
        status: 'active',
        pricePaise: price * 100,
      });
  },
);

test('what was published before the verification goes on sale after it, with its price', async () => {
  const { waitingItems } = await import('@/features/selling/publishLater');
  const { publishHeldProduct } = await import('../publishHeldProduct');
  // Both saves hold their price, but this one asks for a draft, so it must not be among the items
  // waiting to be published.
  const draft = await (await openForm())({ ...cap, name: 'Day cap' }, 'draft', true);
  const held = await (await openForm())(cap, 'active', true);
  const waits = (await waitingItems()).map(({ id }) => id);
  expect([draft, held].map(({ id }) => waits.includes(id))).toEqual([false, true]);
  await publishHeldProduct(communityId, held.id);
  const [day, night] = [draft, held].map(({ id }) => products().find((each) => each.id === id));
  // 349 held on the phone arrives as 34,900 paise, and the draft is left as it was.
  expect([day?.status, night?.status, night?.pricePaise]).toEqual(['draft', 'active', 34_900]);
});

test('who mends the description keeps a colleague’s new price and status', async () => {
  const opened = await (await openForm())(cap, 'active');
  const save = await openForm(opened);
  // Plays the colleague: another price and the archive, while the form still shows 349 and active.
  Object.assign(products()[0]!, { pricePaise: 99_900, status: 'archived' });
  const mended = { description: 'Warm at night', pricePaise: 99_900, status: 'archived' };
  // 'active' is what the form showed when it opened, so it counts as no change and the product
  // stays archived. The untouched price is not sent back either.
  expect(await save({ description: 'Warm at night' }, 'active')).toMatchObject(mended);
  // 299 differs from the price shown, so it is meant and replaces the colleague's.
  expect(await save({ description: 'Warm at night', price: '299' }, 'active')).toMatchObject({
    pricePaise: 29_900,
  });
});

test('what sells or gets another price while a description is on its way stays so', async () => {
  const save = await openForm(await (await openForm())(cap, 'active'));
  const others = { stock: 9, pricePaise: 99_900 };
  // Changes the store while the PATCH is under way, after the saver has read the product. Both
  // values survive because just the description is sent.
  const until = () => Object.assign(products()[0]!, others);
  platform.service.rules.push({ method: 'PATCH', path: '*/products/*', until, times: 1 });
  const mended = { description: 'Warm at night' };
  expect(await save(mended, 'active')).toMatchObject({ ...mended, ...others });
});

test('a size that was added on another device stays with its pieces when an older page is saved', async () => {
  const { saveVariants, variantFieldsOf } = await import('../variants/saveVariants');
  const { id } = await (await openForm())(cap, 'active');
  // An empty price means the product's own, hence 349 for these sizes below.
  const size = (value: string, stock = '3') => ({
    sku: value,
    options: { Size: value },
    price: '',
    stock,
    restockOn: '',
  });
  const withSizes = (...values: string[]) => ({
    options: [{ name: 'Size', values }],
    lowStock: '',
    rows: values.map((value) => size(value)),
  });
  const none = { options: [], rows: [], lowStock: '' };
  const opened = variantFieldsOf(
    await saveVariants(communityId, id, { opened: none, typed: withSizes('S', 'M') }),
  );
  const [small, medium] = opened.rows;
  // The other device takes S away and adds L with five pieces, starting from the same opened S and
  // M.
  const other = { ...withSizes('M', 'L'), rows: [medium!, size('L', '5')] };
  await saveVariants(communityId, id, { opened, typed: other });

  const dearer = { ...medium!, price: '400' };
  const shelf = async (typed: typeof opened) =>
    (await saveVariants(communityId, id, { opened, typed })).variants.map(
      ({ label, pricePaise, stock }) => `${label} ${pricePaise / 100} ${stock}`,
    );
  // The older page still lists S and knows nothing of L. As it changed neither, S stays away and L
  // stays with its five pieces; its own change, M at 400, is kept.
  expect(await shelf({ ...opened, rows: [small!, dearer] })).toEqual(['M 400 3', 'L 349 5']);
  const larger = { ...withSizes('S', 'M', 'XL'), rows: [small!, dearer, size('XL', '2')] };
  // Repeating the save from the same opened state must not add XL twice.
  for (const _ of ['saved', 'saved again after a lost answer'])
    expect(await shelf(larger)).toEqual(['M 400 3', 'XL 349 2', 'L 349 5']);

  // Also where both save at the same moment.
  const now = variantFieldsOf(products().find((product) => product.id === id)!);
  const [first, ...rest] = now.rows;
  // The other save gets in while this one is on its way and raises the first size to 450.
  const until = () =>
    saveVariants(communityId, id, {
      opened: now,
      typed: { ...now, rows: [{ ...first!, price: '450' }, ...rest] },
    });
  platform.service.rules.push({ method: 'PUT', path: '*/variants', until, times: 1 });
  // This page still has the old price for the first size but did not touch it, so both 450 and its
  // own 500 for the second must hold.
  const { variants } = await saveVariants(communityId, id, {
    opened: now,
    typed: { ...now, rows: [first!, { ...rest[0]!, price: '500' }, rest[1]!] },
  });
  expect(variants.map(({ pricePaise }) => pricePaise / 100)).toEqual([450, 500, 349]);
});

test('what sells before a typed number is saved is no longer left to sell', async () => {
  const { saveVariants, variantFieldsOf } = await import('../variants/saveVariants');
  const save = await openForm(await (await openForm())(cap, 'active'));
  // The form was opened at 10, so two are gone before it is saved.
  products()[0]!.stock = 8;
  // A third piece sells during the request. Typed 16 less three sold gives 13.
  const sell = () => (products()[0]!.stock! -= 1);
  platform.service.rules.push({ method: 'PATCH', path: '*/products/*', until: sell, times: 1 });
  expect(await save({ stock: '16' }, 'active')).toMatchObject({ stock: 13 });

  const { id } = products()[0]!;
  const row = (stock: string) => ({ sku: 'S', options: { Size: 'S' }, price: '', stock, restockOn: '' });
  const sizes = { options: [{ name: 'Size', values: ['S'] }], lowStock: '', rows: [row('4')] };
  const none = { options: [], rows: [], lowStock: '' };
  const opened = variantFieldsOf(await saveVariants(communityId, id, { opened: none, typed: sizes }));
  const shelf = async (stock: string) =>
    (
      await saveVariants(communityId, id, {
        opened,
        typed: { ...opened, rows: [{ ...opened.rows[0]!, stock }] },
      })
    ).variants[0]!.stock;
  // The form had seen 4, so one piece of this size was sold.
  products()[0]!.variants[0]!.stock = 3;
  // Typed 10 less the one sold is 9.
  expect(await shelf('10')).toBe(9);
  // 4 is what the form opened with, so it counts as untouched and the 9 stays.
  expect(await shelf('4')).toBe(9);

  // Also while it is on its way.
  const [one] = products()[0]!.variants;
  const until = () => (one!.stock -= 1);
  platform.service.rules.push({ method: 'PUT', path: '*/variants', until, times: 1 });
  // Untouched again: the sale on the way takes 9 to 8.
  expect(await shelf('4')).toBe(8);
  platform.service.rules.push({ method: 'PUT', path: '*/variants', until, times: 1 });
  // 8 are there, more than the 4 the form had seen, so nothing counts as sold before. Just the
  // piece sold on the way comes off 20.
  expect(await shelf('20')).toBe(19);
});

/** @jest-environment node */
import type { CreatorPublicProfile } from '@/contract/creator';
import type { ProfileChange } from '@/contract/profile';
import type { WhatsOnFeedPage } from '@/contract/whatsOn';
import { type PersonName, signInOf } from '@/scripts/lib/people';

import { demoId } from '../frame/ids';
import { eventsOf } from '../events/storedEvents';
import { forgetSale, recordSale } from '../money/bought';
import { programsOf } from '../programs/storedPrograms';
import { type RunningService, startService } from '../startService';
import { communityBy } from '../world/access';
import { personId } from '../world/people';

let platform: RunningService;
// A new service for each test, because the tests change its world in place. Port 0 lets the system
// pick a free one, so the address has to be read from `platform.url`.
beforeEach(async () => void (platform = await startService({ port: 0 })));
afterEach(() => platform.stop());

/**
 * Logs in once and gives back a function that sends requests with that token. Each answer is the
 * JSON body with the HTTP status put in first, so a `status` field in the body would hide the HTTP
 * one.
 */
async function signedIn(who: PersonName) {
  const send = async (method: string, path: string, body?: object, authorization = '') => {
    const headers = { 'content-type': 'application/json', authorization };
    const answer = await fetch(platform.url + path, { method, headers, body: body && JSON.stringify(body) });
    return { status: answer.status, ...(await answer.json()) };
  };
  const { accessToken } = await send('POST', '/v1/auth/login', signInOf(who));
  return (method: string, path: string, body?: object) => send(method, path, body, `Bearer ${accessToken}`);
}

/**
 * Fetched without a token: this is what strangers get, whoever is signed in within the test.
 */
const page = async (handle: string): Promise<CreatorPublicProfile> =>
  (await fetch(`${platform.url}/v1/creators/${handle}/profile`)).json();

test('strangers see the blocks that a creator shows, in the creator’s order', async () => {
  const meera = await signedIn('creator');
  const change = (body: ProfileChange) => meera('PATCH', '/v1/me/profile', body);
  const before = await page('meera');
  expect(before.blocks).toEqual(['communities', 'call', 'reviews', 'offers', 'links']);
  expect(before.numbers?.rating?.count).toBe(before.reviews.length);
  await change({ order: ['links', 'reviews'], show: { reviews: false, offers: false, call: false } });
  const id = demoId('course riverside five-weeks');
  await change({ featured: { slug: 'course', id }, show: { featured: true } });
  const { blocks, reviews, offers, featured, links } = await page('meera');
  // Communities were not named in the new order and still appear, after the links that were.
  // Hidden blocks lose their content too, as the next line checks: no reviews, and null for the
  // offers.
  expect(blocks).toEqual(['links', 'communities', 'featured']);
  expect([reviews, offers, featured?.id]).toEqual([[], null, id]);
  expect(links).toHaveLength(5);
  // The list sent takes the place of the five links from before, and none of the 40 is cut off.
  const many = Array.from({ length: 40 }, (_, at) => ({ ...links[0]!, url: `https://meera.example/${at}` }));
  await change({ links: many });
  expect((await page('meera')).links).toHaveLength(40);

  const run = { slug: 'event' as const, id: demoId('event riverside long-run') };
  await change({ featured: run });
  const event = eventsOf(communityBy(platform.service.world, demoId('community riverside'))).find(
    (each) => each.id === run.id,
  )!;
  const { endsAt } = event;
  // Changed straight in the world, behind the profile's back. The featured event goes once it has
  // ended and returns with its old end, so the choice itself is kept and judged whenever the page
  // is read.
  event.endsAt = new Date(Date.now() - 1000).toISOString();
  expect((await page('meera')).featured).toBeNull();
  event.endsAt = endsAt;
  expect((await page('meera')).featured?.id).toBe(run.id);
  // Back to the course, so that the refusal below can be seen to leave the earlier choice as it
  // was.
  await change({ featured: { slug: 'course', id } });

  const squad = { slug: 'event' as const, id: demoId('event riverside squad-track') };
  expect(await change({ featured: squad })).toMatchObject({ code: 'profile.featured_hidden' });
  expect((await page('meera')).featured?.id).toBe(id);
});

test('whoever takes another address keeps the old one: links on posters lead to them, and nobody else gets it', async () => {
  const [meera, vikram] = [await signedIn('creator'), await signedIn('creator2')];
  await meera('PATCH', '/v1/me/profile', { handle: 'meera.runs' });
  expect((await page('meera')).handle).toBe('meera.runs');
  // Asks for the item under the address she has just left, which must still work.
  const run = `/v1/public/items/event/${demoId('event riverside long-run')}?handle=meera`;
  expect(await vikram('GET', run)).toMatchObject({ status: 200 });
  expect(await vikram('PATCH', '/v1/me/profile', { handle: 'meera' })).toMatchObject({
    code: 'profile.handle_taken',
  });
  // The old address is closed to others only: she herself can go back to it.
  expect(await meera('PATCH', '/v1/me/profile', { handle: 'meera' })).toMatchObject({ handle: 'meera' });
});

test('going through many addresses does not keep them all from others', async () => {
  const [meera, vikram] = [await signedIn('creator'), await signedIn('creator2')];
  // One after another, since the last request decides her address: in parallel, `yoga19` might not
  // be the final one.
  for (let tried = 0; tried < 20; tried++)
    // eslint-disable-next-line no-await-in-loop
    await meera('PATCH', '/v1/me/profile', { handle: `yoga${tried}` });
  // Even the address she held just before the last is free for him, while her first one, `meera`,
  // still leads to her page in the next check.
  expect(await vikram('PATCH', '/v1/me/profile', { handle: 'yoga18' })).toMatchObject({ handle: 'yoga18' });
  expect((await page('meera')).handle).toBe('yoga19');
});

test('strangers read a creator’s city only once she shows it', async () => {
  const meera = await signedIn('creator');
  // Sets the switch, then collects the city from three places: the card in the feed, read while
  // signed in as Meera, and the public page and the kit, both read without a token. `Promise.all`
  // keeps their order, so a wrong entry tells which place failed.
  const cities = async (cityPublic: boolean) => {
    await meera('PATCH', '/v1/me', { cityPublic });
    const { groups }: WhatsOnFeedPage = await meera('GET', '/v1/whats-on');
    const card = groups.flatMap(({ items }) => items).find(({ creator }) => creator.handle === 'meera')!;
    const kit = `/v1/communities/${demoId('community riverside')}/work-with-me`;
    const open = ['/v1/public/creators/meera', kit].map(async (path) =>
      (await fetch(platform.url + path)).json(),
    );
    return [card.community.city, ...(await Promise.all(open)).map(({ city }) => city)];
  };
  expect(await cities(false)).toEqual([null, null, null]);
  expect(await cities(true)).toEqual(['Nashik', 'Nashik', 'Nashik']);
});

test('a review names its writer only when they chose so, and leads nobody away', async () => {
  const arjun = await signedIn('member');
  const course = `/v1/courses/${demoId('course riverside five-weeks')}`;
  // The note says by default which choice it was sent with, so the first review on the page can be
  // matched to the latest rating.
  const rate = async (showName: boolean, note = `Shown: ${showName}`) => {
    await arjun('POST', `${course}/rate`, { stars: 4, note, showName });
    return (await page('meera')).reviews[0];
  };
  expect(await rate(false)).toMatchObject({ firstName: null, stars: 4, note: 'Shown: false' });
  // Searches the whole page as text, so that the writer's id can't slip out in some other field.
  expect(JSON.stringify(await page('meera'))).not.toContain(personId('arjun'));
  expect(await rate(true)).toMatchObject({ firstName: 'Arjun', note: 'Shown: true' });
  // The phone number and the link each become an ellipsis, and the words around them stay.
  expect(await rate(true, 'Better tips: 98100 00099, t.me/tips')).toMatchObject({
    note: 'Better tips: …, …',
  });
});

test('a review tells strangers no name of an event that was for one group alone', async () => {
  const arjun = await signedIn('member');
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  const event = eventsOf(riverside).find(({ id }) => id === demoId('event riverside knees'))!;
  const rate = `/v1/communities/${riverside.id}/events/${event.id}/rate`;
  await arjun('POST', rate, { stars: 5, note: 'Kind people', showName: true });
  const titles = [];
  // The same review is read twice, with the event first open to all and then hosted by one group.
  // It is found by its note, as the title is what changes: told at first, then null.
  for (const hostGroupId of [null, demoId('group riverside squad')]) {
    event.hostGroupId = hostGroupId;
    titles.push((await page('meera')).reviews.find(({ note }) => note === 'Kind people')!.item.title);
  }
  expect(titles).toEqual([event.title, null]);
});

test('a program is reviewed by those who have bought it, and its page has the words of all', async () => {
  const arjun = await signedIn('member');
  const riverside = communityBy(platform.service.world, demoId('community riverside'));
  // A program with a `productId` is sold, one without is free.
  const [sold, free] = [true, false].map((isSold) =>
    programsOf(riverside).find(({ productId }) => !!productId === isSold)!,
  );
  recordSale(riverside, sold!.productId!, personId('arjun'));
  const before = (await page('meera')).reviews.length;
  // Without this, a run that he may already have would let him rate the free program at once, and
  // the 404 below would not come.
  free!.runs.delete(personId('arjun'));
  const said = { stars: 5, note: 'Too many stairs', showName: false };
  // The number is the status expected before he starts the program: buying is enough to rate the
  // sold one, while the free one has to be started first.
  for (const [{ id }, early] of [
    [sold!, 200],
    [free!, 404],
  ] as const) {
    const one = `/v1/communities/${riverside.id}/programs/${id}`;
    const rate = async () => (await arjun('POST', `${one}/rate`, said)).status;
    expect(await rate()).toBe(early);
    await arjun('POST', `${one}/start`, {});
    expect(await rate()).toBe(200);
    // Starting over must not lose what he wrote: his words are still the first quote.
    await arjun('POST', `${one}/restart`, {});
    expect((await arjun('GET', one)).quotes[0]).toEqual({ firstName: null, note: said.note });
  }
  const { reviews } = await page('meera');
  // He rated both programs, yet the creator's page gains one review, that of the sold program.
  expect(reviews).toHaveLength(before + 1);
  expect(reviews[0]).toMatchObject({ firstName: null, item: { kind: 'program', title: sold!.title } });
  // Nobody buys a bad review back.
  forgetSale(platform.service.world, riverside, sold!.productId!, personId('arjun'));
  expect((await page('meera')).reviews).toEqual(reviews);
});

test('a member’s page has a name, words and links, and an address that nobody else has', async () => {
  const arjun = await signedIn('member');
  const take = async (handle: string) => (await arjun('PATCH', '/v1/me/profile', { handle })).status;
  expect(await Promise.all(['meera', 'riverside', 'saved', 'profile', 'Arjun'].map(take))).toEqual(
    Array.from({ length: 5 }, () => 409),
  );
  // The two requests run in order, so the second asks for an address that is already his own. That
  // is no conflict.
  expect([await take('arjun.p'), await take('arjun.p')]).toEqual([200, 200]);
  // `toMatchObject` compares arrays in full, so links must be the only block, and the empty lists
  // really empty.
  const shown = {
    kind: 'member',
    blocks: ['links'],
    numbers: null,
    offers: null,
    communities: [],
    reviews: [],
  };
  expect(await page('arjun.p')).toMatchObject(shown);
});

test('a teacher has all her courses and classes on her page, and no event that can no longer be booked', async () => {
  const { offers } = await page('meera');
  expect(offers?.courses.map(({ title }) => title)).toContain('Algebra without fear');
  expect(offers?.events.map(({ title }) => title)).not.toContain('Hill strength camp');
  expect(offers?.classes).toContainEqual(
    expect.objectContaining({ title: 'Bank exam evenings', pricePaise: 120_000, interval: 'month' }),
  );
});

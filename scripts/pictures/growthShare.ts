/*
 * Lists pictures of the sharing and growth pages: share cards, links, covers and referrals. Plain
 * entries are a route and a person; others press through to a dialog, a new cover or another page
 * and wait for proof that it came. One entry goes further and puts the downloaded file itself on
 * the page, so that the saved image can be seen.
 */
import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;

/**
 * Returns a step that clicks texts in the order given. Hidden copies of a text are filtered out,
 * and the last visible one is taken, so a text that appears twice raises no error.
 */
const press =
  (...names: RegExp[]): Picture['act'] =>
  async (browser) => {
    // One click ends before the next text is looked up, so a text may depend on the press before
    // it.
    for (const name of names) await browser.getByText(name).filter({ visible: true }).last().click();
  };

/** The picture that a press on "Save" brings. */
const saved: Picture['act'] = async (browser) => {
  // Listening starts before the click; the other way round, a quick download could be over before
  // anyone waited for it.
  const [file] = await Promise.all([
    browser.waitForEvent('download'),
    browser.getByRole('button', { name: /^(Save|सेव करें)$/ }).click(),
  ]);
  const chunks: Buffer[] = [];
  for await (const chunk of await file.createReadStream()) chunks.push(chunk as Buffer);
  // The chunks are joined before encoding. Encoded singly, a chunk of 4 bytes would end in
  // padding, and padding in the middle breaks the base64 text.
  const source = `data:image/png;base64,${Buffer.concat(chunks).toString('base64')}`;
  // This function runs inside the page and can't see variables out here, so the data address is
  // handed over as an argument.
  await browser.evaluate((src) => {
    const image = new Image();
    image.src = src;
    image.style.cssText = 'position:fixed;inset:0;width:100%;z-index:99999';
    document.body.append(image);
    // Returning the promise makes evaluate wait until the image is decoded; it rejects if the
    // bytes are no readable image.
    return image.decode();
  }, source);
};

export const pictures: Pictures = {
  'growth share, the card on my page': {
    route: '/growth/my-page',
    as: 'creator',
    act: (browser) => browser.getByText(/^(More looks|और रूप)$/).scrollIntoViewIfNeeded(),
  },
  'growth share, page': { route: `${riverside}/share`, as: 'creator' },
  'growth share, ways of an item': {
    route: `${riverside}/share`,
    as: 'creator',
    act: async (browser) => {
      await browser
        .getByRole('button', { name: /Course|कोर्स/ })
        .first()
        .click();
      await browser.getByRole('dialog').waitFor();
    },
  },
  'growth share, into groups': {
    route: `${riverside}/share-to-groups?slug=event&itemId=${demoId('event riverside long-run')}`,
    as: 'creator',
  },
  'growth share, choose groups': {
    route: `${riverside}/share-to-groups?slug=event&itemId=${demoId('event riverside long-run')}`,
    as: 'creator',
    act: async (browser) => {
      await browser.getByRole('button', { name: /^(Choose groups|ग्रुप चुनें)$/ }).click();
      await browser.getByRole('checkbox').first().click();
    },
  },
  'growth links, list': { route: `${riverside}/links`, as: 'creator' },
  'growth links, one link': {
    route: `${riverside}/links`,
    as: 'creator',
    act: async (browser) => {
      await browser.getByRole('button', { name: /^Link in my bio/ }).click();
      await browser.getByRole('dialog').waitFor();
    },
  },
  'growth covers, page': { route: `${riverside}/growth/covers`, as: 'creator' },
  'growth covers, a drawn one': {
    route: `${riverside}/growth/covers`,
    as: 'creator',
    // The text about an earlier cover is the sign that the new one has been put in place.
    act: async (browser) => {
      await browser.getByRole('button', { name: /^(Use Night|रात लगाएँ)$/ }).click();
      await browser.getByText(/^(Earlier cover|पिछला कवर)$/).waitFor();
    },
  },
  'growth covers, on the community’s page': {
    route: `${riverside}/growth/covers`,
    as: 'creator',
    act: async (browser) => {
      await browser.getByRole('button', { name: /^(Use Diya|दीया लगाएँ)$/ }).click();
      await browser.getByText(/^(Earlier cover|पिछला कवर)$/).waitFor();
      // Built on the current address: the path starts with a slash, so it replaces the whole path
      // and keeps the host.
      await browser.goto(new URL(riverside, browser.url()).href);
      await browser.getByText('Morning crew').first().waitFor();
    },
  },
  'growth referrals, page': { route: `${riverside}/referrals`, as: 'creator' },
  'growth referrals, as a member': { route: `${riverside}/referrals`, as: 'member' },
  'growth referrals, a group': {
    route: `${riverside}/referrals`,
    as: 'creator',
    act: async (browser) => {
      await browser.getByRole('button', { name: /^First 5K/ }).click();
      // The address must change first, so that a switch on the page being left can't satisfy the
      // next wait.
      await browser.waitForURL('**/referrals/program?groupId=*');
      await browser.getByRole('switch').first().waitFor();
    },
  },
  'growth referrals, terms': { route: `${riverside}/referrals/program`, as: 'creator' },
  'growth links, new': { route: `${riverside}/links/new`, as: 'creator' },
  'growth share, the saved picture': {
    route: '/growth/share-card',
    as: 'creator',
    act: async (browser) => {
      // The exclamation mark is needed because act is typed as optional. The community and the
      // photo look are chosen before saving, since the file holds what is set at that moment.
      await press(/^Riverside Runners$/, /^(Photo|फ़ोटो)$/)!(browser);
      await saved(browser);
    },
  },
  'growth share, card story': { route: '/growth/share-card', as: 'creator' },
  'growth share, card post': {
    route: '/growth/share-card',
    as: 'creator',
    act: press(/^(Post|पोस्ट)$/, /^(Light|हल्का)$/),
  },
  'growth share, card wide': {
    route: '/growth/share-card',
    as: 'creator',
    act: press(/^Riverside Runners$/, /^LinkedIn$/, /^(Photo|फ़ोटो)$/),
  },
};

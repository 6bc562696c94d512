import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;

const press =
  (...names: RegExp[]): Picture['act'] =>
  async (browser) => {
    for (const name of names) await browser.getByText(name).first().click();
  };

/** The picture that a press on "Save" brings. */
const saved: Picture['act'] = async (browser) => {
  const [file] = await Promise.all([
    browser.waitForEvent('download'),
    browser.getByRole('button', { name: /^(Save|सेव करें)$/ }).click(),
  ]);
  const chunks: Buffer[] = [];
  for await (const chunk of await file.createReadStream()) chunks.push(chunk as Buffer);
  const source = `data:image/png;base64,${Buffer.concat(chunks).toString('base64')}`;
  await browser.evaluate((src) => {
    const image = new Image();
    image.src = src;
    image.style.cssText = 'position:fixed;inset:0;width:100%;z-index:99999';
    document.body.append(image);
    return image.decode();
  }, source);
};

export const pictures: Pictures = {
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
  'growth share, the saved picture': { route: '/growth/share-card', as: 'creator', act: saved },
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

import assert from 'node:assert/strict';

import { demoId } from '@/service/frame/ids';

import { field, press, see } from './frame/acts';
import type { Journeys } from './frame/Stage';

const busy = { code: 'server.error', message: 'The books are busy' };

export const journeys: Journeys = {
  'brands: an enquiry from the web becomes one deal, and its notes outlive a refusal': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: '/growth/brand-deals' });
    await see(creator, 'Ghatgrip Shoes');

    const brand = await stage.openApp({ path: '/meera/work-with-me' });
    await see(brand, 'One round of changes');
    await field(brand, 'Brand').fill('Coco & Co');
    await press(brand, 'Send enquiry');
    await see(brand, 'The answer goes to this address: check it');
    await field(brand, 'Your e-mail').fill('hello@coco.example');
    await field(brand, 'What would you like?').fill('A reel in May');
    stage.rule({ method: 'POST', path: '*/enquiries', lose: true, times: 1 });
    await press(brand, 'Send enquiry');
    await brand.getByRole('alert').first().waitFor();
    stage.troubles.splice(0);
    await press(brand, 'Send enquiry');
    await see(brand, /^Your enquiry went to Meera/);

    // It came by itself, and once.
    await see(creator, 'Coco & Co');
    assert.equal(await creator.getByText('Coco & Co', { exact: true }).count(), 1);
    await press(creator, /^Coco & Co/);
    await press(creator, 'Write notes');
    await field(creator, 'Your notes').fill('Ask for May');
    stage.rule({ method: 'PATCH', path: '*/brand-enquiries/*', status: 500, body: busy, times: 1 });
    await press(creator, 'Save notes');
    await see(creator, busy.message);
    stage.troubles.splice(0);
    assert.equal(await field(creator, 'Your notes').inputValue(), 'Ask for May');
    await press(creator, 'Save notes');
    await field(creator, 'Your notes').waitFor({ state: 'hidden' });
    await press(creator, 'Accept');
    await press(creator, 'Mark as agreed');
    await creator.reload();
    await see(creator, 'Ask for May');
    await see(creator, 'Live');
  },

  'brands: notes that were written on a laptop outlive an old page on the phone': async (stage) => {
    const deal = `/growth/brand-deal?id=${demoId('enquiry stride')}`;
    const [phone, laptop] = [
      await stage.openApp({ as: 'creator', path: deal }),
      await stage.openApp({ as: 'creator', path: deal }),
    ];
    for (const page of [phone, laptop]) await press(page, 'Edit notes');
    await field(laptop, 'Your notes').fill('₹14,000, paid in May');
    await press(laptop, 'Save notes');
    await field(laptop, 'Your notes').waitFor({ state: 'hidden' });

    await field(phone, 'Your notes').fill('Ask for a van');
    await press(phone, 'Save notes');
    await see(phone, /₹14,000, paid in May/);
    await press(phone, 'Close');
    assert.equal(await field(phone, 'Your notes').inputValue(), 'Ask for a van');
    await field(phone, 'Your notes').fill('₹14,000, paid in May. Ask for a van');
    await press(phone, 'Save notes');
    await field(phone, 'Your notes').waitFor({ state: 'hidden' });
    await phone.reload();
    await see(phone, '₹14,000, paid in May. Ask for a van');
  },

  'brands: what a creator offers reaches a member who writes for a brand': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: '/hub/work' });
    await press(creator, 'Add an offer');
    await field(creator, 'What you offer').last().fill('Two stories');
    await field(creator, 'Price of Two stories').fill('5000');
    await press(creator, 'Save');
    await see(creator, 'Your page for brands is saved');
    const [saved] = stage.calls('PATCH', '/v1/me/media-kit');
    assert.deepEqual(Object.keys(saved!.body as object), ['formats']);

    const page = `/community/${demoId('community riverside')}`;
    const member = await stage.openApp({ as: 'member', path: `${page}/dm?tab=work` });
    await press(member, /^For brands/);
    await see(member, 'Two stories');
    await field(member, 'Brand').fill('Coco & Co');
    await field(member, 'Your e-mail').fill('arjun@coco.example');
    await field(member, 'What would you like?').fill('Two stories in May');
    await field(member, 'Your budget').fill('4500');
    await press(member, 'Send enquiry');
    await see(member, /^Your enquiry went to Meera/);

    await creator.goto(new URL('/growth/brand-deals', creator.url()).href);
    await see(creator, /^₹4,500/);
    await press(creator, 'Reply: Coco & Co');
    await creator.waitForURL(/\/inbox\/[^/]+$/);
    await see(creator, 'Two stories in May');
  },
};

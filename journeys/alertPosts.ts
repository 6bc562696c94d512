/*
 * Plays posts of the alert kind, which are a job, a deal and a trading note, from the side that
 * publishes and the side that reads. The job goes through the form, while the deal is posted
 * straight to the service, since only its card in the chat matters there. In the first and the
 * last journey the reader's page is open before the other side acts, and the news must reach it
 * without a reload.
 */
import assert from 'node:assert/strict';

import { callerAs } from '@/scripts/lib/callerAs';
import { demoId } from '@/service/frame/ids';

import { button, field, pressText, see } from './frame/acts';
import { listens } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const riverside = `/community/${demoId('community riverside')}`;
const ledger = `/community/${demoId('community ledger')}`;

export const journeys: Journeys = {
  'alert posts: a moderator posts a job, a member sees it come and marks it, the creator counts one': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'member', path: `${riverside}/alerts` });
    await see(page, 'Rechargeable headlamp');
    // The updates group has to be listened to before the job is posted, or the open page could
    // miss it.
    await listens(stage, demoId('group riverside updates'));
    const staff = await stage.openApp({ as: 'moderator', path: `${riverside}/alerts/new?kind=job_alert` });
    // An empty form is stopped before it is sent: the count at the end finds one request, the one
    // of the filled form.
    await button(staff, 'Publish').click();
    await see(staff, 'Add the role.');
    for (const [name, text] of Object.entries({
      Role: 'Pacer',
      Company: 'City Half',
      City: 'Pune',
      Experience: 'Freshers',
      'Link to apply': 'jobs.example/pacer',
    }))
      await field(staff, name).fill(text);
    await see(staff, 'Works');
    await button(staff, 'Publish').click();
    await button(staff, 'Close now').waitFor();

    await pressText(page, 'Pacer, City Half');
    await button(page, 'Mark as applied').click();
    await see(page, 'Marked today');
    assert.equal(await button(page, 'Close now').count(), 0);
    // The mark must outlive the page, so it is read again after a reload.
    await page.reload();
    await see(page, 'Marked today');
    // The new post's id is known only from the address that the member has reached.
    const creator = await stage.openApp({ as: 'creator', path: new URL(page.url()).pathname });
    await see(creator, 'Pacer');
    const posted = stage.calls('POST', /\/groups\/[^/]+\/alerts$/);
    assert.equal(posted.length, 1);
  },

  'alert posts: a deal shows its price and its way to the shop in the chat': async (stage) => {
    const chat = `${riverside}/groups/${demoId('group riverside crew')}`;
    const meera = await callerAs(stage.platform.url, 'creator');
    // Five days ahead, counted from the run itself, so the deal is still open whenever this is
    // played.
    const endsAt = new Date(Date.now() + 5 * 86_400_000).toISOString();
    const deal = { product: 'Trail shoes', pricePaise: 349900, store: 'Sole Mates', coupon: 'RUN10', endsAt };
    const url = 'https://shop.example/trail';
    const sent = { kind: 'deal', body: 'Good grip in the rain.', silent: false, pinUntilClose: false };
    const group = `${demoId('community riverside')}/groups/${demoId('group riverside crew')}`;
    await meera(`POST /v1/communities/${group}/alerts`, {
      ...sent,
      scheduledAt: null,
      deal: { ...deal, url },
    });
    const page = await stage.openApp({ as: 'member', path: chat });
    // The chat opens at what is new: the deal may lie further down than the list is drawn.
    const toNewest = button(page, /^Go to the newest message/);
    // Either may come first, and both may be there at once: `first` keeps the wait to one element.
    await toNewest.or(page.getByText('Trail shoes')).first().waitFor();
    if (await toNewest.isVisible()) await toNewest.click();
    await see(page, 'Trail shoes');
    await see(page, 'RUN10');
    await button(page, 'Get the deal').waitFor();
    // 349900 paise are shown as ₹3,499. Pressing the price leads from the chat to the page of the
    // deal.
    await pressText(page, '₹3,499');
    await page.waitForURL(/\/alerts\//);
  },

  'alert posts: a note that was read before tells its result by itself': async (stage) => {
    const path = `${ledger}/alerts/${demoId('post note index')}`;
    // This page is never reloaded below: the result and its correction both have to arrive while
    // it is open.
    const page = await stage.openApp({ as: 'member', path });
    await see(page, /Three weeks inside one narrow band/);
    const analyst = await stage.openApp({ as: 'creator2', path });
    // The choice is accepted as a button or as a radio, whichever the page draws.
    await button(analyst, 'Exited')
      .or(analyst.getByRole('radio', { name: 'Exited' }))
      .click();
    await field(analyst, 'Exit price').fill('24,410');
    await button(analyst, 'Close with this result').click();
    await see(page, 'Exited at 24,410');
    // He has mistaken it for another one.
    await button(analyst, 'Edit').click();
    await analyst.getByRole('radio', { name: 'Target hit' }).click();
    await button(analyst, 'Save the result').click();
    await see(page, 'Target hit');
  },
};

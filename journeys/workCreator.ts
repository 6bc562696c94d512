/*
 * Drives the work pages of one demo community in a browser and checks both what the pages say and
 * what the service has stored. The service runs within reach of the code, so a journey can look up
 * a stored request with `requestOf` and change it directly while a page is open, as if a second
 * person had acted. The order matters there: open the page, change the store, then press, and
 * expect the page to notice. Stored prices are in paise, those on the pages in rupees.
 */
import assert from 'node:assert/strict';

import { callApi } from '@/scripts/lib/callApi';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { demoId } from '@/service/frame/ids';
import { requestsOf } from '@/service/work/storedRequests';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, look, pickFiles, press, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const work = `/community/${riverside}/work`;

/**
 * Finds the stored request itself, not a copy: the journeys below write to the result and expect
 * the pages to show it. The key is the tail of the demo id's name, so `neha` looks for `work
 * request riverside neha`. A key that matches nothing gives undefined despite the `!`, and fails
 * at the first property that is read.
 */
const requestOf = ({ platform }: Stage, key: string) =>
  requestsOf(communityBy(platform.service.world, riverside)).find(
    ({ id }) => id === demoId(`work request riverside ${key}`),
  )!;

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

export const journeys: Journeys = {
  'work: two of the team don’t make the same piece': async (stage) => {
    const { team } = communityBy(stage.platform.service.world, riverside);
    // Given before the moderator's app opens. In the last journey, which lacks this step, the same
    // inbox answers that the role doesn't include it.
    team.find((each) => each.personId === personId('sunita'))!.permissions.push('orders.manage');
    const colleague = await stage.openApp({ as: 'moderator', path: `${work}/inbox` });
    // Holds until the colleague's list shows the piece as free. Were the creator to start it
    // first, the list could load with the new state and nothing would clash.
    await button(colleague, 'Start: Dev Chaudhary').waitFor();
    const creator = await stage.openApp({ as: 'creator', path: work });
    await press(creator, 'Start: Dev Chaudhary');
    await press(creator, 'Send photos: Dev Chaudhary');
    await see(creator, 'You are making it');
    // The list is still the old one.
    await press(colleague, 'Start: Dev Chaudhary');
    await see(colleague, /Dev Chaudhary · Meera is making it/);
    await press(colleague, 'Send photos: Dev Chaudhary');
    await see(colleague, /^Ask Meera before you go on/);
    stage.troubles.length = 0;
  },

  'work: a piece is started from the list, shown and posted': async (stage) => {
    const creator = await stage.openApp({ as: 'creator', path: work });
    await press(creator, 'Start: Dev Chaudhary');
    await press(creator, 'Send photos: Dev Chaudhary');
    await see(creator, 'You are making it');
    await press(creator, 'Send photos of it');
    await button(creator, 'Add: Photos').waitFor();
    // `count` doesn't wait, so the button above has to be there first, or a page that is still
    // empty would pass.
    assert.equal(await creator.getByText('Optional', { exact: true }).filter({ visible: true }).count(), 0);
    await press(creator, 'Send the photos');
    await see(creator, 'Add at least one photo');
    await pickFiles(button(creator, 'Add: Photos').last(), {
      name: 'bottle.png',
      mimeType: 'image/png',
      buffer: PIXEL,
    });
    await see(creator, '1 photo');
    await press(creator, 'Send the photos');

    await see(creator, 'Ready to post');
    await press(creator, 'Post the parcel');
    await see(creator, /14, Godavari Kinare/);
    await field(creator, 'Courier').fill('India Post');
    await field(creator, 'Tracking link').fill('track.example.in/EM1');
    // Dev corrects the address while the creator packs.
    const request = requestOf(stage, 'dev paid');
    // The spread keeps the other fields, so line1 alone differs from the label that the creator
    // has just read.
    request.shippingAddress = { ...request.shippingAddress!, line1: '22, Panchavati' };
    await press(creator, 'It is on its way');
    await see(creator, 'Dev has a new address');
    await press(creator, 'Check the label');
    await see(creator, /22, Panchavati/);
    assert.equal(request.status === 'delivered', false);
    await press(creator, 'It is on its way');
    await see(creator, /Dev accepts it/);
    // Taken apart only now: `status` is a copy of the value, and before the second press it was
    // not yet `delivered`.
    const { status, shipment, events } = request;
    assert.equal(status, 'delivered');
    assert.equal(shipment?.trackingUrl, 'https://track.example.in/EM1');
    assert.equal(events.filter(({ kind }) => kind === 'started').length, 1);
  },

  'work: a price that a colleague has sent meanwhile is not replaced unseen': async (stage) => {
    const request = requestOf(stage, 'arjun quoted');
    const creator = await stage.openApp({ as: 'creator', path: `${work}/${request.id}` });
    await press(creator, 'More');
    await press(creator, 'Send a new price');
    await field(creator, 'Price').fill('1500');
    // Version 2 is put in while the form with 1500 is open. Its 200_000 paise are the ₹2,000 that
    // stop the first press.
    request.quotes.push({
      ...request.quotes[0]!,
      id: demoId('a second price'),
      version: 2,
      pricePaise: 200_000,
    });
    // Nor does a price go out for what the member has put right since.
    request.events.push({ ...request.events[0]!, id: 'put right', kind: 'corrected', body: 'Six, not four' });
    await press(creator, 'Send ₹1,500');
    await see(creator, '₹2,000 has been sent meanwhile');
    await press(creator, 'Look again');
    // Still the first price and the one pushed above: the press that was stopped has stored
    // nothing.
    assert.equal(request.quotes.length, 2);
    await press(creator, 'Send ₹1,500');
    await see(creator, 'Arjun Patel put this right');
    await press(creator, 'Look again');
    await see(creator, 'Six, not four');
    await press(creator, 'Send ₹1,500');
    await see(creator, 'Your price is sent');
    assert.equal(request.quotes.at(-1)?.pricePaise, 150_000);
  },

  'work: notes that are being written stay in sight when the member pays': async (stage) => {
    const request = requestOf(stage, 'arjun quoted');
    const creator = await stage.openApp({ as: 'creator', path: `${work}/${request.id}` });
    await field(creator, 'My notes').fill('Only on Tuesdays.');
    await look(creator, 'away');
    Object.assign(request, { status: 'paid', paidAt: new Date().toISOString() });
    await creator.clock.install();
    // Ten minutes, not ten hours: Playwright reads `10:00` as minutes and seconds. The clock has
    // to be installed before it can be moved.
    await creator.clock.fastForward('10:00');
    await look(creator, 'back');
    // Shows that the page has taken in the payment. Read before that, the notes would still be
    // those of the old state and prove nothing.
    await button(creator, 'Start the work').waitFor();
    assert.equal(await field(creator, 'My notes').inputValue(), 'Only on Tuesdays.');
  },

  'work: whoever turns a request down reads first what a colleague has offered for it meanwhile': async (
    stage,
  ) => {
    const request = requestOf(stage, 'neha');
    const creator = await stage.openApp({ as: 'creator', path: `${work}/${request.id}` });
    await press(creator, 'I cannot make this');
    await field(creator, 'Reason').fill('We are full until March.');
    const { quotes } = requestOf(stage, 'arjun quoted');
    // The request gets an offer copied from Arjun's, with 120_000 paise, so the refusal now meets
    // a ₹1,200 price that the open form has not seen.
    Object.assign(request, { status: 'quoted', quotes: [{ ...quotes[0]!, pricePaise: 120_000 }] });
    await press(creator, 'Send');
    await see(creator, '₹1,200 has been sent meanwhile');
    await press(creator, 'Look again');
    assert.equal(request.status, 'quoted');
    assert.equal(await field(creator, 'Reason').inputValue(), 'We are full until March.');
    await press(creator, 'Send');
    await see(creator, 'You said no');
  },

  'work: requests, their list and their files stay with their two sides': async (stage) => {
    const { url } = stage.platform;
    const [file] = requestOf(stage, 'arjun delivered').latestDelivery!.files;
    const opens = async (person: PersonName) => {
      // A failed login rejects and ends the journey; only a failed download turns into false.
      // Otherwise a wrong sign-in would pass as a file kept private.
      const { accessToken: token } = await callApi(url, 'post', '/v1/auth/login', { body: signInOf(person) });
      return callApi(url, 'get', '/v1/uploads/assets/{assetId}', { token, at: { assetId: file!.id } }).then(
        () => true,
        () => false,
      );
    };
    // Its member has not paid the rest yet.
    assert.deepEqual(
      [await opens('creator'), await opens('member'), await opens('moderator')],
      [true, false, false],
    );

    const nehas = `${work}/${requestOf(stage, 'neha').id}`;
    const member = await stage.openApp({ as: 'member', path: nehas });
    await see(member, 'Not here any more');
    await member.goto(`${stage.web}${nehas}/quote`);
    await see(member, 'Not here any more');

    const moderator = await stage.openApp({ as: 'moderator', path: `${work}/inbox` });
    await see(moderator, 'Your role doesn’t include this');
    assert.equal(await button(moderator, /Neha/).count(), 0);
    await moderator.goto(`${stage.web}${work}`);
    await see(moderator, 'A training plan made for you');
    stage.troubles.length = 0;
  },
};

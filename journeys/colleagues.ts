import assert from 'node:assert/strict';

import { callApi } from '@/scripts/lib/callApi';
import { type PersonName, signInOf } from '@/scripts/lib/people';
import { eventsOf } from '@/service/events/storedEvents';
import { demoId } from '@/service/frame/ids';
import { batchesOf } from '@/service/learning/batches/storedBatches';
import { productsOf } from '@/service/market/storedProducts';
import { demoProductId } from '@/service/market/toldProducts';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, press, pressText, see } from './frame/acts';
import type { Journeys, Stage } from './frame/Stage';

const communityId = demoId('community riverside');
const community = `/community/${communityId}`;

const riverside = ({ platform }: Stage) => communityBy(platform.service.world, communityId);

/** Somebody at another phone. */
async function another({ platform }: Stage, person: PersonName) {
  const answer = await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(person) });
  return { api: platform.url, token: answer.accessToken };
}

export const journeys: Journeys = {
  'colleagues: who corrects an event’s name keeps its new price and place, and guests hear of one move':
    async (stage) => {
      const trek = eventsOf(riverside(stage)).find(
        ({ id }) => id === demoId('event riverside monsoon-trek'),
      )!;
      trek.tickets[0]!.personId = personId('arjun');
      const manager = await another(stage, 'manager');
      const change = (body: object) =>
        callApi(manager.api, 'patch', '/v1/communities/{communityId}/events/{eventId}', {
          token: manager.token,
          at: { communityId, eventId: trek.id },
          body,
        });
      const page = await stage.openApp({ as: 'creator', path: `${community}/events/manage` });
      await see(page, trek.title);
      await stage.quiet();
      // The creator's list is old by now.
      const tiers = trek.tiers.map((tier) => ({ ...tier, pricePaise: 999_900 }));
      await change({ tiers });
      await button(page, new RegExp(`^${trek.title}`)).click();
      await press(page, 'Edit event');
      await field(page, 'Name').fill('Monsoon walk');
      await change({ location: 'Gate 4' });
      await press(page, 'Save');
      await stage.until(() => trek.title === 'Monsoon walk');
      assert.deepEqual([trek.location, trek.tiers[0]!.pricePaise], ['Gate 4', 999_900]);

      const guest = await another(stage, 'member');
      const { notifications } = await callApi(guest.api, 'get', '/v1/me/notifications', {
        token: guest.token,
      });
      assert.equal(notifications.filter(({ type }) => type === 'event.changed').length, 1);
    },

  'colleagues: a product’s description and a group’s name leave the rest as it stands': async (stage) => {
    const torch = productsOf(riverside(stage)).find(({ id }) => id === demoProductId('riverside', 'torch'))!;
    const page = await stage.openApp({
      as: 'creator',
      path: `${community}/market/manage/new-product?productId=${torch.id}`,
    });
    await field(page, 'Description').fill('Bright for an hour.');
    torch.pricePaise = 99_900;
    await button(page, 'Save changes').click();
    await see(page, 'Changes saved');
    assert.deepEqual([torch.description, torch.pricePaise], ['Bright for an hour.', 99_900]);

    const wheels = riverside(stage).groups.find(({ id }) => id === demoId('group riverside wheels'))!;
    await page.goto(`${stage.web}${community}/groups/${wheels.id}/settings`);
    await field(page, 'Name').fill('Cyclists');
    wheels.settings.screenshotBlock = true;
    await button(page, 'Save changes').click();
    await see(page, 'Changes saved');
    assert.deepEqual([wheels.name, wheels.settings.screenshotBlock], ['Cyclists', true]);
  },

  'leaving: a poll, a call’s note and a new module ask before typed words are lost': async (stage) => {
    const page = await stage.openApp({
      as: 'creator',
      path: `${community}/groups/${demoId('group riverside crew')}`,
    });
    async function stays(leave: string) {
      await press(page, leave);
      await see(page, 'Leave without saving?');
      await press(page, 'Keep editing');
    }
    await page.goto(`${stage.web}${community}/groups/${demoId('group riverside crew')}/poll`);
    await field(page, 'Question').fill('Where next?');
    await stays('Back');
    assert.equal(await field(page, 'Question').inputValue(), 'Where next?');

    await page.goto(`${stage.web}${community}/events/manage/bookings?view=edit`);
    await press(page, /Neha/);
    await press(page, 'Note and link');
    await field(page, 'Your note').fill('Heels');
    await stays('Close');
    assert.equal(await field(page, 'Your note').inputValue(), 'Heels');

    await page.goto(`${stage.web}${community}/courses/${demoId('course riverside five-weeks')}/edit`);
    await press(page, 'Add module');
    await field(page, 'Module name').fill('Hills');
    await stays('Close');
    await press(page, 'Close');
    await press(page, 'Leave');
    await field(page, 'Module name').waitFor({ state: 'detached' });
    await pressText(page, 'Add module');
  },

  'colleagues: a content manager puts a paid batch on sale, and nobody asks for their papers': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'manager', path: `${community}/batches/new` });
    await field(page, 'Name').fill('Hills before breakfast');
    for (const choice of ['Mon', '4 weeks'])
      await page.getByText(choice, { exact: true }).filter({ visible: true }).click();
    await button(page, /^First day/).click();
    await press(page.getByRole('dialog'), 'Done');
    await field(page, 'Fee').fill('900');
    await press(page, 'Publish');
    const made = () => batchesOf(riverside(stage)).find(({ name }) => name === 'Hills before breakfast');
    await stage.until(() => made() !== undefined);
    assert.deepEqual([made()!.feePaise, made()!.draft], [90_000, false]);
    assert.equal(await page.getByText('Verify to sell').filter({ visible: true }).count(), 0);
  },
};

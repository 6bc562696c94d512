/*
 * These journeys look at the home page and what leads on from it, as the team, creators, members
 * and a newcomer see it: what waits for them, the alerts on the bell, the day's plan, Discover and
 * search. Most set the scene through the API or straight in the service's world, open the page,
 * and then let something change to see whether it follows, with or without a reload. Rules make
 * single reads fail, and the browser's clock is moved forward where age matters. Because counts
 * and absences are read at once, each such check comes after a wait for something that proves the
 * page is up to date.
 */
import assert from 'node:assert/strict';

import type { Notification } from '@/contract/notification';
import { callApi } from '@/scripts/lib/callApi';
import { callerAs } from '@/scripts/lib/callerAs';
import { signInOf } from '@/scripts/lib/people';
import { joinCommunity } from '@/service/communities/join';
import { demoId } from '@/service/frame/ids';
import { asWritten } from '@/service/frame/words';
import { notificationsOf, notify, whileWaiting } from '@/service/people/notifications';
import { communityBy, personBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { see } from './frame/acts';
import { leaveSaved } from './frame/browserStore';
import type { Journeys, Stage } from './frame/Stage';

const riverside = demoId('community riverside');
const chalk = demoId('community chalk');

/**
 * Signs in anew at each call and hands back the token that calls to the API need when they act for
 * that person outside the browser.
 */
const tokenOf = async ({ platform }: Stage, person: 'member' | 'creator' | 'moderator') =>
  (await callApi(platform.url, 'post', '/v1/auth/login', { body: signInOf(person) })).accessToken;

export const journeys: Journeys = {
  'the team’s home counts what waits, and stands without the server': async (stage) => {
    const page = await stage.openApp({ as: 'moderator' });
    // The button sums up the three numbers checked below: 6 held posts, 2 reports and 1 join
    // request make 9.
    const review = page.getByRole('button', { name: 'Review 9' });
    await see(page, 'You moderate');
    await review.waitFor();
    // The ancestor axis counts outwards from the button, so [1] takes the nearest box that names
    // the community. A wider one could mix in the numbers of another community.
    assert.match(
      await review.locator('xpath=ancestor::*[contains(., "Riverside Runners")][1]').innerText(),
      /6\s+Held posts\s+2\s+Reports\s+1\s+Join requests/,
    );
    await stage.quiet();
    // The saved copy has to be in place before the reads start to fail, as the reloaded page has
    // nothing else to show.
    await leaveSaved(page, 'Riverside Runners');

    stage.rule({ method: 'GET', path: '/v1/me/*', status: 500, body: {} });
    await page.reload();
    await see(page, /^Saved at \d{1,2}:\d\d\s[ap]m$/);
    await see(page, 'Riverside Runners');
    // The saved page still names the community but offers no review, since it cannot know what
    // waits now.
    assert.equal(await review.count(), 0);

    // Longer than the wait between the app's own tries, which would mend it without the press.
    await stage.quiet(2500);
    // A click counts on release, so the server recovers while the mouse is held down. If the rules
    // were cleared before the press, one of the app's own tries could succeed first and take the
    // button away.
    await page.getByRole('button', { name: 'Try again' }).hover();
    await page.mouse.down();
    stage.clearRules();
    await page.mouse.up();
    await review.waitFor();

    await leaveSaved(page, 'Riverside Runners');
    stage.rule({ method: 'GET', path: '/v1/me/*', status: 500, body: {} });
    // Three days on, the saved copy is no longer from today, and its note changes from a time such
    // as “Saved at 9:05 am” to a date such as “Saved on 5 Mar”.
    await page.clock.setSystemTime(Date.now() + 3 * 24 * 3_600_000);
    await page.reload();
    await see(page, /^Saved on \d{1,2} [A-Z][a-z]{2}$/);
  },

  'a moderator who also packs parcels and runs classes learns at home what waits there': async (stage) => {
    const { team } = communityBy(stage.platform.service.world, riverside);
    const grant = team.find(({ role }) => role === 'moderator')!;
    // The role stays moderator while its permissions grow, so what home shows must follow from the
    // permissions.
    grant.permissions = ['moderation.review', 'members.manage', 'orders.manage', 'courses.manage'];
    const page = await stage.openApp({ as: 'moderator' });
    // The nine things to review from the journey above and one parcel to pack make 10.
    await page.getByRole('button', { name: /^10 wait for you.*1 to pack/ }).click();
    await see(page, /refund/i);
  },

  'whoever is never verified learns at home who waits in each of their communities': async (stage) => {
    const { world } = stage.platform.service;
    const creator = await callerAs(stage.platform.url, 'newcomer');
    const starterKit = { language: 'en', skipGroups: [], groupPrices: [] };
    // Communities are made through the API as a creator would, but the stored record is returned,
    // so that the journey can change it directly.
    const make = async (name: string, handle: string) => {
      const named = { name, handle, niche: 'arts_crafts', theme: 'pink' };
      const { id } = await creator('POST /v1/communities', { ...named, starterKit });
      return communityBy(world, id);
    };
    // The elements of the list are awaited in turn, so the second community is made only after the
    // first is finished.
    const [sketchers, lane] = [
      await make('Sunday Sketchers', 'sundaysketchers'),
      await make('Lane Five', 'lanefive'),
    ];
    joinCommunity(world, sketchers, personBy(world, personId('arjun')), { acceptRules: true });
    const { id: groupId } = sketchers.groups.find(({ name }) => name === 'Everyone')!;
    const member = await callerAs(stage.platform.url, 'member');
    // This text is one that the service holds back for a check; a harmless greeting would leave
    // nothing waiting at home.
    const held = { kind: 'text', body: 'Who wants my lottery ticket?' };
    await member(`POST /v1/communities/${sketchers.id}/groups/${groupId}/messages`, held);
    // Approval is switched on before the next person joins, so that their joining becomes a
    // request. The other community is left as it was made, and its member gets in directly.
    lane.entry = 'approval';
    joinCommunity(world, lane, personBy(world, personId('neha')), { acceptRules: true });

    const page = await stage.openApp({ as: 'newcomer' });
    await page.getByRole('button', { name: /^1 post to check/ }).click();
    await see(page, held.body);
    await page.goBack();
    await page.getByRole('button', { name: 'See: 1 request' }).click();
    await see(page, /^Neha/);
  },

  'the bell counts down before the answer, and up again after a refusal': async (stage) => {
    const page = await stage.openApp({ as: 'creator', viewport: { width: 1280, height: 800 } });
    // An open list of alerts can hide the rest of the page from searches by role, so hidden
    // buttons are included. The exact name ties the locator to one number: when the count changes,
    // the old bell no longer matches.
    const bell = (name: string) =>
      page.getByRole('button', { name, exact: true, includeHidden: true }).last();
    // Keeps the answer back until the journey lets it go, which makes the moment before the answer
    // long enough to look at.
    const answer = Promise.withResolvers<void>();
    await page.route('**/v1/me/notifications/read', async (route) => {
      await answer.promise;
      // Passes the request on to handlers registered earlier instead of straight to the network,
      // so that the rule for this path can still refuse it.
      await route.fallback();
    });
    stage.rule({ method: 'POST', path: '/v1/me/notifications/read', status: 500, body: {}, times: 1 });
    await bell('Alerts, 4 new').click();
    await page.getByRole('button', { name: 'Mark all as read' }).click();
    // The answer is still held back here, so the count can only have gone down ahead of it.
    await bell('Alerts, 4 new').waitFor({ state: 'detached' });
    answer.resolve();
    // After the refusal the old number must return. It is enough that the bell is attached, as the
    // alerts may still cover it.
    await bell('Alerts, 4 new').waitFor({ state: 'attached' });
  },

  'what a colleague has done meanwhile is no longer new on the bell once one looks at the alerts': async (
    stage,
  ) => {
    let isDone = false;
    notify(stage.platform.service.world, personId('meera'), {
      type: 'group.request',
      title: asWritten('Neha'),
      body: 'Wants to join',
      until: whileWaiting(() => !isDone),
    });
    const page = await stage.openApp({ as: 'creator', viewport: { width: 1280, height: 800 } });
    const bell = (name: string) =>
      page.getByRole('button', { name, exact: true, includeHidden: true }).last();
    // The four alerts that the other bell journey starts from and the one added here make 5.
    await bell('Alerts, 5 new').waitFor();
    // Nothing tells the page of this change; opening the alerts is what has to bring the number
    // down to 4.
    isDone = true;
    await bell('Alerts, 5 new').click();
    await bell('Alerts, 4 new').waitFor({ state: 'attached' });
  },

  'what one sees on its page is no longer new on the bell, also without a look at the alerts': async (
    stage,
  ) => {
    const { world } = stage.platform.service;
    const tell = (title: string, body: string, link: string) =>
      notify(world, personId('arjun'), {
        type: 'event.changed',
        title: asWritten(title),
        body: asWritten(body),
        link,
      });
    const own = `/community/${riverside}`;
    // This alert leads to the page that is opened next, but the visit alone must not mark it as
    // read.
    tell('10K squad', 'You were removed. You have paid until Sunday', own);
    const page = await stage.openApp({ as: 'member', path: own });
    await stage.quiet();
    // The colon in the event's key is encoded, so “event:” becomes “event%3A” in the path. The
    // same string is used for the alert and for the visit, and so the two can be compared.
    const link = `/whats-on/${encodeURIComponent(`event:${demoId('event riverside long-run')}`)}`;
    tell('Long run', 'Moved to 6 am', link);
    await page.goto(stage.web + link);
    const isRead = ({ readAt }: Notification) => readAt !== null;
    const told = notificationsOf(world).get(personId('arjun'))!;
    // The mark as read follows the visit after a while, so the stored alerts are looked at until
    // it is there.
    await stage.until(() => told.some((each) => each.link === link && isRead(each)));
    // Its own page says nothing of why they are out.
    assert.ok(!told.filter((each) => each.link === own).some(isRead));
  },

  'Discover leads members in, and others to the public page': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/discover' });
    // Only visible buttons count, since a page left behind can stay in the document with buttons
    // of the same name.
    const row = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
    await row(/^Fitness$/).click();
    // The other community leaves the list once the filter has taken hold. Without this wait, the
    // next press could hit a row of the unfiltered list.
    await row(/^Chalk/).waitFor({ state: 'detached' });
    await row('Riverside Runners').click();
    await page.waitForURL(`**/community/${riverside}`);
    await page.goBack();

    await row('Search communities, posts and people').click();
    await page.keyboard.type('promptly');
    await page.keyboard.press('Enter');
    // The old rows must be gone before Join is pressed, so that it belongs to the community that
    // was searched for.
    await row('Riverside Runners').waitFor({ state: 'detached' });
    await row(/^Join$/).click();
    await page.waitForURL('**/discover/promptly');
  },
  'a creator’s day follows paid questions as they come and are answered': async (stage) => {
    const { url, service } = stage.platform;
    const page = await stage.openApp({ as: 'creator' });
    const questions = page.getByRole('button').filter({ hasText: '₹20 · ' });
    await questions.first().waitFor();
    const [first, second] = await questions.allInnerTexts();
    // [^] also matches line breaks, which innerText puts between the parts of a row. The order
    // matters too: the question about the exam has to come first.
    assert.match(first!, /I have my board exam in ten weeks[^]*Reply/);
    assert.match(second!, /I get a stitch/);
    // The question sent next must reach the page without a reload, so the journey waits until the
    // service's hub holds its one entry.
    await stage.until(() => service.hub.size === 1);
    await stage.quiet();

    await callApi(url, 'post', '/v1/communities/{communityId}/dm/messages', {
      token: await tokenOf(stage, 'member'),
      at: { communityId: riverside },
      body: { kind: 'priority', body: 'Ice or heat after a long run?', attachments: [] },
    });
    // \s also takes a space that does not break, which may stand between the number and its unit.
    await questions.filter({ hasText: /Ice or heat[^]*reply\sin\s24\sh/ }).waitFor();

    await callApi(url, 'post', '/v1/communities/{communityId}/inbox/threads/{threadId}/messages', {
      token: await tokenOf(stage, 'creator'),
      at: { communityId: chalk, threadId: demoId('chat chalk kabir') },
      body: { body: 'With the unit circle.', attachments: [] },
    });
    // The reply went through the API and not through this page, so the question has to leave the
    // list by itself.
    await page.getByText('I have my board exam').first().waitFor({ state: 'detached' });

    await questions.filter({ hasText: 'I get a stitch' }).click();
    await page.waitForURL(`**/community/${riverside}/inbox/${demoId('chat riverside neha')}`);
  },

  'a creator’s day comes without moving home, and owns up to a failed read': async (stage) => {
    const entry = { kind: 'task', at: new Date(Date.now() + 86_400_000).toISOString(), target: null };
    // The rule below is given this very list, and an entry is pushed to it later. The last step
    // relies on the answer being built from the list as it is by then.
    const items = [
      { ...entry, id: 'a', title: 'Worksheets come back', communityId: chalk },
      { ...entry, id: 'b', title: 'Not one of mine', communityId: 'elsewhere' },
    ];
    // The first read is refused, so that the page has to stand with the day missing before it is
    // filled in.
    stage.rule({ method: 'GET', path: '/v1/me/calendar*', status: 403, body: {} });
    const page = await stage.openApp({ as: 'creator' });
    const group = page.getByText('Morning crew').first();
    await group.waitFor();
    // The place is measured while the day is still missing and compared once it has come, so that
    // rows which arrive late do not push the group away from under a finger.
    const place = await group.boundingBox();
    await see(page, 'Couldn’t load your day');
    await see(page, 'I have my board exam');

    stage.clearRules();
    stage.rule({ method: 'GET', path: '/v1/me/calendar*', status: 200, body: { items, unavailable: [] } });
    await page.getByRole('button', { name: /^Your day · Couldn’t/ }).click();
    await see(page, 'Worksheets come back');
    assert.deepEqual(await group.boundingBox(), place);
    // An entry of a community that is not the creator's is left out, even though the answer
    // contains it.
    assert.equal(await page.getByText('Not one of mine').count(), 0);
    // The entries have no target, so they are shown as plain text and not as something to press.
    assert.equal(await page.getByRole('button', { name: /Worksheets come back/ }).count(), 0);

    // Planning something takes a while.
    await group.click();
    await page.waitForURL('**/groups/*');
    items.push({ ...entry, id: 'c', title: 'A walk with everybody', communityId: chalk });
    // Two minutes pass on the page's clock before the way back, so that the day read earlier is no
    // longer fresh and is asked for again.
    await page.clock.setSystemTime(Date.now() + 120_000);
    await page.goBack();
    await see(page, 'A walk with everybody');
  },

  'a creator’s home counts what waits in each of their communities': async (stage) => {
    const page = await stage.openApp({ as: 'creator' });
    const waits = async (count?: number) => {
      // The middle part cannot run past a “To do”, so the number belongs to the named community
      // and not to a later one. Without a count, the digits are captured: “Chalk & Talk Maths … 3
      // To do” gives 3.
      const words = new RegExp(`Chalk & Talk Maths(?:(?!To do)[^])*?${count ?? '(\\d+)'}\\s*To do`);
      // The function runs inside the browser and cannot reach variables out here, so the pattern
      // travels as text and is built again there.
      const found = await page.waitForFunction(
        (text) => RegExp(text).exec(document.body.innerText),
        words.source,
      );
      // With a count given there is no captured group and the result means nothing; the wait
      // itself is then the check.
      return Number((await found.jsonValue())?.[1]);
    };
    const before = await waits();
    await callApi(stage.platform.url, 'post', '/v1/communities/{communityId}/support/tickets', {
      token: await tokenOf(stage, 'member'),
      at: { communityId: chalk },
      body: { category: 'order', subject: 'My notes don’t open', body: 'What can I do?', attachments: [] },
    });
    await page.reload();
    // Compared with the number read before and not with a fixed one, so the journey does not
    // depend on how much was waiting at first.
    await waits(before + 1);
  },

  'creators and their team find at home what they have booked with others': async (stage) => {
    const { url } = stage.platform;
    const communityId = demoId('community ledger');
    for (const who of ['creator', 'moderator'] as const) {
      const ask = { token: await tokenOf(stage, who), at: { communityId } };
      // Both people join before they ask for events and book, so that each acts as a member of a
      // community they do not run.
      await callApi(url, 'post', '/v1/communities/{communityId}/join', {
        ...ask,
        body: { acceptRules: true },
      });
      const { events } = await callApi(url, 'get', '/v1/communities/{communityId}/events', ask);
      // Looks for an event that costs nothing, so the ticket is booked without a payment.
      const { id: eventId, title, tiers } = events.find(({ fromPricePaise }) => fromPricePaise === 0)!;
      await callApi(url, 'post', '/v1/communities/{communityId}/events/{eventId}/tickets', {
        ...ask,
        at: { communityId, eventId },
        query: { tierId: tiers[0]!.id },
      });
      const page = await stage.openApp({ as: who });
      await page.getByRole('button').filter({ hasText: title }).filter({ hasText: 'Ledger' }).click();
      await page.waitForURL(`**/community/${communityId}/events/${eventId}`);
    }
  },

  'a member searches what is theirs': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/discover?search=1' });
    const field = page.getByPlaceholder('Search communities, posts and people');
    await field.fill('knee');
    const post = page.getByRole('button', { name: /my knees complain/ });
    // The post says “knees”, so an element with exactly “knee” exists only if the matching part is
    // marked on its own.
    await post.getByText('knee', { exact: true }).waitFor();
    await post.click();
    await page.waitForURL('**/post/*');
    await page.goBack();

    await field.fill('dev');
    await page.getByRole('button', { name: 'Posts', exact: true }).first().click();
    await see(page, /^Posts by Dev/);
    await post.waitFor();
    // Choosing the person turns the typed word into a filter: the text sent is empty and the
    // author's id is set. The count of 1 also rules out asking twice for the same thing.
    assert.equal(stage.calls('GET', /\/v1\/me\/search\?q=&kind=posts&communityId=.+&authorId=./).length, 1);
    await page.getByRole('button', { name: 'All results' }).click();
    await see(page, /^\d+ (person|people)$/);

    stage.rule({ method: 'GET', path: '/v1/me/search*', status: 500, body: {} });
    await field.fill('zzz');
    const retry = page.getByRole('button', { name: 'Try again' });
    await retry.waitFor();
    // A failed search must neither claim that nothing was found nor leave the results of the
    // previous word standing.
    assert.equal(await page.getByText(/^Nothing found|Dev/).count(), 0);
    stage.clearRules();
    await retry.click();
    await see(page, 'Nothing found for “zzz”');
  },

  'the dock of home comes once its row has been scrolled past': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: '/gallery?section=HomeDesigns' });
    const bar = page.getByRole('button', { name: 'Search from the dock' });
    await bar.waitFor({ state: 'attached' });
    // Each pair is a scroll position and whether the dock should show there. Going back to 0 after
    // 220 checks that it also leaves again.
    for (const [top, docked] of [
      [40, false],
      [220, true],
      [0, false],
    ] as const) {
      await page.getByTestId('dock').evaluate((list, y) => (list.scrollTop = y), top);
      // The bar is in the document all along, so its position tells whether it shows. The
      // comparison with 0 is worked out first, and its true or false is then held against the
      // wanted value.
      await page.waitForFunction(([button, wanted]) => button!.getBoundingClientRect().top > 0 === wanted, [
        await bar.elementHandle(),
        docked,
      ] as const);
    }
  },
};

/*
 * Plays browser journeys which check that what a person typed, picked, recorded or sent is not
 * lost when the app ends, the page is left, a call fails or the writer signs out. The usual path
 * is to open a page through the stage, write something, cut the app off with a reload or a failed
 * call, and look for the words again. The stage also gives access to the platform's stored objects
 * and to the calls it received, so a journey can change data behind the page or count what
 * arrived. Chat journeys derive their message endpoint from the page path, so both have to match.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { demoId } from '@/service/frame/ids';
import { eventsOf } from '@/service/events/storedEvents';
import { demoProductId } from '@/service/market/demoProductList';
import { productsOf } from '@/service/market/storedProducts';
import { testsOf } from '@/service/tests/storedTests';
import { requestsOf } from '@/service/work/storedRequests';
import { communityBy } from '@/service/world/access';

import { button, field, isTyped, pickFiles, press, see, signIn, signOut } from './frame/acts';
import { keeps } from './frame/browserStore';
import { postsAreThere, speak } from './frame/chatActs';
import type { Journeys, Stage } from './frame/Stage';

const community = demoId('community riverside');
/**
 * The chat paths start at the slash and carry no web address: openApp takes them as they are,
 * while page.goto needs stage.web put in front.
 */
const crew = `/community/${community}/groups/${demoId('group riverside crew')}`;
const direct = `/community/${community}/dm`;
const thread = `/community/${community}/inbox/${demoId('chat riverside arjun')}`;
/**
 * Turns the path of a chat page into the endpoint of its messages. For a group,
 * /community/c/groups/g becomes /v1/communities/c/groups/g/messages, and for a thread,
 * /community/c/inbox/t becomes /v1/communities/c/inbox/threads/t/messages. A path without /inbox/
 * passes through the second replacement unchanged.
 */
const postsIn = (chat: string) =>
  `/v1${chat.replace('/community/', '/communities/').replace('/inbox/', '/inbox/threads/')}/messages`;

/**
 * Hidden text boxes are filtered out because Playwright refuses to fill or read a locator that
 * matches several elements. The callers therefore count on one visible text box in the chat.
 */
const typing = (page: Page) => page.getByRole('textbox').filter({ visible: true });
/**
 * The anchored pattern takes Send and Send message but not Send voice note or Send later, which
 * can stand in the same chat.
 */
const send = (page: Page) => button(page, /^Send( message)?$/).filter({ visible: true });
/**
 * Waits until the first textarea of the document has exactly these words, so it suits text that is
 * restored some time after a load. With empty words it still needs a textarea to exist, since a
 * missing one gives undefined and not an empty string.
 */
const holds = (page: Page, words: string) =>
  page.waitForFunction((text) => document.querySelector('textarea')?.value === text, words);

/** The bodies of the messages that reached the platform. */
const sentTo = (stage: Stage, chat: string) =>
  stage.calls('POST', postsIn(chat)).map(({ body }) => (body as { body?: string }).body);

/** Sends a message whose answer never comes, and gives the phone a moment to note it. */
async function sendInVain(page: Page, chat: string) {
  // The wait is set up before the click, or a quick request could be gone before anyone listens.
  // It ends when the request starts, not when it is answered, so it also works for a POST that a
  // route leaves hanging. Callers have to install such a route first.
  const begun = page.waitForRequest((call) => call.method() === 'POST' && call.url().endsWith(postsIn(chat)));
  await send(page).click();
  await begun;
  await page.waitForTimeout(300);
}

/**
 * Clicks and returns without waiting for the next page, so what follows has to wait for something
 * that stands there, such as the Home tab.
 */
const leave = (page: Page) => button(page, 'Back').filter({ visible: true }).first().click();

/**
 * Builds a file of 900 bytes in memory, so none is needed on disk. Its name matters: later steps
 * find the picked file by the button Remove plan.pdf. The function does not wait for the upload,
 * which lets a caller hold it up or slow it down beforehand.
 */
async function addFile(page: Page) {
  await button(page, 'Attach').click();
  const buffer = Buffer.alloc(900, 'x');
  await pickFiles(button(page, 'File'), { name: 'plan.pdf', mimeType: 'application/pdf', buffer });
}

/** The phone ends the app without a question, so the browser asks none either. */
const asksNothing = (page: Page) =>
  page.addInitScript(() =>
    window.addEventListener('beforeunload', (leaving) => leaving.stopImmediatePropagation()),
  );

/** Large phones are wide enough for two columns once they lie on their side. */
const UPRIGHT = { width: 412, height: 920 };
const ON_ITS_SIDE = { width: 920, height: 412 };

export const journeys: Journeys = {
  'unsent: a form that was begun is there again after the phone has ended the app': async (stage) => {
    const photo = 'service/assets/scenes/jalebi.webp';
    /** Writes, and opens the page anew: then only what is stored is left. */
    async function isThereAgain(page: Page, name: string, words: string, open?: () => Promise<void>) {
      // The opener runs once before writing and again after the reload, because a reload closes
      // the sheet in which the field stands. Fields that lie directly on a page need no opener.
      await open?.();
      await field(page, name).fill(words);
      await page.reload();
      await open?.();
      await isTyped(page, words);
    }
    const member = await stage.openApp({ as: 'member', path: '/help/new?target=platform&category=payment' });
    await pickFiles(button(member, 'Add a screenshot'), photo);
    await button(member, 'Remove jalebi.webp').waitFor();
    await isThereAgain(member, 'What happened', 'I was charged twice.');
    // The reload inside isThereAgain also tests the screenshot picked before it: its remove button
    // has to come back along with the words.
    await button(member, 'Remove jalebi.webp').waitFor();

    const request = demoId('work request riverside arjun delivered');
    await member.goto(`${stage.web}/community/${community}/work/${request}`);
    await isThereAgain(member, 'What happened?', 'Week seven is not there.', async () => {
      await press(member, 'More');
      await press(member, 'Report a problem');
    });

    const creator = await stage.openApp({
      as: 'creator',
      path: `/community/${community}/growth/compose/recipe`,
    });
    // An init script takes effect from the next document load and runs ahead of the page's own
    // code. Its listener is thus first in line, and stopping the event there keeps listeners that
    // are added later from asking.
    await asksNothing(creator);
    await isThereAgain(creator, 'Recipe name', 'Jalebi for forty');
    const made = demoId('work request riverside rohit in_progress');
    await creator.goto(`${stage.web}/community/${community}/work/${made}`);
    await isThereAgain(creator, 'My notes', 'Waist 32, sleeve 24');
    await creator.goto(`${stage.web}/community/${community}/events/manage/new`);
    await isThereAgain(creator, 'Name', 'Track night');
    await creator.goto(`${stage.web}/community/${community}/alerts/new?kind=deal`);
    await isThereAgain(creator, 'Product', 'Head torch');
    const chalk = communityBy(stage.platform.service.world, demoId('community chalk'));
    const tests = `${stage.web}/community/${chalk.id}/tests`;
    // The questions taken here are polled for their length further down, so this has to be the
    // stored array itself; a copy would never grow.
    const { id, questions } = testsOf(chalk).find((test) => test.id === demoId('test chalk circles'))!;
    await creator.goto(`${tests}/${id}/questions`);
    // Many questions of a paper begin alike: only their options tell them apart.
    const before = questions.length;
    await isThereAgain(creator, 'Question', questions.at(-1)!.body);
    for (const letter of ['A', 'B']) await field(creator, `Option ${letter}`).fill(`${letter} is it`);
    await creator.getByRole('radio', { name: 'A is right' }).click();
    await press(creator, 'Add question');
    // Growth of the stored array proves that a question with the same text as the last one was
    // accepted. Waiting for it also keeps the next goto from cutting off the call that adds it.
    await stage.until(() => questions.length > before);
    await creator.goto(`${tests}/new?kind=daily_quiz`);
    await button(creator, /^Group/).click();
    await creator.getByRole('radio', { name: 'Doubt corner' }).click();
    await isThereAgain(creator, 'Question', 'What is 9 × 9?');
    // The group was chosen before the words were typed, so seeing its name after the reload shows
    // that choices are restored and not text alone.
    await see(creator, 'Doubt corner');
    await creator.goto(`${stage.web}/community/${community}/market/manage/new-product`);
    await pickFiles(button(creator, 'Add'), photo);
    await button(creator, 'Photo 1 of 1').waitFor();
    await isThereAgain(creator, 'Name', 'Rain cap');
    await button(creator, 'Photo 1 of 1').waitFor();
  },

  'unsent: what takes minutes to write is there again, too': async (stage) => {
    const chalk = `/community/${demoId('community chalk')}`;
    const riverside = `/community/${community}`;
    const steps = demoId('challenge riverside steps');
    const request = (key: string) => `${riverside}/work/${demoId(`work request riverside ${key}`)}`;
    // Paths are sorted by the person who may open them, and each list must have at least one
    // entry, since the first one is where openApp starts.
    const pages = {
      creator: [
        `${chalk}/tasks/new`,
        `${chalk}/batches/new`,
        `${chalk}/tests/new`,
        `${riverside}/courses/new`,
        `${riverside}/courses/${demoId('course riverside five-weeks')}/settings`,
        `${riverside}/programs/new`,
        `${riverside}/tournaments/new`,
        `${riverside}/groups/new`,
        `${riverside}/growth/challenges/new`,
        `${riverside}/growth/giveaways/new`,
        `${riverside}/growth/compose/horoscope-notes`,
        `${riverside}/growth/compose/look`,
        `${riverside}/inbox/drafts`,
        `${riverside}/intake/builder`,
        `${riverside}/made-to-order/edit`,
        `${riverside}/market/prompts/${demoProductId('riverside', 'plan')}`,
        `${riverside}/market/manage/new-product?productId=${demoProductId('riverside', 'socks')}`,
        `${riverside}/events/manage/${demoId('event riverside half')}/edit`,
        `${chalk}/batches/${demoId('batch chalk bank')}/sessions/new`,
        `${riverside}/quiz/new`,
        `${riverside}/word/new`,
        `${riverside}/reels/captions?reelId=${demoId('reel riverside warm-up')}`,
        `${request('neha')}/quote`,
        `${request('rohit in_progress')}/deliver`,
        `${riverside}/settings?section=about`,
        `${riverside}/market/manage/new-bundle`,
        `${riverside}/consult/report-type`,
        `${riverside}/growth/summary/post`,
        `${riverside}/kids-class/new`,
        `${riverside}/new-poll`,
        `${crew}/poll`,
        `${crew}/settings`,
        `${riverside}/moderation`,
        '/hub/work',
      ],
      member: [
        `${crew}/challenges/${steps}?checkin=1`,
        `${riverside}/enquiry`,
        `/courses/${demoId('course riverside five-weeks')}/rate`,
      ],
      newcomer: ['/create-community'],
    } as const;
    for (const as of ['creator', 'member', 'newcomer'] as const) {
      const page = await stage.openApp({ as, path: pages[as][0] });
      await asksNothing(page);
      // The first path is loaded a second time here, now with the script from asksNothing in
      // place. One text box a page is tried, the first visible one, so a new form can join the
      // list without naming its fields.
      for (const path of pages[as]) {
        await page.goto(stage.web + path);
        // Where a price comes first, it takes no words.
        await page.getByRole('textbox').filter({ visible: true }).first().fill('750');
        await page.reload();
        await isTyped(page, '750');
      }
    }
  },

  'unsent: the photos of a finished piece and the number of its parcel are there again': async (stage) => {
    const piece = requestsOf(communityBy(stage.platform.service.world, community)).find(
      ({ id }) => id === demoId('work request riverside dev paid'),
    )!;
    // Sets the status on the stored object, which spares the journey the steps that lead there. It
    // has to happen before openApp, because that loads the proof page right away.
    piece.status = 'in_progress';
    const work = `/community/${community}/work/${piece.id}`;
    const page = await stage.openApp({ as: 'creator', path: `${work}/proof` });
    await pickFiles(button(page, 'Add: Photos'), 'service/assets/scenes/jalebi.webp');
    await button(page, /^Remove/).waitFor();
    await page.reload();
    await button(page, /^Remove/).waitFor();

    // Shipping belongs to a later state than the proof, so the status moves on before the page is
    // loaded again and reads it.
    piece.status = 'proof_sent';
    await page.goto(`${stage.web}${work}/ship`);
    await field(page, 'Tracking number').fill('EM482913055IN');
    await page.reload();
    await isTyped(page, 'EM482913055IN');
  },

  'unsent: the results of a cup are there again, though its game took all the memory': async (stage) => {
    const path = `/community/${demoId('community chalk')}/tournaments/${demoId('tournament chalk sunday')}`;
    const page = await stage.openApp({ as: 'creator', path });
    await asksNothing(page);
    await press(page, 'Add a round');
    // A cup shows one such field for each match, and last() takes the newest. The same call
    // further down therefore reaches the match that was added after the reload, not the restored
    // one.
    await field(page, 'First side').last().fill('Pune Panthers');
    await page.reload();
    await isTyped(page, 'Pune Panthers');
    // What is added now is another match.
    await press(page, 'Match');
    await field(page, 'First side').last().fill('Nashik Nawabs');
    // Looks for the first name again after the second was typed: a new match that took the place
    // of the restored one would have wiped it out.
    await isTyped(page, 'Pune Panthers');
  },

  'unsent: a wish for a report is there again, behind whose PDF the phone ended the app': async (stage) => {
    const report = `/community/${community}/consult/reports/${demoId('report riverside race-plan arjun')}`;
    const page = await stage.openApp({ as: 'member', path: report });
    await asksNothing(page);
    await press(page, /^Ask for a change/);
    await field(page, 'What should be different?').fill('Fewer hills, please.');
    await page.reload();
    // The button that asks for a change is not pressed again after the reload, so the page has to
    // bring the field back by itself.
    await isTyped(page, 'Fewer hills, please.');
    await press(page, 'Send');
    await see(page, 'Meera has your wish.');
  },

  'unsent: words that outlast the app are not written over what was saved since': async (stage) => {
    const riverside = communityBy(stage.platform.service.world, community);
    const product = productsOf(riverside).find(({ id }) => id === demoProductId('riverside', 'socks'))!;
    const event = eventsOf(riverside).find(({ id }) => id === demoId('event riverside half'))!;
    const page = await stage.openApp({ as: 'creator', path: `/community/${community}` });
    // Each row starts with the stored object, which the loop both changes and reads back. Both
    // kinds of item have a description, so the same steps serve a product and an event.
    for (const [draft, path, label, saves] of [
      [product, `market/manage/new-product?productId=${product.id}`, 'Description', 'Save draft'],
      [event, `events/manage/${event.id}/edit`, 'What it’s about', 'Save'],
    ] as const) {
      await page.goto(`${stage.web}/community/${community}/${path}`);
      await field(page, label).fill('From the phone');
      await keeps(page, 'From the phone');
      // Its writer went on with it at the desk.
      draft.description = 'From the desk';
      // At this point the platform says From the desk, while the words in the browser were begun
      // on the older text. The reload makes the form meet both.
      await page.reload();
      await isTyped(page, 'From the phone');
      await press(page, saves);
      await see(page, /It now says: From the desk/);
      await press(page, 'Close');
      // The first press on save must change nothing: it shows the other text and leaves the stored
      // one alone. The second press, made after the notice is closed, counts as a decision, and
      // then From the phone replaces From the desk.
      assert.equal(draft.description, 'From the desk');
      await press(page, saves);
      await stage.until(() => draft.description === 'From the phone');
    }
  },

  'unsent: what was written about something on sale is there again, but not an old price': async (stage) => {
    const riverside = communityBy(stage.platform.service.world, community);
    const product = productsOf(riverside).find(({ id }) => id === demoProductId('riverside', 'torch'))!;
    const event = eventsOf(riverside).find(({ id }) => id === demoId('event riverside coast'))!;
    const page = await stage.openApp({ as: 'creator', path: `/community/${community}` });
    // The browser may ask whether to leave what was typed.
    page.on('dialog', (asked) => void asked.accept());
    // A product carries its price itself and an event carries it in its first tier. So item and
    // priced are the same object in the first row and two different ones in the second.
    for (const [item, priced, path, label, saves] of [
      [product, product, `market/manage/new-product?productId=${product.id}`, 'Description', 'Save changes'],
      [event, event.tiers[0]!, `events/manage/${event.id}/edit`, 'What it’s about', 'Save'],
    ] as const) {
      await page.goto(`${stage.web}/community/${community}/${path}`);
      await field(page, 'Price').fill('11');
      await field(page, label).fill('An evening of writing');
      await keeps(page, 'An evening of writing');
      // The price changes behind the page after 11 was typed. Prices are stored in paise, a
      // hundredth of a rupee, so 923,400 has to show as 9,234 once the page is loaded again, and
      // the 11 has to be gone.
      priced.pricePaise = 923_400;
      await page.reload();
      await isTyped(page, 'An evening of writing');
      await isTyped(page, '9,234');
      await press(page, saves);
      await stage.until(() => item.description === 'An evening of writing');
      // The description was saved, but the price must be the one set on the platform. Had the
      // typed 11 been restored and saved with it, 1,100 would stand here.
      assert.equal(priced.pricePaise, 923_400);
    }
  },

  'unsent: photos without words are there again, for the group that they are meant for': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `/community/${community}/new-post` });
    await press(page, /^Post in/);
    await page.getByRole('radio', { name: /^10K squad/ }).click();
    await pickFiles(button(page, 'Photo or video'), 'service/assets/scenes/jalebi.webp');
    await button(page, 'Remove jalebi.webp').waitFor();
    await keeps(page, 'jalebi.webp');
    // This journey does not silence the question about leaving, so the answer is arranged before
    // the reload that may raise it.
    page.once('dialog', (dialog) => void dialog.accept());
    await page.reload();
    // Asks for a real img inside the element that bears the name, so the picture has to be back
    // and not merely the name of its file.
    await page.getByRole('img', { name: 'jalebi.webp' }).locator('img').waitFor();
    // The group is part of the button's name. Without it the restored photo could go to another
    // group than the one chosen.
    await button(page, /^Post in 10K squad/).waitFor();
  },

  'unsent: a post and a poll that were planned for later don’t go out at once after the app has ended':
    async (stage) => {
      const page = await stage.openApp({ as: 'creator', path: `/community/${community}/new-post` });
      await asksNothing(page);
      for (const [path, name] of [
        ['new-post', 'Your post'],
        ['new-poll', 'Question'],
        ['quiz/new', 'Question'],
      ] as const) {
        await page.goto(`${stage.web}/community/${community}/${path}`);
        await field(page, name).fill('Rain tomorrow?');
        await page.getByRole('switch', { name: 'Send later' }).click();
        await press(page, 'Set time');
        await button(page, 'Schedule').waitFor();
        await page.reload();
        await isTyped(page, 'Rain tomorrow?');
        // The name of the button tells whether a time is set. If the words came back without their
        // time, this button would be missing, and a press on send would publish them at once.
        await button(page, 'Schedule').waitFor();
      }
    },

  'unsent: a post that was planned for later still is after a look at another page': async (stage) => {
    const page = await stage.openApp({ as: 'manager', path: '/' });
    // A locator looks up its element anew at each use, so this one serves the three visits to the
    // form, even though the page changes in between.
    const write = button(page, 'Write a post').first();
    await write.click();
    await field(page, 'Your post').fill('Rain tomorrow?');
    await page.getByRole('switch', { name: 'Send later' }).click();
    await press(page, 'Set time');
    await button(page, 'Schedule').waitFor();
    await leave(page);
    // Going back from a form with words in it asks first, and this press confirms it. The draft
    // has to survive that answer as well.
    await press(page, 'Leave');
    await write.click();
    await isTyped(page, 'Rain tomorrow?');
    await button(page, 'Schedule').click();
    await page.waitForURL('**/groups/*');
    // The next one begins anew.
    await leave(page);
    await write.click();
    // After the planned post has gone out, both parts of the draft must be cleared: the button
    // says Post again, so no time is left over, and the field is empty.
    await button(page, 'Post').waitFor();
    assert.equal(await field(page, 'Your post').inputValue(), '');
  },

  'unsent: turning a phone keeps what is typed on a page and in a sheet': async (stage) => {
    async function staysTyped(page: Page, name: string, words: string) {
      await field(page, name).fill(words);
      // The page starts upright, so turning it on its side and back gives two real changes of
      // layout. The value is read once without retrying, hence the pause after each turn.
      for (const size of [ON_ITS_SIDE, UPRIGHT]) {
        await page.setViewportSize(size);
        await page.waitForTimeout(300);
        assert.equal(await field(page, name).inputValue(), words);
      }
    }
    const visitor = await stage.openApp({ path: '/sign-up', viewport: UPRIGHT });
    await field(visitor, 'Password').fill('marigold 22');
    await staysTyped(visitor, 'Your name', 'Tara Menon');
    // The password was typed before the name and not touched since, so this shows that both turns
    // also spared a field other than the one last used.
    assert.equal(await field(visitor, 'Password').inputValue(), 'marigold 22');

    const page = await stage.openApp({ as: 'creator', path: `${crew}/poll`, viewport: UPRIGHT });
    await staysTyped(page, 'Question', 'Hill or river?');
    await page.goto(`${stage.web}/growth/my-page`);
    await press(page, 'Add a link');
    await staysTyped(page, 'Title', 'Route maps');
  },

  'unsent: a message that waits for its file goes out though its writer has left the chat': async (stage) => {
    const page = await stage.openApp({ as: 'member' });
    await page.getByText('Morning crew').filter({ visible: true }).first().click();
    await postsAreThere(page);
    // Holds back the upload's PATCH until goOn is called. It has to be in place before the file is
    // picked, or the upload might finish before the message is sent.
    const goOn = stage.hold({ method: 'PATCH', path: '/v1/uploads/files/*', times: 1 });
    await addFile(page);
    await typing(page).fill('The plan');
    await send(page).click();
    await see(page, 'Goes out when the upload is done');
    await page.goBack();
    await see(page, 'Morning crew');
    // The message must still be waiting for its file here. Without this check the journey would
    // also pass if the text went out early, without its attachment.
    assert.equal(sentTo(stage, crew).length, 0);
    goOn();
    await stage.until(() => sentTo(stage, crew).length === 1);

    await page.getByText('Morning crew').filter({ visible: true }).first().click();
    await see(page, 'The plan');
    await stage.quiet();
    assert.equal(await typing(page).inputValue(), '');
    assert.equal(await button(page, 'Remove plan.pdf').count(), 0);
    // Comparing the whole list catches a second copy, which could arise if coming back to the chat
    // sent the waiting message again.
    assert.deepEqual(sentTo(stage, crew), ['The plan']);
  },

  'unsent: whoever has left a chat hears of a message that failed, and sends it from there': async (
    stage,
  ) => {
    for (const [as, path] of [
      ['member', crew],
      ['member', direct],
      ['creator', thread],
    ] as const) {
      const page = await stage.openApp({ as, path });
      await typing(page).fill('On my way');
      // The answer of 500 is prepared before sending but held until fail is called, so the failure
      // can be timed to fall after the chat has been left.
      const fail = stage.hold({ method: 'POST', path: postsIn(path), status: 500, times: 1 });
      await send(page).click();
      // This is read right after the click, while the answer is still held: the field has to be
      // emptied without waiting for the platform.
      assert.equal(await typing(page).inputValue(), '');
      await leave(page);
      await page.getByRole('tab', { name: 'Home', exact: true }).waitFor();
      fail();
      const notice = page.getByRole('alert').filter({ hasText: 'Your message didn’t go out' });
      await notice.getByText('On my way').waitFor();
      await notice.getByRole('button', { name: 'Try again' }).click();
      // The count includes calls that were answered with an error, so 2 stands for the failed one
      // and the new try. The three chats have different endpoints, which is why each round starts
      // at zero.
      await stage.until(() => sentTo(stage, path).length === 2);
      await stage.quiet();
      await page.goto(stage.web + path);
      await page.getByRole('article').filter({ hasText: 'On my way' }).last().waitFor();
      assert.equal(await typing(page).inputValue(), '');
      await page.close();
    }
    stage.calm();
  },

  'unsent: a voice note that failed is told of, and waits in its chat': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: crew, permissions: ['microphone'] });
    await postsAreThere(page);
    await speak(page);
    await button(page, 'Stop recording').click();
    // It is the upload of the recording that fails here, not the message, so no POST reaches the
    // chat at first. The hold has no limit on its times, and clearRules removes it before the
    // second try.
    const fail = stage.hold({ method: 'POST', path: '/v1/uploads/files', status: 400 });
    await button(page, 'Send voice note').click();
    await leave(page);
    fail();
    const notice = page.getByRole('alert').filter({ hasText: 'Your message didn’t go out' });
    await notice.getByText('Voice note').waitFor();
    await page.getByText('Morning crew').filter({ visible: true }).first().click();
    // Opening the chat has to take the notice away, because the voice note itself is waiting there
    // to be sent.
    await notice.waitFor({ state: 'detached' });
    stage.clearRules();
    await button(page, 'Send voice note').click();
    await stage.until(() => sentTo(stage, crew).length === 1);
    stage.calm();
  },

  'unsent: a voice note and a file are still there when the app is opened again': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: crew, permissions: ['microphone'] });
    await postsAreThere(page);
    await speak(page);
    await button(page, 'Stop recording').click();
    await button(page, 'Send voice note').waitFor();
    await stage.quiet();
    await page.reload();
    await button(page, 'Send voice note').click();
    await stage.until(() => sentTo(stage, crew).length === 1);
    await addFile(page);
    // Calls are counted over the whole journey: one PATCH came from the voice note sent earlier,
    // and the second is that of plan.pdf.
    await stage.until(() => stage.calls('PATCH', /\/uploads\/files\//).length === 2);
    await stage.quiet();
    await page.reload();
    await button(page, 'Remove plan.pdf').waitFor();
    await typing(page).fill('The plan');
    await send(page).click();
    await stage.until(() => sentTo(stage, crew).length === 2);
    await stage.quiet();
    await page.reload();
    await postsAreThere(page);
    await stage.quiet();
    // count() does not wait, so a file restored late would slip past if the chat had not been
    // given time to settle before. A file that was already sent must not return to the field.
    assert.equal(await button(page, 'Remove plan.pdf').count(), 0);
    stage.calm();
  },

  'unsent: after the app has ended, a planned message goes out at its time and with its file': async (
    stage,
  ) => {
    const page = await stage.openApp({ as: 'creator', path: crew });
    await postsAreThere(page);
    await addFile(page);
    await button(page, 'Remove plan.pdf').waitFor();
    await typing(page).fill('Free for all');
    // The delay lies between pressing and letting go, which makes this a long press. It opens the
    // menu with Send later instead of sending.
    await send(page).click({ delay: 600 });
    await page.getByRole('menuitem', { name: 'Send later' }).click();
    await page.getByRole('radio', { name: 'Tomorrow' }).click();
    await button(page, 'Set time').click();
    await page.getByRole('button', { name: /^Press send for/ }).waitFor();
    await stage.quiet();
    // The time and the file come later than the text, with code of their own.
    await page.route('**/_expo/**', async (route) => {
      await page.waitForTimeout(400);
      await route.continue();
    });
    await page.reload();
    await holds(page, 'Free for all');
    // Sends as soon as the text is back, while the slowed code for the time and the file may still
    // be loading. The message must wait for both, or it would go out at once and without its
    // attachment.
    await send(page).click();
    await stage.until(() => sentTo(stage, crew).length === 1);
    const { scheduledAt, attachments } = stage.calls('POST', postsIn(crew))[0]!.body as {
      scheduledAt?: string;
      attachments: object[];
    };
    assert.ok(scheduledAt);
    assert.equal(attachments.length, 1);
    // Handlers may still be in their pause of 400 ms. With ignoreErrors they are not waited for,
    // and what they throw after this does not fail the journey.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },

  'unsent: a message that arrived before a reload leaves the field, one that did not stays': async (
    stage,
  ) => {
    for (const path of [crew, direct]) {
      const page = await stage.openApp({ as: 'member', path });
      await typing(page).fill('See you there');
      // The platform gets it, but its answer never comes.
      const { promise: arrived, resolve } = Promise.withResolvers<void>();
      await page.route(`**${postsIn(path)}`, async (route) => {
        if (route.request().method() !== 'POST') return route.continue();
        // Hands the call to the platform at its own address and drops the answer. Since nothing
        // fulfils the route, the page goes on waiting as if the network had died after the message
        // arrived.
        await route.fetch({ url: stage.platform.url + postsIn(path) });
        return resolve();
      });
      await send(page).click();
      await arrived;
      await page.reload();
      await page.unroute(`**${postsIn(path)}`);
      await page.getByRole('article').filter({ hasText: 'See you there' }).last().waitFor();
      await stage.quiet();
      assert.equal(await typing(page).inputValue(), '');
      // Exactly one call may have been made: the reload has to recognise the message as arrived,
      // not send it a second time.
      assert.equal(sentTo(stage, path).length, 1);

      // Now a POST is neither passed on nor refused, so it stays open without reaching the
      // platform. Other methods still go through, or the chat could not load its messages.
      await page.route(`**${postsIn(path)}`, (route) =>
        route.request().method() === 'POST' ? undefined : route.continue(),
      );
      await typing(page).fill('See you there');
      await sendInVain(page, path);
      await page.reload();
      // The same words already stand in the chat from the first half of the round. The app must
      // not take that older message as proof that this one arrived, so the text has to be back in
      // the field.
      await holds(page, 'See you there');
      await page.close();
    }
    stage.calm();
  },

  'unsent: what was written on top of a message that failed comes back with it': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: crew });
    const { promise: isLate, resolve } = Promise.withResolvers<void>();
    await page.route(`**${postsIn(crew)}`, async (route) => {
      if (route.request().method() !== 'POST') return route.continue();
      await isLate;
      return route.abort();
    });
    await typing(page).fill('Don’t come to the old café');
    await send(page).click();
    await typing(page).fill('See you there at 7');
    await send(page).click();
    // A single promise holds back whatever POST is made, so none has failed until now. The second
    // text was thus typed and sent while the first was still without an answer.
    resolve();
    // Both texts come back in the order in which they were written, one to a line, so a single
    // press can send them together.
    await holds(page, 'Don’t come to the old café\nSee you there at 7');
    await page.unroute(`**${postsIn(crew)}`);
    await send(page).click();
    await page.getByRole('article').filter({ hasText: 'See you there at 7' }).last().waitFor();
    stage.calm();
  },

  'unsent: whoever closed the app with a message on its way hears at the next start that it never arrived':
    async (stage) => {
      const page = await stage.openApp({ as: 'member', path: crew });
      await page.route(`**${postsIn(crew)}`, (route) =>
        route.request().method() === 'POST' ? undefined : route.continue(),
      );
      await typing(page).fill('I am at the gate, where are you?');
      await sendInVain(page, crew);
      // Loading the start page anew ends the app while the POST is still open. The message then
      // has to be found from what the browser stored, since nothing in memory is left.
      await page.goto(new URL('/', page.url()).href);
      await page.unroute(`**${postsIn(crew)}`);
      await page.mouse.click(2, 2);
      const notice = page.getByRole('alert').filter({ hasText: 'Your message didn’t go out' });
      await notice.filter({ hasText: 'I am at the gate' }).waitFor();
      await notice.getByRole('button', { name: 'Open it' }).click();
      // The notice leads to the chat and does not send by itself: the words must stand in the
      // field, where their writer can still change them.
      await holds(page, 'I am at the gate, where are you?');
      stage.calm();
    },

  'unsent: while one tab still sends a message, another one doesn’t call it lost': async (stage) => {
    const words = 'The gate is locked, come round the back';
    const first = await stage.openApp({ as: 'member', path: crew });
    await first.route(`**${postsIn(crew)}`, (route) =>
      route.request().method() === 'POST' ? undefined : route.continue(),
    );
    await typing(first).fill(words);
    await sendInVain(first, crew);
    // The page comes from the same context, so both tabs share their storage and sign-in. The
    // second one can therefore see the first one's unfinished message.
    const second = await first.context().newPage();
    await second.goto(stage.web);
    await see(second, 'Riverside Runners');
    await second.mouse.click(2, 2);
    await stage.quiet();
    // An absence can be checked only after a wrong notice has had time to appear, since count()
    // answers at once.
    await second.waitForTimeout(2000);
    const notice = second.getByRole('alert').filter({ hasText: 'Your message didn’t go out' });
    assert.equal(await notice.count(), 0);
    // Closing the page would let the held call out.
    await first.goto('about:blank');
    // With the app gone from the first tab, no one is left to finish the call. The second tab has
    // to notice that and tell of the message without being loaded again.
    await notice.filter({ hasText: words }).waitFor();
    stage.calm();
  },

  'unsent: a message on its way at sign-out is back in its field once its writer signs in again': async (
    stage,
  ) => {
    const words = 'Save me a place by the window';
    const page = await stage.openApp({ as: 'member', path: crew });
    const isOut = Promise.withResolvers<void>();
    await page.route(`**${postsIn(crew)}`, async (route) => {
      if (route.request().method() !== 'POST') return route.continue();
      await isOut.promise;
      return route.abort();
    });
    await typing(page).fill(words);
    await send(page).click();
    await leave(page);
    await page.getByRole('tab', { name: 'Home', exact: true }).click();
    await signOut(page);
    // The call fails only after the sign-out is done. The words then have to be kept for a writer
    // who is no longer signed in, and be given back after the next sign-in.
    isOut.resolve();
    await signIn(page, 'member');
    await button(page, /^Morning crew/)
      .first()
      .click();
    await holds(page, words);
    // A notice may tell of it for some seconds. It is no message of the chat.
    await page.getByText(words).and(page.locator(':not(textarea)')).first().waitFor({ state: 'detached' });
    stage.calm();
  },

  'unsent: signing out stops uploads and keeps what was written for its writer alone': async (stage) => {
    const page = await stage.openApp({ as: 'member', path: crew });
    await postsAreThere(page);
    // A delay of a minute keeps the upload running while the chat is left and the member signs
    // out, so there is something to stop.
    stage.rule({ method: 'PATCH', path: '/v1/uploads/files/*', delayMs: 60_000 });
    await addFile(page);
    await typing(page).fill('Half a thought');
    await leave(page);
    await page.getByRole('tab', { name: 'Home', exact: true }).click();
    // Makes sure that an upload is really under way. Otherwise the later checks for its absence
    // would prove nothing.
    await see(page, /Uploading/);
    await signOut(page);
    // Someone else signs in first and must find an empty field and no file. The member comes
    // second, which also shows that the other person's visit did not wipe out the draft.
    for (const [person, words, files] of [
      ['creator', '', 0],
      ['member', 'Half a thought', 1],
    ] as const) {
      await signIn(page, person);
      await page.getByRole('tab', { name: 'Home', exact: true }).waitFor();
      await stage.quiet();
      assert.equal(await page.getByText(/Uploading/).count(), 0);
      await page.goto(stage.web + crew);
      await postsAreThere(page);
      await stage.quiet();
      await holds(page, words);
      // When a file is expected it is waited for, as the count below does not wait. For the
      // creator there is nothing to wait for, and the count has to be 0.
      if (files) await button(page, 'Remove plan.pdf').waitFor();
      assert.equal(await button(page, 'Remove plan.pdf').count(), files);
      await leave(page);
      await signOut(page);
    }
    stage.calm();
  },
};

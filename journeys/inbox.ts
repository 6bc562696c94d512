import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { callerAs } from '@/scripts/lib/callerAs';
import { threadBy } from '@/service/direct/dmThreads';
import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';
import { paper } from '@/service/world/demoFiles';

import { button, see } from './frame/acts';
import { tapTwice } from './frame/tapTwice';
import type { Journeys } from './frame/Stage';

const inbox = `/community/${demoId('community riverside')}/inbox`;
const thread = (member: string) => `${inbox}/${demoId(`chat riverside ${member}`)}`;
const served = (member: string) =>
  `/v1/communities/${demoId('community riverside')}/inbox/threads/${demoId(`chat riverside ${member}`)}`;
const REPLY = `${served('imran')}/messages`;

const typing = (page: Page) => page.getByRole('textbox');
const holds = (page: Page, words: string) =>
  page.waitForFunction((text) => document.querySelector('textarea')?.value.includes(text), words);

export const journeys: Journeys = {
  'in the inbox a reply from an AI draft outlasts a lost line': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: thread('neha') });
    await see(page, 'Paid question');
    stage.rule({
      method: 'POST',
      path: `${served('neha')}/draft`,
      status: 409,
      body: { code: 'ai.paused', message: 'AI rests' },
      times: 1,
    });
    await button(page, 'Draft with AI').click();
    await see(page, 'Could not draft a reply right now. Try again in a minute.');
    await button(page, 'Try again').click();
    await button(page, 'Tone').click();
    await page.getByText('Warmer').click();
    await page.getByText('Hinglish').click();
    await button(page, 'Write again').click();
    await see(page, /Bahut accha kiya/);
    await page.waitForFunction(() => {
      const bar = document.querySelector('[role=progressbar][aria-label="Paid question"]')!;
      const { x, y } = bar.getBoundingClientRect();
      return bar.contains(document.elementFromPoint(x + 40, y + 1));
    });
    await button(page, 'Use this').click();
    await holds(page, 'Bahut accha kiya');

    await page.context().setOffline(true);
    await button(page, 'Send message').click();
    await page.getByRole('alert').filter({ hasText: 'internet' }).waitFor();
    await see(page, 'Paid question');
    await see(page, 'AI draft · check it, then send');
    await page.context().setOffline(false);
    await button(page, 'Send message').click();
    await see(page, 'Reply sent to Neha');
    await see(page, 'Priority answered · 20 credits are yours');
    await page.reload();
    await see(page, 'AI-assisted');
    stage.calm();
  },

  'in the inbox a question is refunded, a deal moves, and the queue keeps an edit': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: thread('neha') });
    await button(page, 'Refund').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Refund' }).click();
    await see(page, 'Credits given back · 20');
    await button(page, 'Saved replies').click();
    await page.getByText('How is the knee today?').click();
    await holds(page, 'How is the knee');

    await page.goto(new URL(thread('rohit'), page.url()).href);
    await button(page, 'Accept').click();
    await button(page, 'Back to the request').click();
    await button(page, 'Mark as agreed').click();
    await button(page, 'Mark as done').waitFor();
    await button(page, 'Reply').click();
    await button(page, 'Back to the request').waitFor();

    const riverside = communityBy(stage.platform.service.world, demoId('community riverside'));
    threadBy(riverside, demoId('chat riverside imran')).messages.at(-1)!.attachments = [paper('Diet.pdf')];
    await page.goto(new URL(`${inbox}/drafts`, page.url()).href);
    await holds(page, 'Imran');
    await see(page, 'Diet.pdf');
    await typing(page).fill('Walk, and run after dark.');
    stage.rule({ method: 'POST', path: REPLY, status: 500, body: {}, times: 1 });
    await button(page, 'Send').click();
    await see(page, /^Not sent to Imran/);
    await holds(page, 'Walk, and run after dark.');
    // Whoever reads what went wrong takes a moment.
    await page.waitForTimeout(800);
    // The next member's draft comes up under the same thumb, unread.
    await tapTwice(button(page, 'Send'));
    await see(page, 'Reply sent to Imran');
    await holds(page, 'Rohit');
    assert.equal(stage.calls('POST', REPLY).length, 2);

    const autoSend = (checked: boolean) =>
      page.getByRole('switch', { name: 'Auto-send simple FAQs', checked });
    await autoSend(false).click();
    await button(page, 'Turn on').click();
    await autoSend(true).waitFor();
    await page.goto(new URL(thread('lakshmi'), page.url()).href);
    await button(page, 'Turn off auto-send').click();
    await see(page, 'Auto-send is off');
    stage.calm();
  },

  'in the queue a colleague’s answer takes nobody’s words away': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${inbox}/drafts` });
    await holds(page, 'Imran');
    await typing(page).fill('Walk, and run after dark.');
    const colleague = await callerAs(stage.platform.url, 'moderator');
    const add = { body: 'Ask your doctor first.', attachments: [] };
    await colleague(`POST ${REPLY}`, add);
    await see(page, 'Ask your doctor first.');
    await see(page, 'Can I run while I fast');
    await holds(page, 'Walk, and run after dark.');
    const goOn = stage.hold({ method: 'POST', path: REPLY });
    await button(page, 'Send').click();
    await holds(page, 'Rohit');
    goOn();
    await see(page, 'Reply sent to Imran');
    stage.calm();
  },

  'in the inbox no brand reads a blank in place of a price': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `${inbox}/drafts` });
    const note = 'AI never fills in a price · add yours before sending';
    await page.getByRole('button', { name: /Rohit/ }).click();
    await holds(page, '₹___');
    await see(page, note);
    await button(page, 'Send').click();

    await page.goto(new URL(thread('rohit'), page.url()).href);
    await button(page, 'Draft with AI').click();
    await button(page, 'Use this').click();
    for (const _ of ['once', 'again']) {
      await holds(page, '₹___');
      await button(page, 'Send message').click();
      await page.getByRole('alert').filter({ hasText: note }).waitFor();
    }
    await holds(page, '₹___');
    assert.equal(stage.calls('POST', `${served('rohit')}/messages`).length, 0);
    await typing(page).fill('My fee for this would be ₹9,000.');
    await button(page, 'Send message').click();
    await see(page, 'Reply sent to Rohit');
    stage.calm();
  },

  'in the inbox a paid question is answered also while the community is paused': async (stage) => {
    for (const each of stage.platform.service.world.communities)
      if (each.handle === 'riverside') each.communityStatus = 'suspended';
    const page = await stage.openApp({ as: 'creator', path: '/studio' });
    await see(page, 'This community is paused');
    await page.goto(stage.web + thread('neha'));
    await typing(page).fill('Yes, every Sunday');
    await button(page, 'Send message').click();
    await see(page, 'Priority answered · 20 credits are yours');
    stage.calm();
  },
};

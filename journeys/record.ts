import assert from 'node:assert/strict';

import { callApi } from '@/scripts/lib/callApi';
import { signInOf } from '@/scripts/lib/people';
import { decisionsOf } from '@/service/desk/decisions';
import { demoId } from '@/service/frame/ids';
import { communityBy } from '@/service/world/access';
import { personId } from '@/service/world/people';

import { button, field, press, see } from './frame/acts';
import { keeps } from './frame/browserStore';
import { chatOf, message, messageField } from './frame/chatActs';
import type { Journeys } from './frame/Stage';

const communityId = demoId('community riverside');

export const journeys: Journeys = {
  'record: a mute is asked about once, and taken back': async (stage) => {
    const { world } = stage.platform.service;
    const member = await stage.openApp({ as: 'member', path: chatOf('crew').path });
    await messageField(member).waitFor();
    // It hears of alerts a little later than of messages.
    await stage.quiet();
    const riverside = communityBy(world, communityId);
    const { accessToken: token } = await callApi(stage.platform.url, 'post', '/v1/auth/login', {
      body: signInOf('moderator'),
    });
    const { id: membershipId } = riverside.members.find((each) => each.personId === personId('arjun'))!;
    await callApi(stage.platform.url, 'patch', '/v1/communities/{communityId}/members/{membershipId}', {
      token,
      at: { communityId, membershipId },
      body: { action: 'mute', hours: 24 },
    });
    await see(member, 'You can still read everything.');
    await press(member, 'Ask for another look');

    const why = field(member, 'Why should we look again?');
    await why.fill('It was a joke');
    // The phone ends the app while its owner looks something up.
    await keeps(member, 'It was a joke');
    await member.reload();
    await see(member, '13 of 1000');
    assert.equal(await why.inputValue(), 'It was a joke');
    const refused = { status: 500, body: { code: 'internal', message: 'Not now' }, times: 1 };
    stage.rule({ method: 'POST', path: '*/appeal', ...refused });
    await press(member, 'Send');
    await member.getByRole('alert').filter({ visible: true }).first().waitFor();
    assert.equal(await why.inputValue(), 'It was a joke');
    stage.troubles.splice(0);
    // Its answer is lost: the next try finds that it had arrived.
    stage.rule({ method: 'POST', path: '*/appeal', lose: true, times: 1 });
    // Pressed at once, it would be the thumb's second tap.
    await member.waitForTimeout(400);
    await press(member, 'Send');
    await see(member, /Meera answers by/);
    await see(member, 'It was a joke');
    assert.equal(await button(member, /^Ask for another look/).count(), 0);
    await stage.quiet();
    stage.troubles.splice(0);
    const asked = decisionsOf(riverside).filter(({ appeal }) => appeal?.text === 'It was a joke');
    assert.equal(asked.length, 1);

    const desk = `/community/${communityId}/moderation-queue?tab=appeals`;
    const moderator = await stage.openApp({ as: 'moderator', path: desk });
    const card = message(moderator, 'It was a joke');
    await card.getByText(/^48 hours left/).waitFor();
    await button(card, /^Take back, /).click();
    await press(moderator, 'Take back the mute');
    await see(moderator, 'The decision was taken back');
    await see(member, 'Taken back');
    await press(member, 'Back');
    await press(member, 'Back');
    await messageField(member).fill('Good morning');
  },

  'record: a banned member reads why, and asks for another look': async (stage) => {
    const riverside = communityBy(stage.platform.service.world, communityId);
    const { accessToken: token } = await callApi(stage.platform.url, 'post', '/v1/auth/login', {
      body: signInOf('creator'),
    });
    const { id: membershipId } = riverside.members.find((each) => each.personId === personId('arjun'))!;
    await callApi(stage.platform.url, 'patch', '/v1/communities/{communityId}/members/{membershipId}', {
      token,
      at: { communityId, membershipId },
      body: { action: 'ban', hours: 24, reason: 'Sold watches' },
    });
    // What it was for goes, too: asking about the post alone would let nobody back in.
    const { id: messageId, groupId } = riverside.groups
      .flatMap(({ messages }) => messages)
      .find(({ authorId }) => authorId === personId('arjun'))!;
    const post = '/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}';
    await callApi(stage.platform.url, 'delete', post, { token, at: { communityId, groupId, messageId } });
    const page = await stage.openApp({ as: 'member', path: '/discover/riverside' });
    await button(page, 'Read why').waitFor();
    // It would be refused.
    assert.equal(await button(page, 'Join').count(), 0);
    await press(page, 'Read why');
    await see(page, 'Why you were banned');
    await page.goto(`${stage.web}/join/CHAIRUN`);
    await press(page, /^Why you were banned/);
    await see(page, /Sold watches/);
    await button(page, /^Ask for another look/)
      .first()
      .click();
    await field(page, 'Why should we look again?').fill('They were gifts');
    await press(page, 'Send');
    const asked = () => decisionsOf(riverside).find(({ appeal }) => appeal?.text === 'They were gifts');
    await stage.until(() => asked()?.action === 'ban');
  },

  'record: a creator asks about a decision of their own': async (stage) => {
    const page = await stage.openApp({ as: 'creator', path: `/community/${communityId}/moderation` });
    const why = field(page, 'Why should we look again?');
    await why.fill(' abcd ');
    assert.equal(await button(page, 'Send').isEnabled(), false);
    await why.fill(' It asks for no account number. ');
    await press(page, 'Send');
    await see(page, 'It asks for no account number.');
    const riverside = communityBy(stage.platform.service.world, communityId);
    await stage.until(() =>
      decisionsOf(riverside).some(({ appeal }) => appeal?.text === 'It asks for no account number.'),
    );
  },
};

/*
 * Builds the samples for things a community posts or links to: groups, channels, links, jobs, paid
 * chat, picks, polls, giveaways and sheet music. Base objects for a group, job, chat, poll and
 * giveaway are made first, and the returned list spreads them with small changes to show each
 * state. The last entry is made differently, through the `fileCards` adapter.
 */
import type { MessagePoll } from '@/contract/groupMessage';
import { fileCards } from '@/features/cards/adapters/fileCard';

import type { HubSamples } from '../HubSample';
import { sampleAction } from '../sampleAction';
import { at, sampleOffers } from '../sampleOffers';

/**
 * Runs at module load and expects a pick among the sample offers. It serves twice, as the pick
 * card and as the base of the sheet music offer.
 */
const pick = sampleOffers.find(({ kind }) => kind === 'pick')!;
/**
 * Takes just the press handler from an action with no label, for cards that want a bare callback:
 * the job, the votes and the file.
 */
const { onPress } = sampleAction('');

/**
 * Receives the whole `strings` object rather than a part of it, because `fileCards` needs it as an
 * argument.
 */
export const samples: HubSamples = (say, strings) => {
  const { hubLinks, community, postLines } = strings;
  const group = {
    name: say('Morning crew', 'सुबह की टोली'),
    locked: false,
    communityName: 'Riverside Runners',
    members: hubLinks.members(214),
  };
  const job = {
    role: say('Running coach', 'रनिंग कोच'),
    company: 'Stride Sports Club',
    location: say('Pune', 'पुणे'),
    chips: [say('Part time', 'पार्ट टाइम'), '₹35,000'],
    closed: false,
    onApply: onPress,
  };
  const chat = { communityId: '', priorityCredits: 20, replyWindowHours: 24 };
  // `counts`, `myVotes` and `correctOption` all refer to `options` by position, so reordering the
  // options changes what the others mean. As it stands nobody's vote is marked and no answer is
  // right or wrong; variants below switch these on.
  const poll: MessagePoll = {
    id: 'sample',
    question: say('How long is a half marathon?', 'हाफ़ मैराथन कितनी लंबी होती है?'),
    options: ['21.1 km', '20 km', '24.2 km'],
    counts: [14, 3, 2],
    myVotes: [],
    anonymous: true,
    multiple: false,
    closesAt: at(2, 17),
    correctOption: null,
  };
  // Longer labels in the same order and number as the poll's own options, so `correctOption: 0`
  // still points at the 21.1 km answer.
  const long = [
    say('A little over twenty-one kilometres', 'इक्कीस किलोमीटर से थोड़ी-सी ज़्यादा'),
    '20 km',
    '24.2 km',
  ];
  // The 19 is the sum of the poll's counts, 14 + 3 + 2, and has to be changed with them.
  const voted = { meta: postLines.votes(19), onVote: onPress };
  // `as const` keeps `status` the literal 'open'; without it the type would widen to string. The
  // result card further down reuses the title and prize from here.
  const giveaway = {
    title: say('Win a club cap', 'क्लब की टोपी जीतें'),
    prize: say('A cap in your size', 'आपके नाप की टोपी'),
    imageKey: null,
    sponsored: true,
    winnersCount: 3,
    status: 'open' as const,
    endsAt: at(4, 21),
    entryMethods: { join: true, share: true, referral: true, answer: null },
    entrantCount: 26,
    myEntry: { entries: 1, shared: false },
  };
  // Places count from zero but positions from one: the first name gets place 0, position 1 and
  // `isMe: true`, and the other two get positions 2 and 3.
  const winners = ['Arjun', 'नेहा', 'Asha Rao'].map((alias, place) => ({
    isMe: place === 0,
    position: place + 1,
    alias,
    entries: 2,
  }));
  // `fileCards` returns a function, called in the last entry with a kind, a label and a button
  // title. Spreading its result there lets `note` be added to the finished entry.
  const file = fileCards(
    {
      offer: { ...pick, title: say('Raag Yaman', 'राग यमन'), status: 'owned' },
      facts: { instruments: ['Flute'] },
      onOpen: onPress,
    },
    strings,
  );
  // Poll states come from overriding a few fields. In the quiz, `myVotes: [1]` with
  // `correctOption: 0` shows a wrong answer, since 20 km was chosen and 21.1 km is right. The
  // closed poll passes -1 instead of 2 to `at`, which puts its closing time in the past.
  return [
    { kind: 'group', data: { ...group, action: 'join' } },
    {
      kind: 'group',
      note: 'requested',
      data: { ...group, locked: true, lockWord: hubLinks.lock.private, action: 'requested' },
    },
    { kind: 'channel', data: { ...group, action: 'join' } },
    { kind: 'link', data: { site: 'youtu.be', url: 'youtu.be/warmup-demo', video: true } },
    { kind: 'job', data: job },
    { kind: 'job', note: 'closed', data: { ...job, company: '', chips: [], closed: true } },
    {
      kind: 'paidChat',
      data: {
        ...chat,
        kicker: hubLinks.paidChat.kicker,
        priorityTopics: [say('My plan', 'मेरा प्लान'), say('Race day', 'रेस का दिन')],
      },
    },
    { kind: 'askFirst', data: { ...chat, kicker: hubLinks.paidChat.askFirst, priorityTopics: [] } },
    { kind: 'pick', data: pick },
    { kind: 'poll', data: { ...voted, poll } },
    { kind: 'poll', note: 'voted', data: { ...voted, poll: { ...poll, myVotes: [1] } } },
    { kind: 'poll', note: 'quiz', data: { ...voted, poll: { ...poll, myVotes: [1], correctOption: 0 } } },
    {
      kind: 'poll',
      note: 'long quiz',
      data: { ...voted, poll: { ...poll, options: long, myVotes: [1], correctOption: 0 } },
    },
    {
      kind: 'poll',
      note: 'closed',
      data: { ...voted, poll: { ...poll, options: long, closesAt: at(-1, 17) } },
    },
    {
      kind: 'giveaway',
      data: { giveaway, now: Date.now(), action: sampleAction(community.give.shareForMore, 'send') },
    },
    {
      kind: 'giveawayResult',
      data: {
        title: giveaway.title,
        prize: giveaway.prize,
        entrants: 53,
        winners,
        mine: { won: false, entries: 2 },
        action: sampleAction(community.give.view),
      },
    },
    {
      ...file('sheetMusic', say('Sheet music', 'स्वरलिपि'), { title: strings.offers.product.buy }),
      note: 'owned',
    },
  ];
};

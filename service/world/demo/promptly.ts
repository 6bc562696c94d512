/*
 * Builds a demo community about office AI tools as one plain object, with the posts of a group
 * running from oldest to newest. Records refer to each other through demoId: the fix post finds
 * its question by 'post promptly minutes', built from that post's key, and the first clinic post
 * links to 'group promptly builders', whose key 'builders' comes from promptlyDoors. Whoever
 * renames such a key must change the string that names it too. The groups of promptlyDoors are
 * spread in last, so they follow the three written here.
 */
import { demoId } from '../../frame/ids';
import { moment } from '../clock';
import { linkPost } from './cardPosts/itemPosts';
import { contentManager } from './contentManager';
import type { DemoCommunity, DemoPost } from './DemoCommunity';
import { promptlyDoors } from './promptlyDoors';

/**
 * One text for two places: the 'promptly fix' post shows it as its message and carries it as
 * payload.prompt, so a change of wording reaches both. The times around it run forward: the
 * question is from 2d 15:10, the post from 2d 15:40, and fixedAt is 2d 16:05.
 */
const MINUTES_PROMPT =
  'From these notes, list only the decisions and the tasks. One line each, with the owner and the date.';

/**
 * The title goes in twice, as the text of the post and as the title of the payload, so the two
 * stay the same. Nothing here sorts posts, so each call has to stand at its place in time: '8d
 * 19:00' between 9d and 3d, '1h' at the end. The result has no key; a post that others refer to by
 * demoId has to be written out with one.
 */
const stream = (at: string, title: string): DemoPost => ({
  by: 'vikram',
  at,
  text: title,
  payload: { type: 'stream', title, url: 'https://example.com/@promptly/live' },
});

/** AI tools for office work, with a paid group that its creator has not switched on yet. */
export const promptly: DemoCommunity = {
  handle: 'promptly',
  name: 'Promptly',
  niche: 'ai_tools',
  theme: 'sky',
  description: 'AI tools for everyday office work: what saves an hour, and what only looks as if it did.',
  rules: 'Show the prompt, not only the result.\nNever paste a client’s data.',
  links: [
    { kind: 'youtube', label: 'Tool walk-throughs', url: 'https://example.com/@promptly' },
    { kind: 'instagram', label: 'One prompt a day', url: 'https://example.org/promptly' },
    { url: 'https://example.net/newsletter' },
  ],
  creator: 'vikram',
  members: ['sunita', 'meera', 'farhan', 'divya', 'dev'],
  quiet: 34,
  team: contentManager,
  since: '80d',
  groups: [
    {
      key: 'updates',
      name: 'Tool notes',
      description: 'One tool a week, tried on real work.',
      type: 'broadcast',
      posts: [
        {
          by: 'vikram',
          at: '9d 09:00',
          text: 'Every tool here gets a week of real work before it gets a verdict.',
          love: 14,
        },
        stream('8d 19:00', 'A month of receipts, sorted in ten minutes'),
        {
          key: 'promptly review',
          by: 'vikram',
          at: '3d 09:00',
          text: 'Four note takers, one noisy meeting',
          love: 19,
          payload: {
            type: 'review',
            title: 'Four note takers, one noisy meeting',
            testedOn: 'A 40-minute call in Hinglish',
            summary: 'Only one of them knew who had promised what.',
            verdicts: [
              { tool: 'Munshi', line: 'Follows both languages, names every owner', verdict: 'pick' },
              { tool: 'Jotwell', line: 'Tidy, but slow', verdict: 'good' },
              { tool: 'Minutebox', verdict: 'ok' },
              { tool: 'Echonote', line: 'Made up a deadline', verdict: 'skip' },
            ],
            priceNote: 'All four had a free plan this week.',
          },
        },
        {
          by: 'vikram',
          at: '3h',
          text: 'for row in sheet:\n    total = row.amount',
          poll: {
            question: 'The AI wrote this to add up a column. What is in total?',
            options: ['The sum', 'The last amount'],
            votes: [9, 14],
            correctOption: 1,
          },
        },
        stream('1h', 'Fixing your prompts, live'),
      ],
    },
    {
      key: 'clinic',
      name: 'Prompt clinic',
      description: 'Bring a prompt that does not work.',
      type: 'public',
      posts: [
        linkPost(
          'vikram',
          '12d 10:00',
          `/promptly/group/${demoId('group promptly builders')}`,
          'For those who want to build something.',
        ),
        {
          key: 'promptly minutes',
          by: 'divya',
          at: '2d 15:10',
          text: 'I ask for “minutes of this meeting” and get an essay. What am I doing wrong?',
          love: 4,
        },
        {
          key: 'promptly fix',
          by: 'vikram',
          at: '2d 15:40',
          text: MINUTES_PROMPT,
          love: 11,
          payload: {
            type: 'fix',
            prompt: MINUTES_PROMPT,
            why: 'It says what shape the answer has. Without a shape, you get an essay.',
            forMessageId: demoId('post promptly minutes'),
            fixedAt: moment('2d 16:05'),
          },
        },
      ],
    },
    {
      key: 'workshop',
      name: 'Saturday workshop',
      description: 'We build one small helper together, every week.',
      type: 'premium',
      waitingPricePaise: 49900,
      members: [],
      quiet: 0,
      posts: [],
    },
    ...promptlyDoors,
  ],
};

/*
 * Turns short scripts of private conversations into stored threads for one community at a time.
 * demoChats picks the scripts by handle, makes a thread for each, converts every line into a
 * message, and only then sets the read marks, because these are taken from the finished messages.
 * Times are written relative to now and resolved by moment, and ids are built from handle, member
 * and position. The settings per community stand apart and play no part in building the threads.
 */
import type { DmSettings } from '@/contract/directMessage';
import { demoId } from '../frame/ids';
import { moment } from './clock';
import { type CastName, personId } from './people';
import type { StoredCommunity } from './StoredCommunity';
import { newDmMessage, newThread, type StoredThread } from './StoredThread';

/** What was said, by whom and when; a question with credits waits for its answer for a day. */
type Said = [
  from: 'member' | 'creator' | 'auto',
  at: string,
  text: string,
  credits?: number,
  end?: 'lapsed' | 'refunded',
];

interface Chat {
  /**
   * The handle of the community. It is a plain string, so a misspelt one raises no error: the chat
   * just matches no community and does not appear.
   */
  community: string;
  /**
   * Together with the community this makes the thread's id, so a member can have only one chat per
   * community.
   */
  member: CastName;
  /**
   * Oldest first, with at least one line from the member. The order also gives each message its
   * id, so a line inserted in the middle shifts the ids after it.
   */
  said: Said[];
  /** Read by the creator. */
  seen?: boolean;
  blocked?: boolean;
  /** The key of the brand's enquiry that it began with. */
  enquiry?: string;
}

/** Communities in which writing to the creator is not as everywhere. */
export const demoDmSettings: Partial<Record<string, Partial<DmSettings>>> = {
  riverside: { freeDailyLimit: 3, priorityTopics: ['My plan', 'An old injury', 'Race day'] },
  chalk: { priorityTopics: ['A sum I am stuck on', 'My study plan'] },
  // More than anybody's wallet holds at first.
  dhaaga: { priorityCredits: 150 },
  nanhe: { freeEnabled: false, priorityEnabled: false },
  promptly: { whoCanMessage: 'premium' },
};

const CHATS: Chat[] = [
  {
    community: 'riverside',
    member: 'arjun',
    seen: true,
    said: [
      ['member', '6d 20:10', 'Ma’am, is it silly to sign up for the 10 km after eight weeks?'],
      [
        'creator',
        '6d 21:02',
        'It would be silly to wait for week nine. Sign up, and run the first half as if you were late for nothing.',
      ],
      ['member', '6d 21:04', 'Done. Paid. Terrified.'],
      ['creator', '1h', 'How is the knee today?'],
    ],
  },
  {
    community: 'riverside',
    member: 'neha',
    said: [
      ['member', '9d 18:00', 'Thank you for Sunday, it was the best run of my life.'],
      ['creator', '9d 18:20', 'You made it look easy. It was not.'],
      [
        'member',
        '35m',
        'I get a stitch on the right side after 20 minutes, every time. What am I doing wrong?',
        20,
      ],
    ],
  },
  {
    community: 'riverside',
    member: 'shabnam',
    said: [['member', '3h', 'दीदी, क्या अगले हफ़्ते अपनी बहन को साथ ला सकती हूँ? वह 14 साल की है।']],
  },
  {
    community: 'riverside',
    member: 'harpreet',
    seen: true,
    said: [
      ['member', '4d 10:00', 'Which shoes for a flat foot, under 4,000?', 20],
      [
        'creator',
        '4d 12:30',
        'The wide ones with a firm heel. Press the heel cup with your thumb: if it folds, leave it in the shop.',
      ],
    ],
  },
  {
    community: 'chalk',
    member: 'kabir',
    said: [
      [
        'member',
        '21h',
        'I have my board exam in ten weeks and trigonometry still looks like Greek. Where do I start?',
        20,
      ],
    ],
  },
  {
    community: 'chalk',
    member: 'arjun',
    seen: true,
    said: [
      ['member', '14d 21:30', 'Is there a quick way to do compound interest for three years?', 20, 'lapsed'],
      ['member', '9d 08:10', 'Which book for the reasoning paper?', 20, 'refunded'],
      ['member', '7d 18:45', 'I lose ten minutes on every boat sum. What do I do first?', 20],
      [
        'creator',
        '7d 20:05',
        'Write down the two speeds before you read the question. The rest is one line.',
      ],
      ['member', '5d 19:00', 'Can I move to the evening set on Fridays?'],
      ['creator', '5d 19:30', 'Of course. Your seat moves with you.'],
    ],
  },
  {
    community: 'ledger',
    member: 'divya',
    said: [
      ['member', '2h', 'My bank calls me every week about a policy. How do I say no so that it stays no?'],
    ],
  },
  {
    community: 'riverside',
    member: 'imran',
    seen: true,
    said: [['member', '8d 07:40', 'Can I run while I fast, or should I only walk?', 20, 'lapsed']],
  },
  {
    community: 'dhaaga',
    member: 'sunita',
    seen: true,
    said: [
      ['member', '5h', 'Does the kurta shrink in the first wash?'],
      ['member', '4h', 'I am between M and L.'],
      ['member', '3h', 'And will the XL come back? That one is for my sister.'],
    ],
  },
  {
    community: 'nanhe',
    member: 'sunita',
    seen: true,
    blocked: true,
    said: [['member', '12d 16:00', 'Is the rice game safe for a child of two?']],
  },
  {
    community: 'riverside',
    member: 'lakshmi',
    seen: true,
    said: [
      ['member', '5d 09:10', 'What does the 10 km plan cost?'],
      ['auto', '5d 09:11', 'It is ₹699, once, and yours to keep.'],
    ],
  },
  {
    community: 'riverside',
    member: 'rohit',
    seen: true,
    enquiry: 'ghatgrip',
    said: [['member', '3d 11:20', 'Hello Meera, we would love to work with you. Would next month suit you?']],
  },
];

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/**
 * How long after the question the credits went back. For a lapsed one this is the same day that
 * the reply window lasts, so both times coincide; a refund comes after two hours, inside the
 * window.
 */
const REFUNDED_AFTER = { lapsed: DAY, refunded: 2 * HOUR };

export const demoChats = ({ handle, creatorId }: StoredCommunity): StoredThread[] =>
  CHATS.filter(({ community }) => community === handle).map(
    ({ member, said, seen, blocked = false, enquiry }) => {
      const thread = newThread(demoId(`chat ${handle} ${member}`), personId(member));
      thread.messages = said.map(([from, at, body, credits = 0, end], index) => {
        const createdAt = moment(at);
        // Counts from the message, not from now: a paid question asked 35 minutes ago has a window
        // that closes in 23 hours and 25 minutes.
        const after = (ms: number) => new Date(Date.parse(createdAt) + ms).toISOString();
        // The first line by the creator from this point on. For the shoe question at 4d 10:00 that
        // is 4d 12:30. It may belong to a later question: the one that lapsed at 14d finds the
        // answer from 7d, which is why repliedAt also asks that end is not set. An automatic reply
        // does not count as an answer.
        const answer = said.slice(index).find(([later]) => later === 'creator');
        return newDmMessage(thread, {
          id: demoId(`dm ${handle} ${member} ${index}`),
          kind: enquiry ? 'brand' : credits ? 'priority' : 'free',
          body,
          senderAccountId: from === 'member' ? thread.memberId : creatorId,
          autoSent: from === 'auto',
          autoSentTopic: from === 'auto' ? 'price' : null,
          creditsSpent: credits,
          replyWindowEndsAt: credits ? after(DAY) : null,
          repliedAt: credits && answer && !end ? moment(answer[1]) : null,
          refundedAt: end ? after(REFUNDED_AFTER[end]) : null,
          createdAt,
        });
      });
      // Both exist only because no script is empty; with an empty one, reading createdAt below
      // would throw.
      const [first, last] = [thread.messages[0]!, thread.messages.at(-1)!];
      thread.creatorReadUpTo = seen ? last.createdAt : first.createdAt;
      // The member has read as far as their own last message, so what comes after it is still new
      // to them. In the riverside chat with arjun the mark is at 6d 21:04, and “How is the knee
      // today?” from 1h lies beyond it. A script without a line from the member would throw here.
      thread.memberReadUpTo = thread.messages.findLast(
        ({ senderAccountId }) => senderAccountId === thread.memberId,
      )!.createdAt;
      thread.blocked = blocked;
      // Set only for a chat that began with an enquiry, the same condition that makes its messages
      // 'brand', ahead of any credits.
      if (enquiry) thread.enquiryId = demoId(`enquiry ${enquiry}`);
      return thread;
    },
  );

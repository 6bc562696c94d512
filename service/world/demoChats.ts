import { demoId } from '../frame/ids';
import { moment } from './clock';
import { type CastName, personId } from './people';
import type { StoredCommunity } from './StoredCommunity';
import { newDmMessage, newThread, type StoredThread } from './StoredThread';

/** What was said, by whom and when; a question with credits waits for its answer for a day. */
type Said = [from: 'member' | 'creator', at: string, text: string, credits?: number];

interface Chat {
  community: string;
  member: CastName;
  said: Said[];
  /** Read by the creator. */
  seen?: boolean;
}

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
];

const DAY = 24 * 3_600_000;

export const demoChats = ({ handle, creatorId }: StoredCommunity): StoredThread[] =>
  CHATS.filter(({ community }) => community === handle).map(({ member, said, seen }) => {
    const thread = newThread(demoId(`chat ${handle} ${member}`), personId(member));
    thread.messages = said.map(([from, at, body, credits = 0], index) => {
      const createdAt = moment(at);
      const answer = said.slice(index).find(([later]) => later === 'creator');
      return newDmMessage(thread, {
        id: demoId(`dm ${handle} ${member} ${index}`),
        kind: credits ? 'priority' : 'free',
        body,
        senderAccountId: from === 'member' ? thread.memberId : creatorId,
        creditsSpent: credits,
        replyWindowEndsAt: credits ? new Date(Date.parse(createdAt) + DAY).toISOString() : null,
        repliedAt: credits && answer ? moment(answer[1]) : null,
        createdAt,
      });
    });
    const [first, last] = [thread.messages[0]!, thread.messages.at(-1)!];
    thread.creatorReadUpTo = seen ? last.createdAt : first.createdAt;
    thread.memberReadUpTo = thread.messages.findLast(
      ({ senderAccountId }) => senderAccountId === thread.memberId,
    )!.createdAt;
    return thread;
  });

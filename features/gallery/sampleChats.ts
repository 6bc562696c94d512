import type { GroupMessage, MessagePoll } from '@/contract/groupMessage';

import { samplePost } from './samplePosts';

const LOVE = '❤️';
const NAMASTE = '🙏';

const poll = (more: Partial<MessagePoll>): MessagePoll => ({
  id: `poll ${JSON.stringify(more)}`,
  question: 'Which distance next?',
  options: ['5 km, with my family', '10 km', 'Half marathon, I have been hiding it'],
  counts: [64, 71, 19],
  myVotes: [],
  anonymous: true,
  multiple: false,
  closesAt: null,
  correctOption: null,
  ...more,
});

const english: GroupMessage[] = [
  samplePost('creator', 'Morning! Gate opens at 6:10. Bring water, not excuses.', {
    reactions: [
      { emoji: LOVE, count: 51 },
      { emoji: NAMASTE, count: 8 },
    ],
    myReactions: [LOVE],
    commentCount: 4,
  }),
  samplePost('creator', 'DAILY TIP — KNEES: Ten slow squats before the first step.'),
  samplePost('plain', 'Ok'),
  samplePost('plain', 'Is there parking near the temple steps?'),
  samplePost('asha', 'Yes, behind the school. #riverside people park there every Sunday.', {
    replyTo: {
      id: 'x',
      name: 'Quiet runner',
      snippet: 'Is there parking near the temple steps?',
      deleted: false,
    },
    reactions: [{ emoji: NAMASTE, count: 2 }],
  }),
  samplePost('me', 'On my way'),
  samplePost('me', 'Two of us from Kothrud, one of us awake.', {
    reactions: [{ emoji: LOVE, count: 3 }],
    editedAt: new Date().toISOString(),
  }),
  samplePost('moderator', 'Please keep the gate clear for the milk van.', {
    replyTo: { id: 'y', name: null, snippet: null, deleted: true },
  }),
  samplePost('me', 'Route: https://maps.example.in/riverside/loop-4km'),
  samplePost('asha', 'Worth a read on the way home', {
    payload: {
      link: {
        url: 'https://run.example.in/slow',
        site: 'run.example.in',
        title: 'Why slow runs make you faster, in one page and two drawings',
      },
    },
  }),
  samplePost('creator', null, { kind: 'poll', poll: poll({}) }),
  samplePost('creator', null, {
    kind: 'poll',
    poll: poll({ myVotes: [1], question: 'And how it stands now?' }),
  }),
  samplePost('moderator', null, {
    kind: 'poll',
    poll: poll({
      question: 'Which muscle works first on a hill?',
      options: ['Calf', 'Glute', 'Ego'],
      counts: [12, 40, 9],
      myVotes: [2],
      correctOption: 1,
    }),
  }),
  samplePost(
    'creator',
    'Riya asks: Can I run after a night shift?\nSleep first. The road will wait for you.',
  ),
  samplePost('creator', 'The plan for your first month', {
    kind: 'topic',
    payload: { title: 'First month' },
  }),
  samplePost('plain', 'Buy my miracle knee oil', { moderationStatus: 'held' }),
  samplePost('me', 'My knee oil is better', { moderationStatus: 'held' }),
  samplePost('me', 'This one is still on its way', { sending: true }),
];

const hindi: GroupMessage[] = [
  samplePost('creator', 'सुप्रभात! गेट 6:10 पर खुलेगा। पानी लाइए, बहाने नहीं।', {
    reactions: [
      { emoji: LOVE, count: 51 },
      { emoji: NAMASTE, count: 1208 },
    ],
    commentCount: 4,
  }),
  samplePost('plain', 'साड़ी में वॉक और ट्रैक पैंट में रन, दोनों चल रहा है।'),
  samplePost('asha', 'हाँ, स्कूल के पीछे पार्किंग है। #रिवरसाइड', {
    replyTo: { id: 'x', name: 'Quiet runner', snippet: 'मंदिर के पास पार्किंग है क्या?', deleted: false },
  }),
  samplePost('me', 'बस पहुँच रहा हूँ', { editedAt: new Date().toISOString() }),
  samplePost('creator', null, {
    kind: 'poll',
    poll: poll({
      question: 'अगली दौड़ कितनी लंबी हो?',
      options: ['5 किमी', '10 किमी', 'हाफ़ मैराथन'],
      myVotes: [0],
    }),
  }),
  samplePost('me', 'यह अभी जा रहा है', { sending: true }),
];

export const sampleChats = { en: english, hi: hindi };

/*
 * Generates a long chat from the lists in teaTalk and ends it with a few handwritten posts. The
 * talk runs from 300 days ago to yesterday, and the handwritten posts follow with times in
 * minutes, which keeps the whole in order. All chance comes from one seeded source, so adding,
 * removing or moving a draw changes the posts after it.
 */
import type { DemoGroup, DemoPost } from './DemoCommunity';
import { seeded } from '../seeded';
import {
  ANSWERS,
  LINKS,
  LONG,
  MIDDLE,
  PICTURES,
  PLACES,
  POLLS,
  SHORT,
  SPEAKERS,
  TEAM,
  TOPICS,
} from './teaTalk';

const COUNT = 5000;
const DAYS = 300;

/** Ten months of talk: mornings and evenings, people who say three things in a row, and all that a post can carry. */
function talk(): DemoPost[] {
  const { chance, whole, pick } = seeded(7);
  // The replacements are functions, so each # and each @ gets a draw of its own; a plain string
  // would repeat one value throughout the text.
  const fill = (text: string) =>
    text.replace(/#/g, () => String(2 + whole(8))).replace(/@/g, () => pick(PLACES));
  const words = () => fill(chance(55) ? pick(SHORT) : chance(92) ? pick(MIDDLE) : pick(LONG));

  const posts: DemoPost[] = [];
  let by = pick(SPEAKERS);
  function say(daysAgo: number, minute: number) {
    // The index this post will have once pushed. An answer counts back from it: at 21, a draw of 3
    // gives 21 - 1 - 3 = 17, an earlier post.
    const nth = posts.length;
    // The speaker lives outside say, so skipping the pick lets the same person go on. Voice notes
    // and polls change only the post's own author.
    if (!chance(40)) by = pick(SPEAKERS);
    const clock = [Math.floor(minute / 60), minute % 60].map((part) => String(part).padStart(2, '0'));
    const post: DemoPost = { by, at: `${daysAgo}d ${clock.join(':')}`, text: words() };
    if (chance(4))
      post.pictures = Array.from({ length: chance(30) ? 2 + whole(3) : 1 }, () => pick(PICTURES));
    else if (chance(2)) Object.assign(post, { by: pick(TEAM), text: undefined, voice: 3 + whole(40) });
    else if (chance(0.6)) {
      const asked = pick(POLLS);
      const poll = { ...asked, votes: asked.options.map(() => whole(40)) };
      Object.assign(post, { by: pick(TEAM), text: undefined, poll });
    } else if (chance(1)) post.payload = { link: pick(LINKS) };
    else if (chance(0.3)) post.file = 'Tea duty list.pdf';
    else if (nth > 20 && chance(12))
      Object.assign(post, { text: fill(pick(ANSWERS)), answersAt: nth - 1 - whole(15) });
    if (chance(25)) post.love = 1 + whole(30);
    if (chance(6)) post.namaste = 1 + whole(12);
    if (chance(2)) post.edited = true;
    if (nth > 60 && chance(5)) post.under = pick(TOPICS);
    posts.push(post);
  }
  for (let day = 1; day <= DAYS; day += 1) {
    // Rounding the running total instead of a daily share makes the sum come out at exactly COUNT:
    // day 1 ends at 17 posts, day 2 at 33, day 300 at 5000.
    const [first, end] = [posts.length, Math.round((day * COUNT) / DAYS)];
    let minute = 400 + whole(60);
    while (posts.length < end) {
      // Halfway through the day the clock jumps from morning to evening; 1120 minutes is 18:40. On
      // day 1 that is post 8 of 17, counted from 0.
      if (posts.length === first + Math.floor((end - first) / 2)) minute = 1120 + whole(60);
      say(DAYS + 1 - day, minute);
      minute += chance(60) ? 0 : 1 + whole(6);
    }
  }
  // The topics take posts 20, 21 and 22, ahead of the first post that can be filed under one,
  // which is 61.
  TOPICS.forEach((topic, nth) => Object.assign(posts[20 + nth]!, { by: 'meera', text: undefined, topic }));
  for (const at of [1200, 3400, 4700]) posts[at]!.pinned = true;
  return posts;
}

/** The longest chat of the demo world. */
export const riversideTea: DemoGroup = {
  key: 'tea',
  name: 'Tea after the run',
  description: 'The run is the excuse. This is the reason.',
  type: 'public',
  unread: 9,
  missed: { sunita: 46 },
  posts: () => [
    ...talk(),
    {
      by: 'meera',
      at: '50m',
      text: 'The first cup today goes to everyone who came in spite of the fog.',
      love: 23,
      comments: [
        { by: 'rohit', at: '45m', text: 'I came because of the fog. Nobody sees how slow I am.', love: 7 },
        { by: 'neha', at: '41m', text: 'We hear you, though.' },
      ],
    },
    {
      by: 'arjun',
      at: '35m',
      text: 'Winner of the tea lottery: me. Again.',
      held: 'The word “lottery” is watched in this community',
    },
    { by: 'lakshmi', at: '12m', text: 'Idlis are in the steel box. Count before you take.', love: 14 },
    {
      by: 'meera',
      at: '10m',
      scheduled: '+1d 05:30',
      text: 'Good morning! Tea at the ghat steps at 7:15. Bring your own cup, we are saving paper.',
    },
    {
      by: 'sunita',
      at: '8m',
      scheduled: '+9d 18:00',
      text: 'Stretching on the steps this evening, then tea.',
    },
  ],
};

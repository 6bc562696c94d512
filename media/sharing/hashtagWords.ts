/*
 * Holds the words that hashtags are made of, without their "#": by the kind of thing shared, by
 * its niche, and general ones to fill up with. Lists are read from the front and cut at the end,
 * so the order within each is its order of importance.
 */
import type { NicheKey } from '@/contract/niche';

/**
 * An empty `main`, as for a post, must give an empty list: `''.split(' ')` gives one empty word,
 * which would end up as a bare "#". `more` is not filtered, so it needs at least one word.
 */
const words = (main: string, more: string) => ({
  main: main.split(' ').filter(Boolean),
  more: more.split(' '),
});

/** What is shared: words that say it, and words to fill up with. */
export const KIND_TAGS: Partial<Record<string, { main: string[]; more: string[] }>> = {
  job: words('jobs hiring', 'jobsearch'),
  course: words('onlinecourse', 'learning'),
  event: words('events', 'meetup'),
  product: words('shop', 'smallbusiness'),
  style: words('handmade madetoorder', 'smallbusiness'),
  session: words('oneonone', 'mentoring'),
  consult: words('consultation', 'oneonone'),
  group: words('community', 'onlinecommunity'),
  batch: words('classes', 'learning'),
  program: words('program', 'learning'),
  tests: words('testseries mocktest', 'examprep'),
  report: words('report', 'research'),
  live: words('live', 'livesession'),
  tournament: words('tournament', 'competition'),
  challenge: words('challenge', 'community'),
  giveaway: words('giveaway', 'contest'),
  post: words('', 'community'),
  reel: words('reels', 'video'),
  community: words('community', 'onlinecommunity'),
  creator: words('creator', 'community'),
  brands: words('collab mediakit', 'creator'),
};

/**
 * The type asks for an entry for each niche, so a new one does not compile until it has a list
 * here. An empty list adds no tags.
 */
export const NICHE_TAGS: Record<NicheKey, string[]> = {
  trading_finance: ['stockmarket', 'investing'],
  exam_prep: ['examprep', 'studytips'],
  fitness: ['fitness', 'workout'],
  careers: ['careers', 'jobsearch'],
  wellness: ['wellness', 'selfcare'],
  cooking: ['cooking', 'recipes'],
  travel: ['travel', 'trips'],
  lifestyle_fashion: ['fashion', 'style'],
  gadgets_tech: ['tech', 'gadgets'],
  spiritual_astrology: ['spirituality', 'astrology'],
  music_dance: ['music', 'dance'],
  languages: ['languages', 'languagelearning'],
  coding_skills: ['coding', 'programming'],
  parenting_kids: ['parenting', 'kids'],
  beauty: ['beauty', 'skincare'],
  arts_crafts: ['art', 'crafts'],
  business: ['business', 'smallbusiness'],
  gaming: ['gaming', 'esports'],
  sports: ['sports'],
  health_nutrition: ['nutrition', 'health'],
  ai_tools: ['ai', 'aitools'],
  other: [],
};

/**
 * Used in this order, and only after a kind's own `more` words.
 */
export const FILLER_TAGS = ['community', 'creators', 'onlinecommunity', 'indiancreators'];
export const PRODUCT_TAG = 'zelmora';

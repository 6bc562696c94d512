/*
 * Gathers the nicheB wording into one object, much of it from the modules beside it and some
 * written in place: AI communities, masterminds, and small lines for courses and files. Some
 * modules keep a key of their own, while others are spread and lend their keys to the level they
 * land on. Two modules export a clinic: the one from chatLines is renamed on import and sits under
 * ai, the other is spread into p25.
 */
import { channelNext, clinic as clinicChat } from './chatLines';
import { clinic } from './nicheB/clinic';
import { activity } from './nicheB/activity';
import { forms } from './nicheB/forms';
import { buyRows } from './nicheB/buyRows';
import { ownPlace } from './nicheB/ownPlace';
import { packTop } from './nicheB/packTop';
import { courseShelf } from './nicheB/courseShelf';
import { problems, today } from './nicheB/today';
import { answer } from './nicheB/answer';
import { batch, cohort } from './nicheB/batch';
import { problemsPage } from './nicheB/problemsPage';
import { manageBatch } from './nicheB/manageBatch';
import { programRate } from './programs/follow';
import { checkinReview, plans } from './programs/manage';
import { prizeSplit, tournamentPage } from './nicheB/tournamentPage';
import { areaNotes } from './nicheB/areaNotes';
import { promptsAndVersions } from './nicheB/promptsAndVersions';

/**
 * Renaming a key inside courseShelf changes this object's top level, because it is spread here.
 * The same holds one level down for p25, fed by clinic, forms and areaNotes in that order: on a
 * shared name the later one wins, and the keys written after them win over all three.
 */
export const nicheB = {
  checkinReview,
  plans,
  programRate,
  manageBatch,
  problemsPage,
  batch,
  cohort,
  answer,
  ...courseShelf,
  ai: {
    pack: { buy: (price: string) => `Get the pack for ${price}` },
    headerWord: {
      ai_tools: 'AI tools',
      arts_crafts: 'art, craft & DIY',
      languages: 'languages',
      other: 'your community',
    },
    clinic: clinicChat,
    goodToKnow: {
      title: 'Good to know',
      prices: 'Prices change often',
      pricesLine: 'Check a tool’s own page before you pay for it.',
      privacy: 'Keep private things out',
      privacyLine: 'Never paste passwords, ID numbers or other people’s data into an AI tool.',
    },
    topicNote: { word: 'Topics keep it tidy.', rest: 'One for each tool works well.' },
    pickNote: { word: 'Share what works.', rest: 'Prompts and tools you use yourself.' },
  },
  channelNext,
  p24a: { moduleEmptyPlanned: (count: number) => `${count} planned · add the first lesson` },
  // Two whole sentences are needed because the pronoun and verb change along with the noun: "It
  // opens" for one file, "They open" for several.
  filesLocked: (count: number) =>
    count === 1
      ? 'The coach added 1 file. It opens when you pay the fee.'
      : `The coach added ${count} files. They open when you pay the fee.`,
  activity,
  p25: {
    ...clinic,
    ...forms,
    ...areaNotes,
    activityChoice: 'Activity',
    reviewChoice: 'Review',
    promptsAndVersions,
  },
  packTop,
  ownPlace,
  buyRows,
  today,
  problems,
  tournament: {
    ...tournamentPage,
    prizeSplit,
    mySquad: 'My squad',
    register: 'Register',
    youreIn: 'You’re in',
  },
  mastermind: {
    title: 'Mastermind',
    apply: 'Apply',
    // Only the seat count is worded here; byApplication is a separate lower-case piece that can
    // follow it in a line.
    seats: (count: number) => (count === 1 ? '1 seat' : `${count} seats`),
    byApplication: 'by application',
    applications: 'Applications',
    // The group comes first, and an empty community leaves it alone without a trailing dot.
    formCrumb: (group: string, community: string) => (community ? `${group} · ${community}` : group),
    // The count is shown even at zero, as "New · 0".
    tabNew: (count: number) => `New · ${count}`,
    tabDecided: 'Decided',
    noneNew: 'No new applications',
    noneDecided: 'Nothing decided yet',
    noneBody: 'Applications show here, with what each person wrote.',
    acceptNote: [
      'Accepting',
      ' lets the person in at once. ',
      'Declining',
      ' lets them apply again in 7 days.',
    ],
  },
  course: {
    today: 'today',
    offTag: (percent: number) => `${percent}% off`,
    // Starts in lower case because it follows the current price; both the old price and the access
    // text come ready to show.
    wasLine: (was: string, access: string) => `was ${was} · ${access}`,
    whatYoullLearn: 'What you’ll learn',
    previewWord: 'Free preview',
  },
};

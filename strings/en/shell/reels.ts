/**
 * Words the reels screens and a few alerts. The helper oneOf joins names with commas and a last
 * "or", so A, B and C become "A, B or C", while a single name stands alone. It gives an empty
 * string for an empty list, which is why emptyBody checks the length before calling it.
 */
const oneOf = (names: readonly string[]) =>
  names.length < 2 ? names.join('') : `${names.slice(0, -1).join(', ')} or ${names.at(-1)}`;

export const reels = {
  title: 'Reels',
  purpose: 'Short videos from your communities first.',
  emptyTitle: 'No reels yet',
  emptyBody: (creators: readonly string[]) => {
    // The verb follows the number of names: one gives "When A posts a reel", two give "When A or B
    // post a reel". An empty list takes the general sentence.
    const who = creators.length
      ? `When ${oneOf(creators)} post${creators.length === 1 ? 's' : ''} a reel, it plays here first.`
      : 'When the creators of your communities post a reel, it plays here first.';
    return `${who} Reels from other communities on your topics follow.`;
  },
  emptyFind: 'Find communities',
  commentYou: 'You',
  hintSwipe: 'Swipe up for the next reel',
  hintFrom: 'From your communities first, then others on your topics',
  hintSoundPhone: 'Tap the speaker for sound',
  hintWithSound: 'Reels start without it',
  gotIt: 'Got it',
  endTitle: 'You’ve seen them all',
  endBody: (community: string | null | undefined) =>
    community ? `That’s every reel of ${community} for now.` : 'New reels show here as creators post them.',
  findMore: 'Find communities',
  watchAgain: 'Watch again',
  goneTitle: 'This reel doesn’t open',
  goneBody: (_creator: string, community: string, others: number) => {
    const why = `It was removed, or it is only for some groups of ${community}.`;
    // With 0 others the reason stands alone and nothing more is promised. With 1 it adds "There is
    // 1 more to watch.", with 3 "There are 3 more to watch."
    return others === 0 ? why : `${why} There ${others === 1 ? 'is 1 more' : `are ${others} more`} to watch.`;
  },
  goneBodyPlain: 'It was removed, or it is only for some groups. There’s more to watch.',
  creatorReels: (creator: string) => `Reels by ${creator}`,
  openReels: 'Open reels',
  prevReel: 'Previous reel',
  nextReel: 'Next reel',
};

export const alerts = {
  fromTeam: 'From the zelmora team',
  joinedTitle: (person: string, place: string) => `${person} joined ${place}`,
};

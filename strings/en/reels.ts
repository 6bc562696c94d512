import { session } from './reels/session';

export const reels = {
  tryWhy: (count: number | null | undefined) => {
    const reach = 'A reel reaches people who have not joined yet.';
    return count ? `${count === 1 ? '1 member' : `${count} members`} asked this. ${reach}` : reach;
  },
  feed: {
    title: 'Reels',
    all: 'All',
    copied: 'Link copied',
    likes: (count: number) => `Like, ${count}`,
    comments: (count: number) => `Comments, ${count}`,
    save: 'Save',
    share: 'Share',
    report: 'Report',
    reported: 'Reported. Thank you.',
    soundOn: 'Turn sound on',
    soundOff: 'Turn sound off',
    play: 'Play',
    pause: 'Pause',
  },
  player: {
    failed: 'This video can’t be played',
    processing: 'This video is being prepared',
  },
  session,
};

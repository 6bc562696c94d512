import { camera, captions, clips, list } from './reels/make';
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
    shareOut: 'Share outside the app',
    report: 'Report',
    reported: 'Reported. Thank you.',
    join: (community: string) => `Join ${community}`,
    paid: 'Paid partnership',
    viewCourse: 'See the course',
    soundOn: 'Turn sound on',
    soundOff: 'Turn sound off',
    play: 'Play',
    pause: 'Pause',
  },
  forward: {
    title: 'Send it to',
    send: 'Send',
    sent: 'Sent',
    pickFirst: 'Pick a chat first.',
    shareOut: 'More ways',
    none: 'No chat to write in yet',
  },
  player: {
    failed: 'This video can’t be played',
    processing: 'This video is being prepared',
  },
  ...list,
  camera,
  captions,
  clips,
  session,
};

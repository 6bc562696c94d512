export const page = {
  sections: 'Sections of this page',
  more: 'More',
  about: 'About',
  aboutCommunity: 'About this community',
  creator: 'Creator',
  newGroup: 'New group',
  archived: 'Archived groups',
  invite: 'Invite people',
  bringFriends: (credits: number) =>
    `Bring friends · ${credits === 1 ? '1 credit' : `${credits} credits`} each`,
  inviteLine: (name: string) => `Anyone with this link can find ${name}.`,
  scan: 'Scan to join',
  copyLink: 'Copy link',
  copyFailed: 'Couldn’t copy the link',
  shareLink: 'Share link',
  pinned: 'Pinned',
  preparing: 'Preparing',
  reel: (title: string, views: number) => `${title || 'Reel'}, ${views === 1 ? '1 view' : `${views} views`}`,
  firstReel: 'Post your first reel',
  firstReelLine: (name: string) => `Short videos bring new people to ${name}.`,
  noReels: 'No reels yet',
  noReelsLine: (creator: string) => `Short videos from ${creator} will show here.`,
};

export const circles = { reels: 'Reels' };

export const rest = { share: 'Share', linkCopied: 'Link copied' };

/*
 * Names the main places of the app and words the home screen, including what moderators and
 * content managers read there. Constants are shown as they are, while functions fill in a name or
 * choose between singular and plural. The member total goes through grouped; the other counts are
 * printed as bare numbers. Two role notes carry ** marks inside the text, so whatever shows them
 * has to handle those marks.
 */
import { grouped } from '../../grouped';

export const tabs = {
  home: 'Home',
  feed: 'Feed',
  community: 'Community',
  chats: 'Messages',
  me: 'Me',
  moderation: 'Moderate',
  reels: 'Reels',
  manage: 'Manage',
};

export const five = {
  switchWord: 'Switch',
  aSwitch: (name: string) => `${name}. Switch community`,
  aView: 'Posts or reels',
  posts: 'Posts',
  reels: 'Reels',
  reelsTitle: 'Your reels',
  reelsAccent: 'reels',
  find: 'Find communities',
  suggested: 'You may like these',
  communityEmptyTitle: 'Your communities live here',
  communityEmptyBody: 'Join one and its posts, events and people show on this page.',
  chatsEmptyTitle: 'No messages yet',
  chatsEmptyBody: 'Join a community to chat with its members and message its creator.',
  moderation: 'Moderate',
  moderationMeta: 'Posts, reports and join requests that wait for you',
  manage: 'Manage',
  manageMeta: (count: number) =>
    count === 1 ? '1 community you help run' : `${count} communities you help run`,
};

export const home = {
  search: 'Search',
  create: 'Create',
  members: (count: number) => (count === 1 ? '1 member' : `${grouped(count)} members`),
  open: 'Open',
  joined: 'Joined today',
  nextAllDoneTitle: 'All done for today',
  nextAllDoneMeta: 'Nothing needs you right now.',
  youModerate: 'You moderate',
  youPostFor: 'You post for',
  moderatorNote: 'You can **hide posts and settle reports**. Money and settings stay with the creator.',
  contentManagerNote: 'You can **post and plan content**. Money and members stay with the creator.',
  // One community drops the number and gives "Your community"; 4 gives "Your 4 communities".
  yourCommunities: (count: number) => (count === 1 ? 'Your community' : `Your ${count} communities`),
  moderatorFor: (creator: string) => `Moderator for ${creator}`,
  contentManagerFor: (creator: string) => `Content manager for ${creator}`,
  heldPosts: 'Held posts',
  // Returns the word without its number: 1 gives "Report", while 0 and 2 give "Reports". A caller
  // that wants the figure has to show it separately.
  reportsN: (count: number) => (count === 1 ? 'Report' : 'Reports'),
  joinAsks: 'Join requests',
  reviewN: (count: number) => `Review ${count}`,
  reviewNone: 'Open',
  writePost: 'Write a post',
  openManage: 'Manage',
};

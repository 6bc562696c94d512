export const about = {
  title: 'About this group',
  share: 'Share',
  shareGroup: (group: string, community: string) =>
    community ? `Join ${group} in ${community}` : `Join ${group}`,
  invite: 'Invite',
  seeHowToJoin: 'See how to join',
  kinds: { public: 'Group chat', broadcast: 'Channel', private: 'Private group', premium: 'Paid group' },
  people: 'People',
  roles: { creator: 'Creator', moderator: 'Moderator', content_manager: 'Team' },
  pinned: 'Pinned',
  goodToKnow: 'Good to know',
  everyonePosts: 'Every member can post',
  teamPosts: (name: string) => `Only ${name} and the team post`,
  aliases: 'Members see your alias, not your name',
  names: 'Members see your name',
  since: (date: string) => `Started on ${date}`,
  ends: (date: string) => `Ends on ${date}`,
};

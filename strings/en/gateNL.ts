export const gateNL = {
  title: (community: string | null | undefined) =>
    community ? `Join ${community} to see this` : 'Join to see this',
  body: 'This page is for members. Joining is free unless it says a price.',
  seeCommunity: 'See the community',
  groupOnly: 'Only members of this group can see this.',
  seeGroup: 'See the group',
  failedTitle: "Couldn't load this page",
  failedBody: 'Check your connection and try again.',
  offlineTitle: "You're offline",
  offlineBody: "This wasn't saved on this phone. It loads when you're back online.",
};

export const shareItem = {
  share: 'Share',
  message: (title: string, creator: string | null | undefined) =>
    creator ? `${title} by ${creator}` : title,
  linkTitle: 'Shared link',
  opening: 'Opening the link',
  home: 'Go home',
  joined: (name: string) => `You joined ${name}`,
  joinedBody: 'Say hello, or have a look around first.',
  linkOpened: 'The link you opened',
  linkWasFor: (name: string) => `${name} sent you here for this.`,
  view: 'View',
  openApp: 'Open in the app',
  removed: (community: string) => `You were removed from ${community}.`,
  verbs: { book: 'Book', joinGroup: 'See the group', ask: 'Ask', buy: 'See and buy' },
  starts: (when: string) => `Starts ${when}`,
  members: (creator: string, members: string) => (members ? `${creator} · ${members}` : creator),
};

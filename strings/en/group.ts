export const group = {
  fromCreator: (name: string) => `From ${name}`,
  dealRow: 'Deal',
  pickRow: 'Pick',
  pollRow: (votes: number) => (votes === 1 ? 'Which one? · 1 vote' : `Which one? · ${votes} votes`),
  emptyGroupTitle: 'It’s quiet here',
  emptyGroupBody: (name: string | null | undefined) =>
    name
      ? `Messages from ${name} and the other members show here as soon as the chat starts.`
      : 'Messages from members show here as soon as the chat starts.',
};

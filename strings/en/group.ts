export const group = {
  fromCreator: (name: string) => `From ${name}`,
  dealRow: 'Deal',
  pickRow: 'Pick',
  pollRow: (votes: number) => (votes === 1 ? 'Which one? · 1 vote' : `Which one? · ${votes} votes`),
  checkin: {
    kicker: 'Challenge',
    today: (count: number) => (count === 0 ? 'Nobody has checked in yet today' : `${count} checked in today`),
    streak: (days: number) => (days === 1 ? 'You have 1 day in a row' : `You have ${days} days in a row`),
    week: (done: number) => (done === 1 ? 'You did 1 day' : `You did ${done} days`),
    did: 'Done for today',
    you: 'You',
    cheer: (name: string) => `Cheer ${name}`,
  },
  emptyGroupTitle: 'It’s quiet here',
  emptyGroupBody: (name: string | null | undefined) =>
    name
      ? `Messages from ${name} and the other members show here as soon as the chat starts.`
      : 'Messages from members show here as soon as the chat starts.',
};

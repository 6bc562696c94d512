/**
 * Describes group membership; paidGroup drops the count at 0, so 1 gives “Paid group · 1 member”
 * and 0 just “Paid group”.
 */
export const subs = {
  state: {
    yourGroups: 'Your group',
    paidGroup: (members: number) =>
      `Paid group${members ? ` · ${members} ${members === 1 ? 'member' : 'members'}` : ''}`,
    rejoinAfter: (date: string) => `You can join again after ${date}, at the price of that day.`,
  },
};

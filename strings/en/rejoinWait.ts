export const rejoinWait = {
  group: (date: string) => `You left this group. You can join it again from ${date}.`,
  community: (date: string) => `You left this community. You can join it again from ${date}.`,
  gift: 'This plan can’t be given as a gift right now.',
};

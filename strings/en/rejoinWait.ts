export const rejoinWait = {
  group: (date: string) => `You can join this group again from ${date}.`,
  community: (date: string) => `You can join this community again from ${date}.`,
  gift: 'This plan can’t be given as a gift right now.',
};

export const b1068 = {
  reactionNames: { love: 'Love', namaste: 'Namaste' },
  join: { group: 'Group' },
};

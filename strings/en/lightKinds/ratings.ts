export const ratings = {
  areas: { career: 'Career', money: 'Money', love: 'Love', health: 'Health' },
  levels: ['Hard', 'Slow', 'Steady', 'Good', 'Very good'],
};

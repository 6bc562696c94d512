export const unlocksSub = 'A plan to follow day by day.';

export const unlocks = (title: string) => `Unlocks ${title}`;

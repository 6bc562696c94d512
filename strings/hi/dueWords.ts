export const dueWords = (hours: number) =>
  hours >= 48 && hours % 24 === 0 ? `${hours / 24} दिन` : `${hours} घंटे`;

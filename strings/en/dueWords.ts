/** How long something takes: "3 days". */
export const dueWords = (hours: number) =>
  hours >= 48 && hours % 24 === 0 ? `${hours / 24} days` : hours === 1 ? '1 hour' : `${hours} hours`;

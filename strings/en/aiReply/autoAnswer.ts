/** Under an answer that went out by itself. */
export const autoAnswer = {
  answeredAuto: 'Answered automatically',
  alsoRead: (name: string) => `${name} will also read this · usually within a day`,
  autoNote: (name: string) =>
    `Simple questions about price, access and refunds can be answered for ${name} from their own words. Ask again if you need ${name} personally.`,
};

/** How times of chats are written in Hindi; English has its own way. */
export interface ClockLabels {
  /** From the 12-hour time ("7:05") and the hour of the day, the time as people say it. */
  clock: (time: string, hour: number) => string;
  yesterday: string;
  dateLocale: string;
}

let labels: ClockLabels | null = null;

export const setDisplayClock = (next: ClockLabels | null) => {
  labels = next;
};

/** The labels of the language on screen, for formatters outside of screens; null means English. */
export const displayClock = () => labels;

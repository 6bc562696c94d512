/** Turns one entry on or off and keeps all others, also those that are not on show. */
export const toggled = <Entry>(all: readonly Entry[], entry: Entry) =>
  all.includes(entry) ? all.filter((each) => each !== entry) : [...all, entry];

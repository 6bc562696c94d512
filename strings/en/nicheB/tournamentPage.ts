/** A tournament as its players see it. */
export const tournamentPage = {
  entryTile: 'Entry',
  free: 'Free',
  // Marks the squad's captain after the in-game name.
  iglLine: (ign: string) => `${ign} · captain`,
  lastFinal: 'Last time',
  // Lower case, like wonOver, because both continue a line that begins with the other side's name.
  lostTo: (name: string) => `lost to ${name}`,
  noResults: 'No results yet',
  noResultsBody: 'The organiser adds them.',
  prizesNote: 'The organiser pays the prizes out, not the app.',
  resultsPurpose: (creator: string) => `How it went, as ${creator} entered it.`,
  rules: 'Rules',
  squadsTile: 'Registered',
  watch: 'Watch',
  watchHere: 'Live here in the community',
  watchOutside: 'Opens the stream',
  watchSoon: 'The stream opens 15 minutes before the start.',
  watchTitle: 'Watch the matches',
  wonOver: (name: string) => `beat ${name}`,
  you: (name: string) => `${name} (you)`,
  youTag: 'You',
  // A squad of one is just "You"; four give "Your squad · 4".
  yourSquad: (players: number) => (players === 1 ? 'You' : `Your squad · ${players}`),
};

/**
 * Kept apart from tournamentPage, so nicheB adds it to the tournament wording by name.
 */
export const prizeSplit = 'Prizes';

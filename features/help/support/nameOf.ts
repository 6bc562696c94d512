/** How the team reads a member's name. */
export const nameOf = (person?: { displayName: string | null; alias: string }) =>
  person?.displayName || person?.alias || '—';

/** How the team reads a member's name. */
export const nameOf = (person?: { displayName: string | null; alias: string } | null) =>
  person?.displayName || person?.alias || '—';

export const modHome = {
  runMeta: (members: string, earned: string | null) =>
    earned ? `${members} · ${earned} in 30 days` : members,
};

export const niche = {
  memberBodyGroups: (name: string | null | undefined) =>
    name
      ? `Recipe cards ${name} posts in any group show here, newest first.`
      : 'Recipe cards posted in any group show here, newest first.',
};

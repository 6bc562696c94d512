export const createSheet = {
  createIn: 'Create in',
  createInA11y: (community: string) => `Create in ${community}`,
};

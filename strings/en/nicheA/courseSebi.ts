/** Said on courses and live sessions of trading communities. */
export const courseSebi = {
  registered: (creator: string, registration: string) => `${creator} is registered: ${registration}.`,
  educationOnly: 'For education only, not investment advice.',
};

/**
 * Announces changed terms: updatedOne names a single document, updatedMany names none.
 */
export const consent = {
  updatedOne: (title: string) => `We updated our ${title}`,
  updatedMany: 'We updated our terms',
  updatedRead: 'Read',
  updatedOk: 'OK',
};

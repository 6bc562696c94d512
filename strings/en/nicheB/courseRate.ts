/**
 * Wording for rating a course, before and after.
 */
export const courseRate = {
  // A note without a name shows just the quotation.
  quote: (note: string, name: string | null) => `“${note}”${name ? ` ${name}` : ''}`,
  row: 'Rate this course',
  // One decimal is always shown, so 4 reads "★ 4.0 (12)".
  average: (average: number, count: number) => `★ ${average.toFixed(1)} (${count})`,
  youRated: (stars: number) => `You gave ${stars} of 5 stars`,
  youRatedShown: 'Shown with your name',
  youRatedMeta: 'Shown without your name',
  rowMeta: 'Your rating helps others choose',
  change: 'Change',
  rate: 'Rate',
};

const CATEGORIES = {
  child: 'child_safety',
  scam: 'illegal',
  spam: 'spam',
  hurtful: 'harassment',
  other: 'other',
} as const;

/** How the platform files a report that a person gives this reason for. */
export const reportCategoryOf = (reason: string) =>
  Object.hasOwn(CATEGORIES, reason) ? CATEGORIES[reason as keyof typeof CATEGORIES] : undefined;

export const askDraft = (order: string) => `About ${order}: `;

export const postsQaEn = {
  quote: 'Quote',
  quoteMeta: 'Reply with these words above yours',
  emptyEdit: 'A comment cannot be empty. Write something, or cancel.',
};

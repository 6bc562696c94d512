export const drafts = {
  yours: (count: number) => (count === 1 ? 'Your draft' : `Your ${count} drafts`),
  untitled: 'Untitled',
  savedAt: (time: string) => `Saved ${time}`,
  deleteDraft: 'Delete draft',
  open: 'Open',
  saveDraft: 'Save draft',
  tag: 'Draft',
};

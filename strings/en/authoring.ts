export const authoring = {
  archive: 'Archive',
  moduleTitle: 'Module name',
  addModule: 'Add module',
  dripNeedsValue: 'Say after how many days, or on which day, it opens.',
  plans: 'Included in plans',
  plansHint: 'Their members get the course at no extra cost.',
  communities: 'Show in',
  lessonMenu: 'Lesson options',
  moduleMenu: 'Module options',
  status: { draft: 'Draft', published: 'Published', archived: 'Archived' },
};

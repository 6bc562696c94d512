export const leaveForm = {
  title: 'Leave without saving?',
  body: 'Your changes will be lost.',
  bodyDraft: 'Your changes will be lost, unless you keep them as a draft.',
  keep: 'Keep editing',
  saveDraft: 'Save draft',
  leave: 'Leave',
};

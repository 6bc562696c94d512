export const downloads = {
  title: 'Your downloads',
  paidReady: 'Paid, and ready for you',
  paidMeta: (when: string, amount: string) => `${when} · ${amount}`,
  files: (count: number) => `${count} ${count === 1 ? 'file' : 'files'}`,
  fileMeta: 'Ready to download',
  prompts: (count: number) => `${count} ${count === 1 ? 'prompt' : 'prompts'}`,
  course: 'Course',
  note: 'Download as often as you like, for your own use.',
};

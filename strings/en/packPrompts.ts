export const packPrompts = {
  purpose: 'Each save is a new version of the pack.',
  prompt: (position: number) => `Prompt ${position}`,
  name: 'Title',
  add: 'Add a prompt',
  remove: 'Remove',
  note: 'What changed',
  save: 'Save',
  saved: (version: number) => `Saved as version ${version}`,
  version: (version: number, count: number) =>
    `Version ${version} · ${count} ${count === 1 ? 'prompt' : 'prompts'}`,
};

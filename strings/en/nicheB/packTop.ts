/**
 * Wording for a pack of prompts, with a fallback message when copying fails.
 */
export const packTop = {
  prompts: 'Prompts',
  worksWith: 'Works with',
  tested: 'Last tested',
  sample: 'Try one for free',
  open: 'Open the prompts',
  prompt: (number: number) => `Prompt ${number}`,
  copy: 'Copy',
  copied: 'Prompt copied',
  notCopied: 'Couldn’t copy. Select the text and copy it.',
};

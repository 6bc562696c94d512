import type { PackPrompt } from '@/contract/productWrites';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { onTopOf } from '@/core/writes/onTopOf';

const PROMPTS = '/v1/communities/{communityId}/products/{productId}/prompts';

export interface PromptLine {
  key: number;
  title: string;
  text: string;
}

const fromLine = ({ title, text }: PromptLine): PackPrompt | null =>
  text.trim() ? { title: title.trim() || null, text: text.trim() } : null;

interface PromptEdit {
  /** As the form began. */
  opened: readonly PackPrompt[];
  lines: readonly PromptLine[];
  note: string;
}

/** A save replaces all prompts: those that were added elsewhere meanwhile stay. */
export async function savePrompts(
  communityId: string,
  productId: string,
  { opened, lines, note }: PromptEdit,
) {
  const params = { path: { communityId, productId } };
  const now = await answerOf(api.GET(PROMPTS, { params }));
  // A prompt has no id: it is the same one while all of its words are.
  const asTexts = (prompts: readonly PackPrompt[]) => ({
    texts: prompts.map(({ title, text }) => JSON.stringify({ title, text })),
  });
  const typed = asTexts(lines.flatMap((line) => fromLine(line) ?? []));
  const { texts } = onTopOf(asTexts(now.prompts), { opened: asTexts(opened), typed });
  const prompts = texts.map((text): PackPrompt => JSON.parse(text));
  return answerOf(api.PUT(PROMPTS, { params, body: { prompts, ...(note.trim() && { note: note.trim() }) } }));
}

import { queryOptions } from '@tanstack/react-query';

import type { PackPrompt } from '@/contract/productWrites';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const PROMPTS = '/v1/communities/{communityId}/products/{productId}/prompts';

export interface PromptLine {
  key: number;
  title: string;
  text: string;
}

export const packPromptsQuery = (communityId: string, productId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'products', productId, 'prompts'),
    queryFn: () => answerOf(api.GET(PROMPTS, { params: { path: { communityId, productId } } })),
  });

const fromLine = ({ title, text }: PromptLine): PackPrompt | null =>
  text.trim() ? { title: title.trim() || null, text: text.trim() } : null;

export const savePrompts = (communityId: string, productId: string, lines: PromptLine[], note: string) =>
  answerOf(
    api.PUT(PROMPTS, {
      params: { path: { communityId, productId } },
      body: {
        prompts: lines.flatMap((line) => fromLine(line) ?? []),
        ...(note.trim() && { note: note.trim() }),
      },
    }),
  );

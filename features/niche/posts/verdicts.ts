import type { ToolVerdict, Verdict } from '@/contract/structuredPosts';

import { linesOf } from './linesOf';

export const VERDICTS: readonly Verdict[] = ['pick', 'good', 'ok', 'skip'];
export const TOOL_MAX = 40;
export const TOOL_LINE_MAX = 120;

/** Reads "tool · line · verdict"; without a verdict the tool is a good one. */
export function verdictOf(text: string): ToolVerdict {
  const parts = text.split('·').map((part) => part.trim());
  const verdict = VERDICTS.find((word) => word === parts.at(-1)?.toLowerCase());
  const [tool = '', ...rest] = verdict ? parts.slice(0, -1) : parts;
  const line = rest.join(' · ').slice(0, TOOL_LINE_MAX);
  return { tool: tool.slice(0, TOOL_MAX), ...(line && { line }), verdict: verdict ?? 'good' };
}

export const verdictRows = (text: string) => linesOf(text).map(verdictOf);

export const verdictLines = (rows: readonly ToolVerdict[]) =>
  rows
    .filter(({ tool }) => tool.trim())
    .map(({ tool, line, verdict }) => [tool.trim(), line?.trim(), verdict].filter(Boolean).join(' · '))
    .join('\n');

const MARK = /^\s*(?:\d+[.)]|[-•*])\s*/;

/** The rules of a community, one by one and without their own numbers. */
export function ruleLines(text: string | null | undefined): string[] {
  const lines = (text ?? '')
    .split(/(?:\r?\n)+/)
    .map((line) => line.replace(MARK, '').trim())
    .filter(Boolean);
  if (lines.length !== 1) return lines;
  return lines[0]!
    .split(/(?<=[.!?।])\s+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean);
}

/** "Be kind: we all started once" as a title and what explains it. */
export function ruleParts(rule: string): { title: string; meta?: string } {
  const [, title, meta] = /^(.{3,60}?)(?::| [—–-] )\s*(.+)$/s.exec(rule) ?? [];
  return title && meta ? { title: title.trim(), meta } : { title: rule };
}

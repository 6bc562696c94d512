/** The rules of a community as they are edited: one on each line. `ruleLines` is for showing them. */
export const parseRules = (text: string | null | undefined): string[] =>
  (text ?? '')
    .split('\n')
    .map((rule) => rule.trim())
    .filter(Boolean);

export const serializeRules = (rules: readonly string[]): string =>
  rules
    .map((rule) => rule.trim())
    .filter(Boolean)
    .join('\n');

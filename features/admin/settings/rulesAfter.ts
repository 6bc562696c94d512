export interface RuleField {
  key: number;
  text: string;
}

const LONGEST = 300;

/** The rules after typing into one of them. A rule is one line: Enter and pasted lists make further ones. */
export function rulesAfter(rules: readonly RuleField[], key: number, typed: string): RuleField[] {
  const [first = '', ...more] = typed.split(/\r?\n/);
  const next = Math.max(...rules.map((rule) => rule.key)) + 1;
  // Enter at the end begins an empty rule; a pasted list may have empty lines between its own.
  const added = more.length > 1 ? more.filter((line) => line.trim()) : more;
  return rules.flatMap((rule) =>
    rule.key === key
      ? [
          { key, text: first.slice(0, LONGEST) },
          ...added.map((text, at) => ({ key: next + at, text: text.slice(0, LONGEST) })),
        ]
      : [rule],
  );
}

/** A test's wish for calls to come: another answer, a delay, or none at all. */
export interface Rule {
  method?: string;
  /** Exact, or with * for any text. Matches the query as well when it holds a "?". */
  path: string;
  status?: number;
  body?: unknown;
  headers?: Record<string, string>;
  delayMs?: number;
  /** What happens while the call is on its way: it waits for this. */
  until?: () => unknown;
  /** The connection breaks without an answer. */
  drop?: boolean;
  /** The call is done, but its answer breaks off on the way. */
  lose?: boolean;
  /** How many calls it is for; all when left out. */
  times?: number;
}

/** The first rule for a call, counted down. */
export function takeRule(rules: Rule[], method: string, url: string): Rule | undefined {
  const rule = rules.find(
    (each) =>
      (each.method ?? method).toUpperCase() === method &&
      matches(each.path, each.path.includes('?') ? url : url.split('?')[0]!),
  );
  if (rule?.times !== undefined && --rule.times <= 0) rules.splice(rules.indexOf(rule), 1);
  return rule;
}

const matches = (pattern: string, text: string) =>
  new RegExp(`^${pattern.split('*').map(escapeForRegExp).join('.*')}$`).test(text);

const escapeForRegExp = (text: string) => text.replace(/[\\^$.|?+()[\]{}]/g, '\\$&');

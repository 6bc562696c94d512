/** No text is as good as an empty one. */
export type Texts<Name extends string = string> = Partial<Record<Name, string | null>>;

interface Edit<Name extends string> {
  /** What the form was filled with. */
  opened: Texts<Name>;
  /** What it holds now. */
  typed: Texts<Name>;
  /** What whoever writes has been shown of the others' changes: it is theirs to write over. */
  seen: Texts<Name>;
}

/** One's own words, saved by a call whose answer was lost, come back without blanks around them and empty lines. */
const wordsOf = (text: string | null | undefined) => (text ?? '').split(/\s+/).filter(Boolean).join(' ');

/** The texts that were changed here and, since the form was opened, by somebody else, as they stand now. */
export function bothChanged<Name extends string>(now: Texts<Name>, { opened, typed, seen }: Edit<Name>) {
  const names = (Object.keys(typed) as Name[]).filter((name) => {
    const stands = wordsOf(now[name]);
    const known = [opened[name] ?? '', typed[name], seen[name]];
    return (
      typed[name] !== opened[name] && !known.some((text) => text !== undefined && wordsOf(text) === stands)
    );
  });
  return names.length
    ? (Object.fromEntries(names.map((name) => [name, now[name] ?? ''])) as Partial<Record<Name, string>>)
    : null;
}

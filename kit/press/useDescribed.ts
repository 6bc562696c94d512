import { useId } from 'react';

type Line = string | null | undefined;

/**
 * For a control that is called by its title alone: the line below is read out after the name, "Language, Hindi".
 * `rest` stands elsewhere in it, such as a tag at its end.
 */
export function useDescribed(line: Line, rest?: Line) {
  const id = useId();
  const words = line ? { id } : null;
  const more = rest ? { id: `${id}rest` } : null;
  const ids = [words, more].flatMap((place) => place?.id ?? []);
  const said = [line, rest].filter(Boolean).join(', ');
  const control = said ? { 'aria-describedby': ids.join(' '), accessibilityHint: said } : null;
  return { control, words, rest: more };
}

/** What the control itself gets. */
export type Described = ReturnType<typeof useDescribed>['control'];

import { useId } from 'react';

/** For a control that is called by its title alone: the line below is read out after the name, "Language, Hindi". */
export function useDescribed(line: string | null | undefined) {
  const id = useId();
  if (!line) return { control: null, words: null };
  return { control: { 'aria-describedby': id, accessibilityHint: line }, words: { id } };
}

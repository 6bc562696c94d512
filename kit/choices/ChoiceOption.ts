/** One option of a control that chooses. */
export interface ChoiceOption<Key extends string = string> {
  key: Key;
  label: string;
  count?: number;
}

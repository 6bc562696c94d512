/** What new members of a niche are asked. The platform keeps `key` and a `value`: they are alike in all languages. */
export interface NicheQuestion {
  key: string;
  prompt: string;
  options: { value: string; label: string }[];
}

/** What a stored answer says. */
export const optionLabel = (question: NicheQuestion, value: string) =>
  question.options.find((option) => option.value === value)?.label ?? value;

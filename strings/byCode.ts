/** The text for a code that the server sent, or nothing when the app does not know the code yet. */
export const byCode = <Text>(texts: Readonly<Record<string, Text>>, code: string): Text | undefined =>
  Object.hasOwn(texts, code) ? texts[code] : undefined;

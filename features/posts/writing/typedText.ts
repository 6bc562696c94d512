/** A text that was handed over and has no answer yet. */
interface Leaving {
  id: number;
  text: string;
  /** It still stands in the field, until something new is typed. */
  inField: boolean;
}

/** What stands in a composer's field, and what has left it and may come back. */
export interface Typed {
  text: string;
  leaving: readonly Leaving[];
}

export const isHandedOver = ({ leaving }: Typed) => leaving.some(({ inField }) => inField);

/** Nothing stands in the field that could be sent. */
export const isBlank = (typed: Typed) => isHandedOver(typed) || !typed.text.trim();

const join = (...texts: string[]) => texts.filter((text) => text.trim()).join('\n');

const outOfField = (leaving: readonly Leaving[]) =>
  leaving.map((each) => (each.inField ? { ...each, inField: false } : each));

/** The first letter after a press begins the next message: the text on its way gives way to it. */
export function typeText(typed: Typed, text: string): Typed {
  const last = typed.leaving.find(({ inField }) => inField);
  if (!last) return { ...typed, text };
  const isAdded = text.startsWith(last.text);
  const rest = isAdded ? text.slice(last.text.length) : last.text.startsWith(text) ? '' : text;
  return { text: rest, leaving: outOfField(typed.leaving) };
}

export const handOver = (typed: Typed, id: number): Typed => ({
  ...typed,
  leaving: [...outOfField(typed.leaving), { id, text: typed.text, inField: true }],
});

/** What went out is gone; what was refused stands in the field again, before what was typed since. */
export function takeAnswer(typed: Typed, id: number, isSent: boolean): Typed {
  const answered = typed.leaving.find((each) => each.id === id);
  if (!answered) return typed;
  const leaving = typed.leaving.filter((each) => each !== answered);
  if (answered.inField) return { text: isSent ? '' : typed.text, leaving };
  if (isSent) return { ...typed, leaving };
  if (isHandedOver(typed)) return { text: answered.text, leaving: outOfField(leaving) };
  return { text: join(answered.text, typed.text), leaving };
}

/** All that would be lost if the app ended now. */
export const unsentText = ({ text, leaving }: Typed) => {
  const away = leaving.filter(({ inField }) => !inField);
  return away.length ? join(...away.map((each) => each.text), text) : text;
};

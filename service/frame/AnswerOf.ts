/** An answer made of a stored record. What the contract doesn't name can't slip out with the rest. */
export type AnswerOf<Kept, Answer> = Answer & Partial<Record<Exclude<keyof Kept, keyof Answer>, never>>;

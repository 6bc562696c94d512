/**
 * The shape of a Hindi area: the English one, in which any text may be missing. A missing text is shown in
 * English. Functions take what the English ones take; records keyed by server codes keep their keys.
 */
export type HindiOf<English> = {
  readonly [Key in keyof English]?: English[Key] extends string
    ? string
    : English[Key] extends (...args: infer Given) => infer Answer
      ? (...args: Given) => Answer extends string ? string : Answer
      : English[Key] extends readonly unknown[]
        ? Readonly<English[Key]>
        : HindiOf<English[Key]>;
};

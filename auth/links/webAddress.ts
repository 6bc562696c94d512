/** A phone hands its links over itself. */
export {};

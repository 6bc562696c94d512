/** A failure that the app itself explains: its message is for people, in their language. */
export class SaidError extends Error {}

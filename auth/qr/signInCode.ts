const START = 'zelmora:sign-in:';

/** What the code on a waiting device says. It is no link: only this app's own scanner acts on it. */
export const signInCode = (id: string) => START + id;

export const idInSignInCode = (text: string) => (text.startsWith(START) ? text.slice(START.length) : null);

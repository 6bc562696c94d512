/** A code as it was meant: friends read codes out, and write them down, in groups. */
export const typedCode = (text: string) => text.replaceAll(/\s/g, '');

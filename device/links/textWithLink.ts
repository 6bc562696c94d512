/** A message with its link in it, for places that take one text. */
export const textWithLink = (message: string, url?: string) =>
  !url || message.includes(url) ? message : [message, url].filter(Boolean).join('\n');

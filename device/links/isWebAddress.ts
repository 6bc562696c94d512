/** Only pages of the web are opened: an address may come from anybody. */
export const isWebAddress = (url: string) => /^https?:\/\/[^\s/]/i.test(url);

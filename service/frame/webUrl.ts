/** The product's website, where its public pages stand. */
export const WEB_URL = 'https://zelmora.app';

const storeOf = (url: string) => /^https?:\/\/(?:[^/?#@]*@)?([^/?#:]+\.[^/?#:]+)/i.exec(url.trim())?.[1];

/** "Myshop", of "https://www.myshop.co.in/dress"; empty for a link without a host. */
export function storeName(url: string | null | undefined) {
  const host = storeOf(url ?? '')?.toLowerCase() ?? '';
  const name =
    host
      .replace(/\.(co\.in|com|in|net|org|shop|store)$/, '')
      .split('.')
      .at(-1) ?? '';
  return name.charAt(0).toUpperCase() + name.slice(1);
}

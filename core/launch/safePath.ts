const isVersion = (segment: string) => /^v\d+$/.test(segment);
const looksLikeId = (segment: string) => /\d/.test(segment) || segment.length > 24;

/** The path of a request without host, query and anything that names a person or a thing. */
export const safePath = (url: string) =>
  (url.split(/[?#]/, 1)[0] ?? '')
    .replace(/^[a-z]+:\/\/[^/]*/i, '')
    .split('/')
    .map((segment) => (looksLikeId(segment) && !isVersion(segment) ? ':id' : segment))
    .join('/')
    .slice(0, 120);

/** A route that came in an address. Only pages of this app are followed, never another site. */
export function ownRoute<Fallback>(value: unknown, fallback: Fallback): string | Fallback {
  const route = Array.isArray(value) ? (value[0] as unknown) : value;
  return typeof route === 'string' && /^\/(?![/\\])/.test(route) ? route : fallback;
}

/** The address of a screen, from its route and what the route was given. */
export function pathOfRoute(name: string, params: Readonly<Record<string, unknown>> = {}) {
  const filled = name.replace(/\[(?:\.{3})?([^\]]+)\]/g, (_, key: string) => [params[key]].flat().join('/'));
  return `/${filled.replace(/\([^)]*\)\/?/g, '').replace(/(^|\/)index$/, '')}`;
}

/** A path, or a route pattern with what its brackets stand for. */
export type RouteTarget = string | { pathname: string; params?: Record<string, unknown> };

function written({ pathname, params = {} }: Exclude<RouteTarget, string>) {
  return pathname.replace(/\[(?:\.\.\.)?([^\]]+)\]/g, (_, name: string) => {
    const value = params[name];
    return Array.isArray(value) ? value.join('/') : String(value ?? '');
  });
}

/** The plain path of a target: no groups, no query, no slash at the end. */
export function pathOf(target: RouteTarget) {
  const path = typeof target === 'string' ? target : written(target);
  const plain = (path.split(/[?#]/, 1)[0] ?? '').replace(/\/\([^/)]+\)/g, '').replace(/\/+$/, '');
  return plain || '/';
}

/** A segment as its id; one that is not properly encoded stands for itself. */
export function decoded(segment: string) {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

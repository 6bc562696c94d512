/** Gives an object a field that is worked out when it is first read. */
export function lazily<T extends object, K extends keyof T>(
  target: Omit<T, K>,
  make: { [Field in K]: () => T[Field] },
): T {
  for (const field of Object.keys(make) as K[]) {
    const put = (value: unknown) =>
      Object.defineProperty(target, field, { value, writable: true, enumerable: true, configurable: true });
    Object.defineProperty(target, field, {
      enumerable: true,
      configurable: true,
      get() {
        const value = make[field]();
        put(value);
        return value;
      },
      set: put,
    });
  }
  return target as T;
}

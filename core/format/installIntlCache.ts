type Locales = Intl.LocalesArgument;
type DateOptions = Intl.DateTimeFormatOptions & { fractionalSecondDigits?: number };

/** What a date is written as: its day, its time, or both. */
type Kind = 'date' | 'time' | 'any';

const INSTALLED = '__zmIntlCache';
const MOST = 200;
const DATE_FIELDS = ['weekday', 'year', 'month', 'day'] as const;
const TIME_FIELDS = ['dayPeriod', 'hour', 'minute', 'second', 'fractionalSecondDigits'] as const;

/** A bare formatter writes the day only; this adds what the platform's own operations write by default. */
export function withDefaults(options: DateOptions | undefined, kind: Kind): DateOptions {
  const filled = { ...options };
  const names = [...(kind === 'time' ? [] : DATE_FIELDS), ...(kind === 'date' ? [] : TIME_FIELDS)];
  if (names.some((name) => filled[name] !== undefined)) return filled;
  if (kind !== 'time') Object.assign(filled, { year: 'numeric', month: 'numeric', day: 'numeric' });
  if (kind !== 'date') Object.assign(filled, { hour: 'numeric', minute: 'numeric', second: 'numeric' });
  return filled;
}

const keyOf = (locales: Locales, options: object | undefined) =>
  `${Array.isArray(locales) ? locales.join(',') : (locales ?? '')}${options ? `|${JSON.stringify(options)}` : ''}`;

/** Keeps what was made for a key. A full cache is emptied: it fills up again with what is in use. */
function cacheOf<Formatter>() {
  const made = new Map<string, Formatter>();
  return (key: string, make: () => Formatter) => {
    const held = made.get(key);
    if (held) return held;
    if (made.size >= MOST) made.clear();
    const formatter = make();
    made.set(key, formatter);
    return formatter;
  };
}

function replace<Target extends object, Name extends keyof Target>(
  target: Target,
  name: Name,
  make: (own: Target[Name]) => unknown,
) {
  Object.defineProperty(target, name, { value: make(target[name]), configurable: true, writable: true });
}

/**
 * Building a formatter takes a cheap phone a millisecond or more, and a list writes dozens of dates. From here
 * on, the platform's own ways to write dates and numbers share one formatter for each kind of text.
 */
export function installIntlCache() {
  const process = globalThis as { [INSTALLED]?: boolean };
  if (process[INSTALLED] || typeof Intl === 'undefined' || !Intl.DateTimeFormat) return;
  process[INSTALLED] = true;

  const dates = cacheOf<Intl.DateTimeFormat>();
  const numbers = cacheOf<Intl.NumberFormat>();

  const dateOf = (kind: Kind) => (own: (locales?: Locales, options?: DateOptions) => string) =>
    function (this: Date, locales?: Locales, options?: DateOptions) {
      if (Number.isNaN(this.getTime()) || options?.dateStyle || options?.timeStyle) {
        return own.call(this, locales, options);
      }
      try {
        const make = () => new Intl.DateTimeFormat(locales, withDefaults(options, kind));
        // A formatter keeps the time zone in which it was made, and people travel with the page open.
        const zone = this.getTimezoneOffset();
        return dates(`${kind}#${zone}#${keyOf(locales, options)}`, make).format(this);
      } catch {
        return own.call(this, locales, options);
      }
    };

  replace(Date.prototype, 'toLocaleDateString', dateOf('date'));
  replace(Date.prototype, 'toLocaleTimeString', dateOf('time'));
  replace(Date.prototype, 'toLocaleString', dateOf('any'));
  replace(
    Number.prototype,
    'toLocaleString',
    (own: (locales?: Locales, options?: Intl.NumberFormatOptions) => string) =>
      function (this: number, locales?: Locales, options?: Intl.NumberFormatOptions) {
        try {
          const make = () => new Intl.NumberFormat(locales, options);
          return numbers(keyOf(locales, options), make).format(this);
        } catch {
          return own.call(this, locales, options);
        }
      },
  );
}

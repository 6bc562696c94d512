import { fs, TITLE_TRACKING } from '../theme/typeSizes';

const lineHeights: Record<number, number> = {
  28: 34,
  30: 36,
  31: 36,
  32: 38,
  34: 42,
  36: 42,
  38: 42,
  40: 46,
  41: 47,
  42: 48,
  43: 49,
  44: 50,
  45: 51,
  46: 52,
  58: 60,
  78: 80,
};

interface TitleInputs {
  text: string;
  size?: number;
  /** The width that the title must fit. */
  fit?: number;
  greeting?: boolean;
  accented: boolean;
  marginTop?: unknown;
  marginBottom?: unknown;
}

const numberOr0 = (value: unknown) => (typeof value === 'number' ? value : 0);

/**
 * The measures of a large title. The accent's serif is taller than the title's own face: it gets room above and
 * below, which the margins take back.
 */
export function titleSizes({
  text,
  size = fs.h1,
  fit,
  greeting = false,
  accented,
  marginTop,
  marginBottom,
}: TitleInputs) {
  const fontSize = fit
    ? Math.max(greeting ? 18 : 28, Math.min(size, Math.floor(fit / (text.length * (greeting ? 0.52 : 0.5)))))
    : size;
  const base = greeting ? Math.round(fontSize * 1.34) : (lineHeights[fontSize] ?? Math.round(fontSize * 1.2));
  const extra = accented ? Math.round(fontSize * 0.3) : 0;
  const above = Math.floor(extra / 2);
  return {
    fontSize,
    lineHeight: base + extra,
    /** Of a title that takes several lines. */
    wrappedLineHeight: Math.max(base, Math.round(fontSize * 1.24)),
    letterSpacing: TITLE_TRACKING * fontSize,
    marginTop: numberOr0(marginTop) - above,
    marginBottom: numberOr0(marginBottom) - (extra - above),
    accent: { fontSize: fontSize * 1.14, letterSpacing: -0.035 * fontSize * 1.14 },
  };
}

/** Cuts a title around its accent words; null when they do not stand in it. */
export function splitAccent(text: string, accent?: string | null) {
  const at = accent ? text.indexOf(accent) : -1;
  return accent && at >= 0 ? [text.slice(0, at), accent, text.slice(at + accent.length)] : null;
}

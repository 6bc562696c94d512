const GROUPED = /^-?[1-9]\d{0,2}(,\d{2})*(,\d{3})+(\.\d*)?$/;

/** Commas that group digits go ("70,000", "1,20,000"); any other one is a decimal point ("12,5"). */
export function typedNumber(typed: string): number | '' {
  const text = typed.trim();
  const plain = GROUPED.test(text) ? text.replaceAll(',', '') : text.replace(',', '.');
  return /^-?(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : '';
}

export interface LeadIn {
  label: string;
  extra: string | null;
  rest: string;
}

const FORM = /^([A-Z][A-Z '’&]{2,38}[A-Z])\s+[—–-]\s+([\s\S]+)$/;

/** Reads the capital label that a post opens with: "DAILY TIP — Drink water". */
export function leadInOf(text: string | null | undefined): LeadIn | null {
  const [, capitals, words] = FORM.exec(text?.trim() ?? '') ?? [];
  if (!capitals || !words) return null;
  const label = capitals.charAt(0) + capitals.slice(1).toLowerCase();
  const [, extra, rest] = /^([^:\n]{1,20}):\s+([\s\S]+)$/.exec(words) ?? [];
  return extra && rest ? { label, extra, rest } : { label, extra: null, rest: words };
}

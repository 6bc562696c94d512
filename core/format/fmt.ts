/** Fills "{0}", "{1}" … of a text; a value that is missing leaves nothing. */
export const fmt = (template: string, ...values: unknown[]) =>
  template.replace(/\{(\d+)\}/g, (_, at: string) => String(values[Number(at)] ?? ''));

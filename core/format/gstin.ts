const LAYOUT = /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[\dA-Z]$/;

/** A GST number as it is checked and sent. */
export const cleanGstin = (typed: string) => typed.trim().toUpperCase();

/** Only the layout: the last character is the server's to check. */
export const gstinLooksRight = (typed: string) => LAYOUT.test(cleanGstin(typed));

export const gstinStateCode = (typed: string) =>
  gstinLooksRight(typed) ? cleanGstin(typed).slice(0, 2) : null;

const lastDigits = (phone: string) => phone.replace(/\D/g, '').slice(-10);

/** People leave out the country, and browsers fill in spaces. */
export const isSamePhone = (one?: string | null, other?: string | null) =>
  !!one && !!other && lastDigits(one) === lastDigits(other);

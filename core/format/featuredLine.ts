interface Featured {
  subtitle: string | null;
  priceLabel: string | null;
}

/** The subtitle of a featured item often begins with its price already. */
export function featuredLine({ subtitle, priceLabel }: Featured) {
  if (priceLabel && subtitle?.startsWith(priceLabel)) return subtitle;
  return [priceLabel, subtitle].filter(Boolean).join(' · ');
}

const format = new Intl.NumberFormat('en-IN', {
  style: 'currency',
  currency: 'INR',
  trailingZeroDisplay: 'stripIfInteger',
});

/** "₹1,499", and paise only where there are some. */
export const inRupees = (paise: number) => format.format(paise / 100);

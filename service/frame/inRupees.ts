const inINR = { style: 'currency', currency: 'INR' } as const;
const exact = new Intl.NumberFormat('en-IN', inINR);
const whole = new Intl.NumberFormat('en-IN', { ...inINR, maximumFractionDigits: 0 });

/** "₹1,499", and paise only where there are some. */
export const inRupees = (paise: number) => (paise % 100 ? exact : whole).format(paise / 100);

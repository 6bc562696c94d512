import { grouped } from '@/strings/grouped';

/** An amount as people read it: ₹1,29,900, and paise only where there are some. */
export function rupees(paise: number) {
  const whole = Math.trunc(Math.abs(paise) / 100);
  const rest = Math.abs(paise) % 100;
  const sign = paise < 0 ? '−' : '';
  return `${sign}₹${grouped(whole)}${rest ? `.${String(rest).padStart(2, '0')}` : ''}`;
}

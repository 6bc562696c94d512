import { typedPaise } from '@/core/format/money';

export function looksLikeHttpsLink(text: string) {
  try {
    const { protocol, hostname } = new URL(text.trim());
    return protocol === 'https:' && hostname.includes('.');
  } catch {
    return false;
  }
}

export function withHttps(text: string) {
  const link = text.trim();
  return !link || /^[a-z][a-z\d+.-]*:\/\//i.test(link) ? link : `https://${link}`;
}

const digitsOf = (text: string) => text.replace(/[,\s₹]/g, '');

export function parseLevel(text: string) {
  const value = Number(digitsOf(text));
  return Number.isFinite(value) && value > 0 ? value : undefined;
}

export const parsePricePaise = (text: string) => typedPaise(text) ?? undefined;

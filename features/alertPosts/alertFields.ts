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

export const parsePricePaise = (text: string) => typedPaise(text) ?? undefined;

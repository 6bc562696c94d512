const address = (base: string, query: Record<string, string>) =>
  `${base}?${Object.entries(query)
    .map(([key, value]) => `${key}=${encodeURIComponent(value)}`)
    .join('&')}`;

const WHATSAPP = 'https://wa.me/';
const LINKEDIN = 'https://www.linkedin.com/sharing/share-offsite/';
const X = 'https://x.com/intent/post';

/** Opens WhatsApp or X with this text filled in. */
export const shareTextAppUrl = (app: string, text: string) =>
  address(app === 'whatsapp' ? WHATSAPP : X, { text });

interface Shared {
  message?: string;
  url?: string;
}

/** Opens an app with the message and its link filled in; null for apps that take neither. */
export function shareAppUrl(app: string, { message = '', url = '' }: Shared): string | null {
  switch (app) {
    case 'whatsapp':
      return address(WHATSAPP, { text: [message, url].filter(Boolean).join(' ') });
    case 'linkedin':
      return address(LINKEDIN, { url });
    case 'x':
      return address(X, { text: message, url });
    default:
      return null;
  }
}

import { Share } from 'react-native';

import { textWithLink } from './textWithLink';

export interface TextToShare {
  message: string;
  /** A link that goes with the message. */
  url?: string;
  title?: string;
}

/** Offers a text to other apps. Done when the person has chosen one, or turned away. */
export async function shareText({ message, url, title }: TextToShare) {
  // The phone hands over the message alone.
  await Share.share(
    { message: textWithLink(message, url), title },
    title ? { dialogTitle: title } : undefined,
  );
}

import { router } from 'expo-router';
import { Fragment, type ReactNode, use } from 'react';
import { StyleSheet } from 'react-native';

import { ownPageOf } from '@/auth/links/ownPageOf';
import { pageLink, webLink } from '@/device/links/openInBrowser';
import { HeldAsOne } from '@/kit/press/heldAsOne';
import { ScaledText } from '@/kit/text/ScaledText';
import { toHref } from '@/shell/toHref';

import { splitAddresses } from './postLink';

/** What a text draws, with its web addresses to press. */
export function withLinks(text: string, draw: (words: string) => ReactNode = (words) => words) {
  const parts = splitAddresses(text);
  if (parts.length === 1) return draw(text);
  return parts.map((part, at) =>
    at % 2 ? <TextLink key={at} url={part} /> : <Fragment key={at}>{draw(part)}</Fragment>,
  );
}

/** Our own pages open in the app: the phone's browser is not signed in. */
function TextLink({ url }: { url: string }) {
  const hold = use(HeldAsOne);
  const page = ownPageOf(url);
  const link = page ? pageLink(page, () => router.push(toHref(page))) : webLink(url);
  return (
    <ScaledText {...link} onLongPress={hold} style={styles.link}>
      {url}
    </ScaledText>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });

/*
 * Draws the common frame of the purchase pages: a top bar with a way back, an optional line of
 * purpose, the page's content and a bar for its buttons. The page keeps the purpose, the bar and
 * the children for itself and passes the other props on to the top bar. Without a purpose a 12
 * point space stands in, so the content does not touch the top.
 */
import { type Href, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';

import { PURCHASES_HREF } from './purchaseHrefs';

interface PurchasePageProps {
  title: string;
  subtitle?: string | null;
  purpose?: string;
  /** The page's main buttons. */
  bar?: ReactNode;
  /** Where the page leaves to when nothing lies behind it. */
  fallback?: Href;
  children?: ReactNode;
}

/**
 * A page that names no fallback leaves to PURCHASES_HREF; the credits page, for one, passes '/me'
 * instead.
 */
export function PurchaseTop({ title, subtitle, fallback = PURCHASES_HREF }: PurchasePageProps) {
  const router = useRouter();
  return (
    <SubTop
      title={title}
      subtitle={subtitle}
      line={false}
      maxWidth={ONE_COLUMN_MAX}
      onBack={() => goBack(router, fallback)}
    />
  );
}

export const PagePurpose = ({ text }: { text: string }) => (
  <Text variant="purpose" style={styles.purpose}>
    {text}
  </Text>
);

/** The frame of the pages about what I have bought. */
export const PurchasePage = ({ purpose, bar, children, ...top }: PurchasePageProps) => (
  <ActionScreen top={<PurchaseTop {...top} />} bar={bar}>
    {purpose ? <PagePurpose text={purpose} /> : <View style={styles.space} />}
    {children}
  </ActionScreen>
);

const styles = StyleSheet.create({
  space: { height: 12 },
  purpose: { marginTop: 10, marginBottom: 14 },
});

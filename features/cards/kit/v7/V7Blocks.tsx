/*
 * Puts a smaller set of props in front of the shared Hub parts, filling in defaults and renaming
 * props on the way. No block here keeps state. V7Label alone draws its own text, in the tint of
 * the chat around it.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';

import type { HubCardAction } from '../../frame/hubBody';
import { HubBar } from '../actions/HubBar';
import { HubFooter } from '../actions/HubFooter';
import { HubSteps } from '../actions/HubSteps';
import type { HubStepItem } from '../actions/stepsOf';
import { HubFacts } from '../text/HubFacts';
import { HubSection } from '../text/HubSection';

interface V7SectionProps {
  first?: boolean;
  gap?: number;
  children?: ReactNode;
}

/**
 * Asks for a rule unless it is marked first, so the caller has to mark the top section itself.
 */
export const V7Section = ({ first = false, gap, children }: V7SectionProps) => (
  <HubSection rule={!first} gap={gap}>
    {children}
  </HubSection>
);

export function V7Label({ text }: { text: string }) {
  const { tintInk } = useChatColours();
  return (
    <ScaledText numberOfLines={1} style={[styles.label, { color: tintInk }]}>
      {text.toUpperCase()}
    </ScaledText>
  );
}

interface V7FootProps {
  price?: string | null;
  priceSub?: string | null;
  /** Beside the price, or in its place. */
  meta?: string | null;
  left?: ReactNode;
  action?: HubCardAction | null;
  under?: ReactNode;
}

/**
 * An explicit priceSub or left wins over meta, which otherwise fills both places: with only meta
 * "3 left", note and left are both "3 left". As ?? is used, an empty string counts as given and
 * keeps meta out.
 */
export const V7Foot = ({ price, priceSub, meta, left, action, under }: V7FootProps) => (
  <>
    <HubFooter price={price} note={priceSub ?? meta} left={left ?? meta} action={action} />
    {under ? (
      <HubSection rule={false} gap={0} style={styles.under}>
        {under}
      </HubSection>
    ) : null}
  </>
);

export const V7Bar = ({ value, label }: { value: number; label: string }) => (
  <HubBar value={value} under={label} />
);

interface V7StepsProps {
  items: readonly HubStepItem[];
  current?: number | null;
  more?: string | null;
}

/**
 * Without a current step, -1 is passed, which is the index of no item. Step 0 stays 0, because ??
 * replaces only null and undefined.
 */
export const V7Steps = ({ items, current, more }: V7StepsProps) => (
  <HubSteps items={items} current={current ?? -1} more={more} />
);

export const V7Facts = HubFacts;

const styles = StyleSheet.create({
  label: { ...typeStyle('micro'), fontFamily: font.rn.bold, letterSpacing: 0.4 },
  under: { paddingTop: 0 },
});

import { type ReactNode, useMemo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BAR_SEED } from '@/kit/layout/headerShift';
import { PageGlow } from '@/kit/page/PageGlow';

import { GlowSlotContext, useGlowShift } from './glowSlot';

interface CanvasGlowProps {
  routeKey: string;
  routeName: string;
  headerShown?: boolean;
  children?: ReactNode;
}

/** A screen with the glow of its page, which begins below its header. */
export function CanvasGlow({ routeKey, routeName, headerShown = true, children }: CanvasGlowProps) {
  const { top } = useSafeAreaInsets();
  const seed = headerShown ? BAR_SEED + top : 0;
  const slot = useMemo(() => ({ routeKey, routeName, seed }), [routeKey, routeName, seed]);
  return (
    <GlowSlotContext value={slot}>
      <View style={{ flex: 1 }}>
        <PageGlow shift={useGlowShift(slot)} />
        {children}
      </View>
    </GlowSlotContext>
  );
}

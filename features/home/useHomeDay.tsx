import { useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useAfterPaintFrame } from '@/kit/useAfterPaintFrame';

import { DaySlot } from './DaySlot';

const loadDay = () => import('./day/homeDay');

/** The day's one line and its rows, each for its place on a home. Their code comes after the first paint. */
export function useHomeDay() {
  const day = useLoadedPart(useAfterPaintFrame(), loadDay);
  const rows = useRef<ViewInstance>(null);
  return {
    glance: <DaySlot>{day ? <day.DayGlance rows={rows} /> : null}</DaySlot>,
    rows: day ? (
      <View ref={rows} collapsable={false}>
        <day.DayRows />
      </View>
    ) : null,
  };
}

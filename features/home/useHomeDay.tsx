import { type RefObject, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, View, type ViewInstance } from 'react-native';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useLaunchOver } from '@/core/launch/useLaunchOver';
import { useAfterPaintFrame } from '@/kit/useAfterPaintFrame';

import { MemberGlance } from './day/MemberGlance';
import { DaySlot } from './DaySlot';

const loadDay = () => import('./day/homeDay');

/** Until the rows are there, a press on the day's line finds their place all the same. A creator's line comes with them. */
const ROWS_HEIGHT = 480;

/** What stands below the first screen waits until the launch is over, unless it can be seen already. */
function useIsLowerWanted(place: RefObject<ViewInstance | null>) {
  const painted = useAfterPaintFrame();
  const isOver = useLaunchOver();
  const { height } = useWindowDimensions();
  const [isInSight, setInSight] = useState(false);
  useEffect(() => {
    if (painted) place.current?.measureInWindow((_, top) => setInSight(top < height));
  }, [painted, place, height]);
  return isOver || isInSight;
}

/** The day's one line and its rows, each for its place on a home. */
export function useHomeDay() {
  const rows = useRef<ViewInstance>(null);
  const painted = useAfterPaintFrame();
  const isCreator = useMyCommunities().all.some(({ role }) => role === 'creator');
  const isLowerWanted = useIsLowerWanted(rows);
  const day = useLoadedPart(isCreator ? painted : isLowerWanted, loadDay);
  const creatorGlance = day ? <day.CreatorGlance rows={rows} /> : null;
  return {
    isLowerWanted,
    glance: <DaySlot>{isCreator ? creatorGlance : <MemberGlance rows={rows} />}</DaySlot>,
    rows: (
      <View ref={rows} collapsable={false} style={day || isCreator ? null : { minHeight: ROWS_HEIGHT }}>
        {day ? <day.DayRows /> : null}
      </View>
    ),
  };
}

/*
 * Draws a trip plan: its head, the route, a few facts and one button. The route comes from
 * routeStops, and the facts are made as text so that empty ones can be filtered out. The button
 * joins the trip when there is an address for it, and otherwise opens the plan.
 */
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';

import type { HubBodyProps } from '../../frame/hubBody';
import { HubTop } from '../../kit/text/HubTop';
import { V7Facts, V7Foot } from '../../kit/v7/V7Blocks';
import { Route } from './Route';
import { type PlanDay, routeStops } from './routeStops';

export interface ItineraryData {
  title: string;
  region?: string | null;
  days: readonly PlanDay[];
  budgetPaise?: number | null;
  bestSeason?: string | null;
  /**
   * When set, the button opens it in the browser and onOpen is not called. An empty string counts
   * as not set.
   */
  joinUrl?: string | null;
}

/** The plan of a trip, with its route drawn. */
export function Itinerary({ data, onOpen }: HubBodyProps<ItineraryData>) {
  const words = useStrings().offers.hubV7B;
  const { title, region, days, budgetPaise, bestSeason, joinUrl } = data;
  // One stop makes no route, so the drawing needs at least two.
  const stops = routeStops(data);
  // No days gives an empty text and not "0", so the row is dropped. A budget of 0 is a number and
  // is still shown.
  const facts = [
    { label: words.daysLabel, value: days.length ? String(days.length) : '' },
    { label: words.budget, value: typeof budgetPaise === 'number' ? rupees(budgetPaise) : '' },
    { label: words.bestTime, value: bestSeason ?? '' },
  ];
  return (
    <>
      <HubTop head={{ kicker: [words.itinerary, region], title }} />
      {stops.length > 1 ? <Route stops={stops} /> : null}
      <V7Facts rows={facts.filter(({ value }) => value)} />
      <V7Foot
        action={{
          icon: 'mappin',
          ...(joinUrl
            ? { title: words.joinTrip, onPress: () => void openInBrowser(joinUrl) }
            : { title: words.openPlan, onPress: onOpen }),
        }}
      />
    </>
  );
}

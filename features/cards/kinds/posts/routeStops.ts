export interface PlanDay {
  stops: readonly string[];
  title?: string | null;
}

const MOST = 5;

/** Where each day begins, each place once. A day without stops goes by its title. */
export function routeStops({ days }: { days: readonly PlanDay[] }) {
  const firsts = days.map(({ stops, title }) => (stops[0] ?? title ?? '').trim());
  return [...new Set(firsts.filter(Boolean))].slice(0, MOST);
}

/*
 * Draws the seats as a bar with text under it, or nothing without seats.
 */
import type { Seats } from '../../kit/actions/footData';
import { HubBar } from '../../kit/actions/HubBar';

export const SeatsBar = ({ seats }: { seats?: Seats | null }) =>
  seats ? <HubBar value={seats.value} under={seats.text} /> : null;

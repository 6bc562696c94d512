/*
 * Lists pictures of gallery sections with design pages and of the dialogs opened from them. The
 * dialog entries reuse a section's route and swap its waiting step for a press on a named button.
 */
import type { Page } from 'playwright-core';

import type { Pictures } from '../lib/picture';

const section = (name: string) => ({
  route: `/gallery?section=${name}`,
  // The first rupee sign to become visible counts as the sign that the section has drawn, with up
  // to 90 seconds for it.
  act: (page: Page) => page.getByText('₹').first().waitFor({ timeout: 90_000 }),
});
const trips = section('TripDesigns');
const seller = section('SellerDesigns');

/**
 * Spread after a section, this replaces the wait for the rupee sign; click itself waits for the
 * button.
 */
const presses = (name: string) => (page: Page) => page.getByRole('button', { name, exact: true }).click();

export const pictures: Pictures = {
  'design pages, trips': trips,
  'design pages, bookings': section('BookingDesigns'),
  'design pages, seller': seller,
  'design pages, notifications': { route: '/gallery?section=NotificationDesigns' },
  'design dialogs, cancel a seat': { ...trips, act: presses('Cancel a seat') },
  'design dialogs, calendar': { ...trips, act: presses('Choose a calendar') },
  'design dialogs, delete a product': { ...seller, act: presses('Delete a product') },
  'design dialogs, verify': { ...seller, act: presses('Ask to verify') },
};

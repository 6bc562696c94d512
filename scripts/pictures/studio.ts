/*
 * Pictures the creator's studio, its gallery sections and the tools it shows beside other pages.
 * Most entries are plain routes; searching for a tool and opening the menu from the rail need
 * steps on the page, and those wait for the result to appear.
 */
import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

const riverside = `/community/${demoId('community riverside')}`;

const typing = (query: string): Picture => ({
  route: '/studio',
  as: 'creator',
  // Whatever the query, it waits for a button that begins with Shop in either language, so a query
  // that does not lead there times out.
  act: async (page) => {
    await page.getByPlaceholder(/Find a tool|टूल खोजें/).fill(query);
    await page.getByRole('button', { name: /^(Shop|दुकान)/ }).waitFor();
  },
});

export const pictures: Pictures = {
  'studio, its designs': { route: '/gallery?section=StudioDesigns', as: 'creator' },
  'studio, its pieces': { route: '/gallery?section=Studio', as: 'creator' },
  'studio, whole': { route: '/studio?group=settings&at=1', as: 'creator' },
  'studio, its top': { route: '/studio', as: 'creator' },
  'studio, a tool found in Hindi': typing('रिफंड'),
  'studio, first steps': { route: `${riverside}/getting-started`, as: 'creator' },
  'studio, insights pieces': { route: '/gallery?section=Insights', as: 'creator' },
  'studio of a content manager': { route: '/studio', as: 'manager' },
  'studio, tools beside a page': { route: `${riverside}/market/manage`, as: 'creator' },
  'studio, tools beside the calls': { route: `${riverside}/events/manage/bookings`, as: 'creator' },
  'studio, menu from the rail': {
    route: '/feed',
    as: 'creator',
    act: async (page) => {
      // Below 840 pixels the feed is left as it loaded; at 839 nothing is pressed, at 840 the tab
      // is. The `!` relies on the page having a fixed viewport.
      if (page.viewportSize()!.width < 840) return;
      await page.getByRole('tab', { name: /^(Manage|मैनेज)/ }).click();
      await page.getByRole('button', { name: /^(Courses|कोर्स)/ }).waitFor();
    },
  },
};

/*
 * Shows the account menu as one scrolling page: the public links first, then a card of rows for
 * each entry in `groups`. `active` goes to every card, so the row with that key is marked wherever
 * it sits; 'profile' is turned into 'edit-profile' for the links, whose row has that key.
 */
import { ScrollView } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import type { IconName } from '@/kit/icons/glyphNames';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { pageX } from '@/kit/theme/sizes';

import { toHref } from '../../../toHref';
import { MenuRows } from './MenuRows';
import { PublicLinks } from './PublicLinks';

/** What the person has, how the app behaves, and where to turn. */
const groups = [
  { purchases: ['bag', '/purchases'], saved: ['bookmark', '/saved'], credits: ['wallet', '/credits'] },
  {
    notifications: ['bell', '/notification-preferences'],
    privacy: ['lock', '/privacy'],
    language: ['globe', '/language'],
    devices: ['smartphone', '/devices'],
  },
  { help: ['help-circle', '/help'], delete: ['trash', '/delete-account'] },
] as const satisfies readonly Record<string, readonly [IconName, string]>[];

/** The account menu; `active` names the row whose page is open. */
export function ProfileMenu({ active }: { active?: string | null }) {
  const titles: Record<string, string> = useStrings().linkPage.rowTitles;
  const bottom = useSafeBottom();
  return (
    <ScrollView contentContainerStyle={{ padding: pageX, paddingBottom: bottom + 24, gap: 20 }}>
      <PublicLinks active={active === 'profile' ? 'edit-profile' : active} />
      {groups.map((group) => {
        // Rows keep the order in which the keys are written above. The entry help: ['help-circle',
        // '/help'] becomes a row that leads to '/(app)/help'. No sub is set, so MenuRows looks up
        // the usual line by key.
        const rows = Object.entries(group).map(([key, [icon, path]]) => ({
          key,
          icon,
          title: titles[key] ?? '',
          href: toHref(`/(app)${path}`),
        }));
        return <MenuRows key={rows[0]?.key} rows={rows} active={active} />;
      })}
    </ScrollView>
  );
}

import { useQuery } from '@tanstack/react-query';

import { quickKind } from '@/auth/deviceKey/quickSignIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { creditsQuery, ticketsQuery } from '@/core/queries/me';
import { type MenuRow, MenuRows } from '@/shell/menu/MenuRows';
import { toHref } from '@/shell/toHref';

const SETTLED: readonly string[] = ['resolved', 'closed'];

/** What the person has bought, ways into communities, and how the person signs in. */
export function AccountRows() {
  const { quickSignIn, shell } = useStrings();
  const { me, settings, tabPages } = shell;
  const { all, query } = useMyCommunities();
  const balance = useQuery(creditsQuery()).data?.balance;
  const asked = useQuery(ticketsQuery()).data?.filter(({ status }) => !SETTLED.includes(status)).length;
  const runsNone = query.isSuccess && !all.some(({ role }) => role === 'creator');
  const rows: (MenuRow | false)[] = [
    {
      key: 'purchases',
      icon: 'shopping-bag',
      title: me.purchasesAndPlans,
      sub: me.purchasesAndPlansMeta,
      href: toHref('/(app)/purchases'),
    },
    {
      key: 'credits',
      icon: 'credit-card',
      title: me.credits,
      value: balance?.toLocaleString('en-IN'),
      href: toHref('/(app)/credits'),
    },
    {
      key: 'join',
      icon: 'link',
      title: tabPages.joinTitle,
      sub: tabPages.joinMeta,
      href: toHref('/(app)/paste-link'),
    },
    runsNone && {
      key: 'start',
      icon: 'plus',
      title: me.startTitle,
      sub: me.startMeta,
      href: toHref('/(app)/create-community'),
    },
    {
      key: 'quick-sign-in',
      icon: 'lock',
      title: quickSignIn.title(quickSignIn.word[quickKind()]),
      sub: quickSignIn.offHint,
      href: toHref('/(app)/privacy/quick-sign-in'),
    },
    {
      key: 'help',
      icon: 'help-circle',
      title: settings.meHelp,
      sub: asked ? settings.helpMetaOpen(asked) : settings.meHelpMeta,
      href: toHref('/(app)/help'),
    },
  ];
  return <MenuRows rows={rows.filter((row) => row !== false)} />;
}

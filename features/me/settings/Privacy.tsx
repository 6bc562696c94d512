import { useEffect } from 'react';

import { quickKind } from '@/auth/deviceKey/quickSignIn';
import { useQuickSignIn } from '@/auth/deviceKey/useQuickSignIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { useAuth } from '@/core/session/useAuth';
import { useLock } from '@/core/session/useLock';
import { ConsentRows } from '@/features/batches/ConsentRows';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { logoOf } from '@/shell/communities/communityLook';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { phoneMiddleHidden } from './phoneMasks';
import { RowIcon } from './SettingsColumn';

/** Who sees what of a person, and how they sign in. */
export function Privacy() {
  useAccountTheme();
  const router = useWarmRouter();
  const { blocks, linkPage, me, quickSignIn, shell, signIn } = useStrings();
  const { settings } = me;
  const account = useAuth((auth) => auth.session?.account);
  const phone = account?.phone;
  const { card, load } = useQuickSignIn();
  useEffect(() => void load(), [load]);
  const armed = useLock((lock) => lock.armed);
  const communities = useMyCommunities().all;
  const open = (path: string) => () => router.push(toHref(`/(app)/${path}`));
  return (
    <SubPage title={settings.rows.privacy} purpose={linkPage.rowSubs.privacy} fallback="/(app)/(tabs)/me">
      <Card kind="list">
        <Row
          leading={<RowIcon icon="phone" tone="green" />}
          title={settings.phone}
          meta={phone ? dotted(phoneMiddleHidden(phone), shell.me.numberPrivate) : settings.noPhone}
          wrap
          chevron
          onPress={open(phone ? 'change-phone' : 'add-phone')}
        />
        <Row
          leading={<RowIcon icon="shield" tone="green" />}
          title={signIn.password}
          chevron
          onPress={open('set-password?next=/privacy')}
        />
        <Row
          leading={<RowIcon icon="finger" tone="green" />}
          title={quickSignIn.title(quickSignIn.word[quickKind()])}
          meta={card && card.accountId === account?.id ? quickSignIn.on : quickSignIn.offHint}
          wrap
          chevron
          onPress={open('privacy/quick-sign-in')}
        />
        <Row
          leading={<RowIcon icon="lock" tone="green" />}
          title={settings.rows.lock}
          meta={armed ? settings.on : settings.off}
          chevron
          onPress={open('app-lock')}
        />
        <Row
          leading={<RowIcon icon="file" tone="blue" />}
          title={settings.myData}
          meta={settings.myDataMeta}
          chevron
          onPress={open('my-data')}
        />
      </Card>
      {communities.length > 0 ? (
        <>
          <SectionLabel text={blocks.title} />
          <Card kind="list">
            {communities.map((community) => (
              <Row
                key={community.id}
                leading={<Logo uri={logoOf(community)} name={community.name} of={community} size={40} />}
                title={community.name}
                chevron
                onPress={open(`community/${community.id}/blocks`)}
              />
            ))}
          </Card>
        </>
      ) : null}
      <ConsentRows />
    </SubPage>
  );
}

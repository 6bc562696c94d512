import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { publicCommunityQuery } from '@/auth/community/publicCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { ConsentRows } from '@/features/batches/ConsentRows';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Logo } from '@/kit/marks/Logo';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { toHref } from '@/shell/toHref';
import { usePaneBack } from '@/shell/usePaneBack';

/** Tells somebody that a community has shut them out. It stands without the community's record, too. */
export function BannedPage({ handle }: { handle: string }) {
  const router = useRouter();
  const words = useStrings().communityAbout.banned;
  const onBack = usePaneBack();
  const page = useQuery(publicCommunityQuery(handle)).data;
  useCommunityTheme(page);
  const logo = page && <Logo name={page.name} uri={publicAssetUrl(page.avatarKey)} of={page} size={34} />;
  const go = (path: string) => () => router.push(toHref(path));
  return (
    <InCommunityColour theme={page?.theme}>
      <Screen bar={<SubTop title={page?.name ?? words.bar} leading={logo} onBack={onBack} />}>
        <Stack style={styles.page}>
          <EmptyState
            kitIcon="lock"
            tone="danger"
            title={page ? words.from(page.name) : words.fromHere}
            body={words.body}
            action={words.discover}
            onAction={go('/discover')}
          />
          {page ? (
            <Card kind="list">
              <Row
                wrap
                chevron
                leading={<KitTile icon="shield" tone="gold" />}
                title={words.why}
                meta={words.whyMeta}
                onPress={go(`/community/${page.id}/moderation`)}
              />
            </Card>
          ) : null}
          <SectionLabel text={words.stays} />
          <Card kind="list">
            <Row
              wrap
              leading={<KitTile icon="user" tone="blue" />}
              title={words.account}
              meta={words.accountMeta}
            />
            <Row
              wrap
              chevron
              leading={<KitTile icon="receipt" tone="green" />}
              title={words.purchases}
              meta={words.purchasesMeta}
              onPress={go('/purchases')}
            />
          </Card>
        </Stack>
        {page ? <ConsentRows communityId={page.id} /> : null}
      </Screen>
    </InCommunityColour>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 16 } });

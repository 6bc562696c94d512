/*
 * Puts the Me tab together: the top with its scan button, the creator's or the member's part, and
 * the settings. The shell role picks the part and the window picks the layout, with one settings
 * card below in a narrow window and a settings column beside it in a wide one. The parts read
 * their own data through the shared query client, so a refresh here reaches them without props.
 * Only the creator's part gets a callback, which shows a toast after copying.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useTabRead } from '@/core/api/useScreenRead';
import { lazyPart } from '@/core/boot/lazyPart';
import { useMyCommunities, useShellRole } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { creditsQuery, profileQuery } from '@/core/queries/me';
import { myCommunitiesQuery } from '@/core/queries/myCommunities';
import { ordersCountQuery } from '@/core/queries/orders';
import { savesKey } from '@/core/queries/saves';
import { TopButton } from '@/kit/buttons/TopButton';
import { showToast } from '@/kit/dialogs/showToast';
import { useWideShell } from '@/kit/layout/windowKind';
import { TabTop } from '@/kit/top/TabTop';
import { useShellHue } from '@/shell/communities/shellHue';
import { TabScroll } from '@/shell/tabPage/TabScroll';

import { CreatorMe } from './CreatorMe';
import { MemberMe } from './MemberMe';

// Both lie below the first screenful, or beside it.
const SettingsHelpCard = lazyPart(
  async () => (await import('../settings/SettingsHelpCard')).SettingsHelpCard,
);
/**
 * The loader resolves to the component itself, which is why the named export is picked after the
 * import.
 */
const SettingsColumn = lazyPart(async () => (await import('../settings/SettingsColumn')).SettingsColumn);

/**
 * The widest the page gets with two columns: less the gap of 24, each half has at most (1040 - 24)
 * / 2 = 508.
 */
const WITH_SETTINGS = 1040;

/**
 * The four reads are matched by their exact keys, the saves by the beginning of theirs, so every
 * query under savesKey goes stale. Nothing is awaited: the returned function ends at once.
 */
function useRefresh() {
  const client = useQueryClient();
  const queries = [profileQuery(), creditsQuery(), ordersCountQuery(), myCommunitiesQuery()];
  return () => {
    for (const { queryKey } of queries) void client.refetchQueries({ queryKey, exact: true });
    void client.invalidateQueries({ queryKey: savesKey });
  };
}

/** The person's own place: who they are, what is theirs, and how the app behaves. */
export function MeScreenBody() {
  useTabRead('me');
  const router = useRouter();
  const { communityLines, shell } = useStrings();
  const isCreator = useShellRole() === 'creator';
  const own = useMyCommunities().all.filter(({ role }) => role === 'creator');
  const isWide = useWideShell();
  // A hue is taken from a community only when exactly one is run; with none, or with two, there is
  // no single theme to follow.
  useShellHue(own.length === 1 ? (own[0]?.theme ?? null) : null);
  // `share` arrives with the call, so the toast's button shares the very address that was copied.
  const onCopied = (share: () => void) =>
    showToast(communityLines.rest.linkCopied, {
      icon: 'link',
      action: { label: communityLines.rest.share, run: share },
    });
  // useRefresh is a hook in the middle of the JSX and must stay outside any condition. In a narrow
  // window the spread of `false` adds no maxWidth at all.
  return (
    <TabScroll onRefresh={useRefresh()} {...(isWide && { maxWidth: WITH_SETTINGS })}>
      <TabTop
        title={shell.tabs.me}
        right={
          <TopButton
            kitIcon="qr"
            label={shell.me.signInOther}
            onPress={() => router.push('/(app)/qr-login/scan')}
          />
        }
      />
      <View style={[styles.body, isWide && styles.beside]}>
        <View style={[styles.column, isWide && styles.shares]}>
          {isCreator ? <CreatorMe onCopied={onCopied} /> : <MemberMe />}
          {isWide ? null : <SettingsHelpCard />}
        </View>
        {isWide ? (
          <View style={styles.shares}>
            <SettingsColumn />
          </View>
        ) : null}
      </View>
    </TabScroll>
  );
}

export const MeScreen = () => <MeScreenBody />;

const styles = StyleSheet.create({
  body: { marginTop: 6 },
  beside: { flexDirection: 'row', alignItems: 'flex-start', gap: 24 },
  column: { gap: 14 },
  shares: { flex: 1, minWidth: 0 },
});

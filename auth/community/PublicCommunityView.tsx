/*
 * Shows a community to people outside it, from the first load to the tap that joins or opens it.
 * The address is read as a community first; if that turns out to be gone, the same handle is tried
 * as a creator, and only then is the link called gone. Once the page is there, cover, head and
 * sections draw it, and one main button depends on the person's membership. A wish to join that
 * was kept in useStartIntent before this screen opened is carried out once, when that button first
 * mounts.
 */
import { useQuery } from '@tanstack/react-query';
import { Redirect, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PublicCommunityPage } from '@/contract/join';
import { useStrings } from '@/core/locale/useStrings';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Button } from '@/kit/buttons/Button';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { EmptyPair } from '@/shell/EmptyPair';
import { goBack } from '@/shell/goBack';
import { goToTab } from '@/shell/goToTab';
import { SubPage } from '@/shell/SubPage';

import { useStartIntent } from '../landing/useStartIntent';
import { isGoneLink } from '../links/isGoneLink';
import { CommunityCover } from './CommunityCover';
import { CommunityHead } from './CommunityHead';
import { CommunitySections } from './CommunitySections';
import { PublicCommunitySkeleton } from './PublicCommunitySkeleton';
import { publicCommunityQuery, publicCreatorQuery } from './publicCommunity';
import { useGoIn, useJoinFromPage } from './useJoinFromPage';
import { useOwnProfile } from './useOwnProfile';

interface PublicCommunityViewProps {
  /** A handle, or a community's id. */
  handle: string;
  /** What the person came for. */
  eventId?: string | null;
  /** The invite code of whoever shared what led here: they bring those who join. */
  refCode?: string;
  /** Drawn within another screen, which stays after joining. */
  inPlace?: boolean;
}

/** A community as people see it who are not in it. */
export function PublicCommunityView(props: PublicCommunityViewProps) {
  // An event that was not given becomes null, which is what the sections compare against.
  const { handle, eventId = null, refCode, inPlace = false } = props;
  const router = useRouter();
  const read = useQuery(publicCommunityQuery(handle));
  const page = read.data;
  // Stands above the early return because hooks must run in the same order on each render; until
  // the page loads it gets undefined.
  useCommunityTheme(page);
  // Drawn within another screen there is no way back of its own, and without a handler the cover
  // leaves out its whole bar.
  const back = inPlace ? undefined : () => goBack(router);
  // Only a failure with no page at all ends here. If a later refetch fails, the page already read
  // stays on screen.
  if (!page && read.isError)
    return isGoneLink(read.error) ? (
      <PersonInstead handle={handle} />
    ) : (
      <NotShown handle={handle} onRetry={() => void read.refetch()} />
    );
  // A banned person gets no button at all; the note in CommunityHead tells them why.
  const isBanned = page?.membership?.status === 'banned';
  return (
    <ActionScreen
      padded={false}
      bar={
        page && !isBanned ? <MainAction page={page} {...{ handle, eventId, refCode, inPlace }} /> : undefined
      }
    >
      <CommunityCover page={page} onBack={back} />
      <View style={styles.body}>
        {page ? (
          <>
            <CommunityHead page={page} />
            <CommunitySections page={page} eventId={eventId} refCode={refCode} />
          </>
        ) : (
          <PublicCommunitySkeleton />
        )}
      </View>
    </ActionScreen>
  );
}

/**
 * The handle is the one this screen was opened with, which may be an id, and not necessarily
 * page.handle.
 */
interface MainActionProps {
  page: PublicCommunityPage;
  handle: string;
  eventId: string | null;
  refCode?: string;
  inPlace: boolean;
}

function MainAction({ page, ...opening }: MainActionProps) {
  const { discover, redirectNL } = useStrings();
  const { runs } = useOwnProfile();
  const goIn = useGoIn(opening);
  const join = useJoinFromPage(page, opening);
  const status = page.membership?.status;
  // Muted members are still in, and so is whoever runs the community, even with no membership on
  // the page. All of them get the button that opens it.
  const isIn = status === 'active' || status === 'muted' || runs(page.id);
  // The reason that keeps a pending person from asking again; false for everyone else.
  const whyNot = status === 'pending' && discover.pending;
  // The wish counts only if it names the very handle this screen was opened with; null, meaning no
  // wish, never matches. It is cleared before anything else happens, so that mounting again cannot
  // join a second time. Someone already in is taken inside, and someone pending is left as they
  // are.
  const joinAsWished = useEffectEvent(() => {
    const { joins, setJoins } = useStartIntent.getState();
    if (joins !== opening.handle) return;
    setJoins(null);
    if (isIn) goIn(page.id);
    else if (!whyNot) join.mutate(page.id);
  });
  // Runs once per mount. That is early enough, because this component is drawn only after the page
  // has loaded, so the membership is already known.
  useEffect(() => joinAsWished(), []);
  if (isIn) return <Button title={discover.open} onPress={() => goIn(page.id)} />;
  return (
    <Button
      title={status === 'pending' ? redirectNL.asked : discover.join}
      loading={join.isPending}
      whyNot={whyNot}
      onPress={() => join.mutate(page.id)}
    />
  );
}

/** People and communities share one space of addresses: what is no community's may be a creator's. */
function PersonInstead({ handle }: { handle: string }) {
  // Reached only after the community query said that the address is gone.
  const person = useQuery(publicCreatorQuery(handle));
  // Data is checked first, so a creator who is already cached leads on at once, with no skeleton
  // in between.
  if (person.data) return <Redirect href={`/(app)/discover/creator/${handle}`} />;
  if (person.isPending) return <PublicCommunitySkeleton />;
  // Gone here as well means that nobody has this address. Any other error, such as a lost
  // connection, proves nothing, so a retry is offered instead.
  const mayBeThere = !isGoneLink(person.error);
  return <NotShown isGone={!mayBeThere} handle={handle} onRetry={() => void person.refetch()} />;
}

/**
 * The gone form offers only the way home, since trying again would not help; the other adds a
 * retry.
 */
function NotShown({
  isGone = false,
  handle,
  onRetry,
}: {
  isGone?: boolean;
  handle: string;
  onRetry: () => void;
}) {
  const { common, discover, offline, shareItem } = useStrings();
  const goHome = () => goToTab('/(app)/(tabs)');
  return (
    <SubPage title={shareItem.linkTitle} subtitle={/^[\w.]{3,30}$/.test(handle) ? `@${handle}` : undefined}>
      {isGone ? (
        <EmptyPair
          title={discover.goneTitle}
          body={discover.goneBody}
          first={shareItem.home}
          onFirst={goHome}
        />
      ) : (
        <EmptyPair
          kitIcon="info"
          title={offline.couldntLoad}
          body={offline.couldntLoadBody}
          first={common.retry}
          onFirst={onRetry}
          second={shareItem.home}
          onSecond={goHome}
        />
      )}
    </SubPage>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: 16, gap: 16 } });

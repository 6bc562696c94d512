/*
 * Shows the apps of a community, the data shared about buyers, and how plans are mapped. Three
 * queries are polled together and turned into rows, which one function draws for both lists. The
 * rows share one set of mutations, while the courier's sign-in sheet belongs to the page and opens
 * when a row asks for it.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { buyerDataSharesQuery, connectedAppsQuery } from '@/core/queries/administration';
import { shiprocketQuery } from '@/core/queries/shiprocket';
import { useScreenPoll } from '@/core/realtime/polling';
import { ManagePage } from '@/features/studio/ManagePage';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';

import { ConnectionRow, GreyMark } from './ConnectionRow';
import { appRows, type IntegrationRow, shareRows } from './integrationRows';
import { PlanMappingBody } from './PlanMapping';
import { ShiprocketSheet } from './ShiprocketSheet';
import { useConnections } from './useConnections';

/** Apps that a community works with, and what they may know. */
export function Integrations({ communityId }: { communityId: string }) {
  // The queries live in the inner component, so the page keeps its title while the list is loading
  // or has failed.
  const words = useStrings().integrations;
  return (
    <ManagePage title={words.title} communityId={communityId}>
      <Connections communityId={communityId} />
    </ManagePage>
  );
}

const POLL_MS = 30_000;

function Connections({ communityId }: { communityId: string }) {
  const router = useRouter();
  const words = useStrings().integrations;
  // A colleague may connect an app, and an app may sign out by itself.
  const refetchInterval = useScreenPoll(POLL_MS);
  // Only this query holds the page back, as the apps are its main list.
  const query = useQuery({ ...connectedAppsQuery(communityId), refetchInterval });
  // Until the shares have loaded they count as none, so the buyers' section is absent at first and
  // appears later.
  const shares = useQuery({ ...buyerDataSharesQuery(communityId), refetchInterval }).data ?? [];
  // Stays undefined until loaded, which the courier's row takes as "not ready to sign in".
  const courier = useQuery({ ...shiprocketQuery(communityId), refetchInterval }).data;
  // Called once here and not in each row, so that the rows see the same pending state.
  const acts = useConnections(communityId);
  // The sheet is mounted only while this is true, so each opening starts with fresh local state.
  const [signingIn, setSigningIn] = useState(false);
  // Has to come after all the hooks above, since React needs the same hooks in each render.
  if (!query.data) return <ListState query={query} />;
  const apps = query.data;
  const draw = (row: IntegrationRow) => (
    <ConnectionRow key={row.key} {...{ row, apps, courier, acts }} onCourier={() => setSigningIn(true)} />
  );
  // The shares are used twice: `appRows` takes them into account for the first list, and these
  // rows form the second. With no rows, its heading is left out too.
  const shared = shareRows(shares);
  return (
    <Stack>
      <Card kind="list" divided>
        {appRows(apps, shares, words).map(draw)}
      </Card>
      {shared.length ? <SectionLabel text={words.buyers} /> : null}
      {shared.length ? (
        <Card kind="list" divided>
          {shared.map(draw)}
        </Card>
      ) : null}
      <SectionLabel text={words.plans} />
      <Card kind="list">
        <Row
          chevron
          wrap
          leading={<GreyMark icon="users" />}
          title={words.synced}
          meta={words.syncedLine}
          onPress={() => router.push(toHref(`/(app)/community/${communityId}/integrations/members`))}
        />
      </Card>
      <PlanMappingBody communityId={communityId} />
      {signingIn ? <ShiprocketSheet communityId={communityId} onClose={() => setSigningIn(false)} /> : null}
    </Stack>
  );
}

/*
 * Lists the person's communities with a switch for whether alerts wait at night. The rows come in
 * two kinds with different owners of the data: a community the person runs reads and saves its own
 * hours through its own query and mutation, while the others are entries in the person's hours,
 * changed through onChange. An exception is stored, not a permission: a community in off rings,
 * one that is absent waits.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';

import type { QuietHours } from '@/contract/signIn';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useSaveCommunity } from '@/core/communities/useSaveCommunity';
import { inIndia } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuietHoursQuery } from '@/core/queries/quietHours';
import { Card } from '@/kit/cards/Card';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { Logo } from '@/kit/marks/Logo';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { logoOf } from '@/shell/communities/communityLook';

import { MY_QUIET_KEY } from './quietReads';
import { firstHours, heldIn } from './quietRules';
import { shortClock } from './shortClock';

interface CommunityRowProps {
  community: MyCommunity;
  meta?: string;
  /**
   * True means that alerts wait, so a switch that is on stands for silence.
   */
  held: boolean;
  disabled?: boolean;
  onToggle: (held: boolean) => void;
}

const CommunityRow = ({ community, meta, held, disabled, onToggle }: CommunityRowProps) => (
  <Row
    wrap
    leading={<Logo uri={logoOf(community)} name={community.name} of={community} size={40} />}
    title={community.name}
    meta={meta}
    right={
      <Toggle value={held} disabled={disabled} onValueChange={onToggle} accessibilityLabel={community.name} />
    }
  />
);

/** A community that I run has hours of its own, for all its members: they are switched on as the page shows mine. */
function OwnCommunity({ community, hours }: { community: MyCommunity; hours: QuietHours }) {
  const { common, quietHours: words, settings } = useStrings();
  const query = useQuery(communityQuietHoursQuery(community));
  const save = useSaveCommunity(community.id);
  const own = query.data;
  // Undefined means not known yet and null means switched off, so the two must not be merged. The
  // error takes the row's place just while there is nothing to show; a later failed read keeps the
  // hours already loaded.
  if (own === undefined && query.error)
    return <ReadFailed error={query.error} onRetry={query.refetch} bare tight />;
  // Both undefined and null pass straight through, and the row below then tells "off" from "not
  // known yet".
  const ownHours = own && inIndia(words.window(shortClock(own.start), shortClock(own.end)), { common });
  return (
    <CommunityRow
      community={community}
      meta={ownHours ? words.forAll(ownHours) : own === null ? settings.quietOff : ' '}
      held={Boolean(own)}
      disabled={own === undefined || save.isPending}
      onToggle={(held) =>
        save.mutate(
          { quietHours: held ? { start: hours.start, end: hours.end, tz: hours.tz } : null },
          { onError: (error) => showToast(error, { tone: 'failed' }) },
        )
      }
    />
  );
}

interface QuietCommunitiesProps {
  /**
   * Null when the person has no quiet hours switched on.
   */
  quiet: QuietHours | null;
  /** What a new window begins with: the times on the page, or those that were switched off there. */
  hours: QuietHours;
  onChange: (quiet: QuietHours) => void;
}

/** Where alerts wait at night: a community that I run keeps its own hours, the others keep mine. */
export function QuietCommunities({ quiet, hours, onChange }: QuietCommunitiesProps) {
  const { quietHours: words } = useStrings();
  const client = useQueryClient();
  const { all } = useMyCommunities();
  if (all.length === 0) return null;
  const own = all.filter(({ role }) => role === 'creator');
  const others = all.filter(({ role }) => role !== 'creator');
  const change = (communityId: string, held: boolean) => {
    // Read from the cache at the moment of the press, since quiet is only as fresh as the last
    // render. With no hours yet, the other communities all start in off and heldIn then takes out
    // the one pressed: of a, b and c, pressing a leaves b and c ringing.
    const now =
      client.getQueryData(MY_QUIET_KEY) ??
      firstHours(
        hours,
        others.map(({ id }) => id),
      );
    onChange(heldIn(now, communityId, held));
  };
  return (
    <>
      <SectionLabel text={words.communities} />
      <Card kind="list" divided>
        {own.map((community) => (
          <OwnCommunity key={community.id} community={community} hours={hours} />
        ))}
        {others.map((community) => {
          // Both parts are needed: without hours every community here rings, whatever its switch
          // last said.
          const held = quiet !== null && !quiet.off.includes(community.id);
          return (
            <CommunityRow
              key={community.id}
              community={community}
              meta={held ? words.held : words.rings}
              held={held}
              onToggle={(next) => change(community.id, next)}
            />
          );
        })}
      </Card>
    </>
  );
}

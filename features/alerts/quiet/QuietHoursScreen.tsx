import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import type { QuietHours } from '@/contract/signIn';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { DEFAULT_QUIET, putMyQuietHours } from '@/core/queries/quietHours';
import { Card } from '@/kit/cards/Card';
import { Button } from '@/kit/buttons/Button';
import { Toggle } from '@/kit/choices/Toggle';
import { pickMoment } from '@/kit/dates/pickMoment';
import { showToast } from '@/kit/dialogs/showToast';
import { Logo } from '@/kit/marks/Logo';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { logoOf } from '@/shell/communities/communityLook';

import { myQuietKey, useMyQuietHours } from './quietReads';
import { heldIn } from './quietRules';
import { shortClock } from './shortClock';
import { useBackTo } from './useBackTo';

/** Shows each change at once and sends one after the other: only the newest answer enters. */
function useSetQuiet() {
  const client = useQueryClient();
  const last = useRef<Promise<unknown>>(Promise.resolve());
  const newest = useRef(0);
  return (change: (now: QuietHours | null) => QuietHours | null) => {
    const next = change(client.getQueryData(myQuietKey) ?? null);
    newest.current += 1;
    const turn = newest.current;
    void client.cancelQueries({ queryKey: myQuietKey });
    client.setQueryData(myQuietKey, next);
    last.current = last.current.then(async () => {
      if (turn !== newest.current) return;
      try {
        const saved = await putMyQuietHours(next);
        if (turn === newest.current) client.setQueryData(myQuietKey, saved);
      } catch (error) {
        if (turn !== newest.current) return;
        void client.invalidateQueries({ queryKey: myQuietKey });
        showToast(error as Error, { tone: 'failed' });
      }
    });
  };
}

/** The hours at night in which alerts wait, and the communities that may ring all the same. */
export function QuietHoursScreen() {
  useAccountTheme();
  const { quietHours: words } = useStrings();
  const back = useBackTo('/notification-preferences');
  const query = useMyQuietHours();
  const set = useSetQuiet();
  const communities = useMyCommunities().all;
  const quiet = query.data;
  const { start, end } = quiet ?? DEFAULT_QUIET;
  const pick = async (side: 'start' | 'end') => {
    const time = await pickMoment(side === 'start' ? start : end, 'time');
    if (time) set((now) => ({ ...(now ?? DEFAULT_QUIET), [side]: time }));
  };
  const time = (side: 'start' | 'end', label: string, value: string) => (
    <Row
      title={label}
      meta={shortClock(value)}
      right={<Button variant="mini" on="card" title={words.change} onPress={() => void pick(side)} />}
    />
  );
  return (
    <Screen bar={<SubTop title={words.title} subtitle={words.subtitle} onBack={back} />}>
      <PurposeLine text={words.purpose} />
      {quiet === undefined ? (
        <ListState query={query} skeleton={<SkeletonList variant="row" count={4} />} empty={null} />
      ) : (
        <Stack>
          <Card kind="list" divided>
            <Row
              title={words.title}
              meta={quiet ? words.window(shortClock(start), shortClock(end)) : words.off}
              right={
                <Toggle
                  value={quiet !== null}
                  onValueChange={(on) => set(() => (on ? DEFAULT_QUIET : null))}
                  accessibilityLabel={words.title}
                />
              }
            />
            {quiet ? time('start', words.from, start) : null}
            {quiet ? time('end', words.until, end) : null}
          </Card>
          {quiet && communities.length > 0 ? <SectionLabel text={words.communities} /> : null}
          {quiet && communities.length > 0 ? (
            <Card kind="list" divided>
              {communities.map((community) => {
                const isHeld = !quiet.off.includes(community.id);
                return (
                  <Row
                    key={community.id}
                    leading={<Logo uri={logoOf(community)} name={community.name} of={community} size={40} />}
                    title={community.name}
                    meta={isHeld ? words.held : words.rings}
                    right={
                      <Toggle
                        value={isHeld}
                        onValueChange={(held) =>
                          set((now) => heldIn(now ?? DEFAULT_QUIET, community.id, held))
                        }
                        accessibilityLabel={community.name}
                      />
                    }
                  />
                );
              })}
            </Card>
          ) : null}
        </Stack>
      )}
    </Screen>
  );
}

/*
 * Shows the person's quiet hours with a main switch, two times to change and the list of
 * communities. The query gives undefined until loaded, null for switched off, or the hours;
 * changes go out through one mutation that takes the whole object or null. The hours last seen are
 * kept in local state, so that switching off doesn't lose them. The zone of the phone is written
 * along whenever hours are switched on or a time is picked.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { zoneHere } from '@/core/format/inIndia';
import { useStrings } from '@/core/locale/useStrings';
import { DEFAULT_QUIET } from '@/core/queries/quietHours';
import { Card } from '@/kit/cards/Card';
import { Button } from '@/kit/buttons/Button';
import { Toggle } from '@/kit/choices/Toggle';
import { pickMoment } from '@/kit/dates/pickMoment';
import { showToast } from '@/kit/dialogs/showToast';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';

import { QuietCommunities } from './QuietCommunities';
import { MY_QUIET_KEY, useMyQuietHours } from './quietReads';
import { inTheirZone } from './quietZone';
import { shortClock } from './shortClock';
import { useBackTo } from './useBackTo';
import { useSetMyQuietHours } from './useSetMyQuietHours';

/** The hours at night in which alerts wait, and the communities that may ring all the same. */
export function QuietHoursScreen() {
  useAccountTheme();
  const { common, quietHours: words } = useStrings();
  const back = useBackTo('/notification-preferences');
  const query = useMyQuietHours();
  const client = useQueryClient();
  const set = useSetMyQuietHours((error) => showToast(error, { tone: 'failed' }));
  const quiet = query.data;
  // Off and on again brings back the hours that were chosen.
  const [last, setLast] = useState(DEFAULT_QUIET);
  // Setting state while rendering is allowed here because the comparison ends it: the next pass
  // finds both equal. Null is skipped, so after 23:00 to 06:00 is switched off, last still has
  // those times, and switching on sends them again.
  if (quiet && quiet !== last) setLast(quiet);
  // The default just fills in for null; the two time rows aren't drawn then.
  const { start, end } = quiet ?? DEFAULT_QUIET;
  const pick = async (side: 'start' | 'end') => {
    // Gives nothing when no time was chosen, and nothing is saved then. The cache is read after
    // this wait, so changes made while the picker was open are kept. The picked side follows the
    // spread and replaces the old value: 22:00 to 07:00 with a new start of 23:00 becomes 23:00 to
    // 07:00, with off untouched.
    const time = await pickMoment(side === 'start' ? start : end, 'time');
    if (time)
      set.mutate({
        ...(client.getQueryData(MY_QUIET_KEY) ?? DEFAULT_QUIET),
        [side]: time,
        tz: zoneHere(),
      });
  };
  // A plain function that returns a row, called for each side; the side decides which field pick()
  // replaces.
  const time = (side: 'start' | 'end', label: string, value: string) => (
    <Row
      title={label}
      meta={shortClock(value)}
      right={<Button variant="mini" on="card" title={words.change} onPress={() => void pick(side)} />}
    />
  );
  return (
    <Screen
      style={{ paddingTop: 10 }}
      bar={<SubTop title={words.title} subtitle={words.subtitle} onBack={back} />}
    >
      <PurposeLine text={words.purpose} />
      {quiet === undefined ? (
        <ListState query={query} skeleton={<SkeletonList variant="row" count={4} />} empty={null} />
      ) : (
        <Stack>
          <Card kind="list" divided>
            <Row
              title={words.title}
              meta={
                quiet
                  ? inTheirZone(words.window(shortClock(start), shortClock(end)), quiet, { common })
                  : words.off
              }
              right={
                <Toggle
                  value={quiet !== null}
                  onValueChange={(on) => set.mutate(on ? { ...last, tz: zoneHere() } : null)}
                  accessibilityLabel={words.title}
                />
              }
            />
            {quiet ? time('start', words.from, start) : null}
            {quiet ? time('end', words.until, end) : null}
          </Card>
          <QuietCommunities
            quiet={quiet}
            hours={quiet ?? { ...last, tz: zoneHere() }}
            onChange={set.mutate}
          />
        </Stack>
      )}
    </Screen>
  );
}

/*
 * Lays out the running of a tournament in two columns, with results and squads in the main one and
 * settings beside them. The bracket on top draws the saved rounds from `t`, while the editor below
 * it works on the typed ones in `running`, so the bracket does not follow edits as they are typed.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';

import { Bracket } from './Bracket';
import { RoomCard } from './RoomCard';
import { RunSquads } from './RunSquads';
import { StaffPanel } from './StaffPanel';
import type { TournamentManageProps } from './TournamentManagePhone';
import { TournamentResultsPhone } from './TournamentResultsPhone';

/** The creator's page on wide windows: how it went on one side, what can be set on the other. */
export function TournamentWide({ communityId, t, top, bar, running }: TournamentManageProps) {
  const words = useStrings().tournaments;
  // The results label counts as the first of its column only when no bracket stands above it.
  return (
    <ActionScreen wide top={top} bar={bar} style={styles.page}>
      <View style={styles.columns}>
        <Stack style={styles.main}>
          {t.bracket.length > 0 ? <Bracket label={words.results} rounds={t.bracket} /> : null}
          <SectionLabel first={t.bracket.length === 0} text={words.run.enterResults} />
          <TournamentResultsPhone rounds={running.rounds} setRounds={running.setRounds} />
          <RunSquads communityId={communityId} t={t} />
        </Stack>
        <Stack style={styles.side}>
          <Note kitIcon="users" text={words.run.squadsLine(t.squadsRegistered, t.maxSquads)} />
          <RoomCard staff communityId={communityId} tournament={t} />
          <StaffPanel communityId={communityId} t={t} text={running.text} set={running.set} />
        </Stack>
      </View>
    </ActionScreen>
  );
}

/**
 * The columns need 400 + 24 + 320 = 744 to stand side by side; with less they wrap. Spare width is
 * shared 3 to 2: in a row of 1080 the remaining 336 gives about 602 to the main column and 454 to
 * the side.
 */
const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 1080, alignSelf: 'center', paddingTop: 16 },
  // Beside a list the page may be too narrow for both: then they stand one under the other.
  columns: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 24 },
  main: { flexGrow: 3, flexShrink: 1, flexBasis: 400, minWidth: 0 },
  side: { flexGrow: 2, flexShrink: 1, flexBasis: 320, minWidth: 0 },
});

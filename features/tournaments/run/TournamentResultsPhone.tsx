/*
 * Edits the rounds of a tournament and the matches in them: names, sides and winners. The rounds
 * belong to the caller, and each edit passes setRounds a function that builds new arrays from the
 * latest ones. A match edit runs through its round, and both rest on the same replace-by-id
 * helper. Nothing is sent from here.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Stack } from '@/kit/page/Stack';

import { type EditedRound, newMatch, withNextRound } from './rounds';
import type { Running } from './useRunning';

type TournamentResultsPhoneProps = Pick<Running, 'rounds' | 'setRounds'>;

/**
 * Returns a new list in which only the entry with this id is replaced; the others stay the same
 * objects. An id that is no longer there, as after a removal, changes nothing.
 */
const withEntry = <Entry extends { id: string }>(
  list: readonly Entry[],
  id: string,
  change: (entry: Entry) => Entry,
) => list.map((entry) => (entry.id === id ? change(entry) : entry));

/** Who met whom, round by round, and who won. */
export function TournamentResultsPhone({ rounds, setRounds }: TournamentResultsPhoneProps) {
  const { run } = useStrings().tournaments;
  // `change` gets the round as it is at that moment and returns just the fields to replace. Adding
  // or removing a match relies on this, as it must start from the latest matches.
  const editRound = (id: string, change: (round: EditedRound) => Partial<EditedRound>) =>
    setRounds((all) => withEntry(all, id, (round) => ({ ...round, ...change(round) })));
  // With { winner: 0 } for one match, that match keeps its two sides and gets a new winner, and
  // its round keeps its name and its other matches.
  const editMatch = (roundId: string, id: string, change: Partial<EditedRound['matches'][number]>) =>
    editRound(roundId, ({ matches }) => ({
      matches: withEntry(matches, id, (match) => ({ ...match, ...change })),
    }));
  // Rows are keyed by id while their labels count places: with the first match removed, the second
  // is labelled 1 but keeps its own inputs. The winner is stored as a side, 0 or 1, or null for
  // nobody, so renaming a side does not lose the win. Chip keys are text, hence the String()
  // comparison; null becomes "null" and matches neither chip. With winner 0, pressing the second
  // chip gives 1, and pressing it again gives null.
  return (
    <Stack>
      {rounds.map((round) => (
        <FormCard key={round.id}>
          <FormRow
            label={run.round}
            labelAction={
              <FieldAction
                icon={null}
                title={run.remove}
                onPress={() => setRounds((all) => all.filter(({ id }) => id !== round.id))}
              />
            }
          >
            <RowInput
              aria-label={run.round}
              value={round.name}
              onChangeText={(name) => editRound(round.id, () => ({ name }))}
              maxLength={40}
            />
          </FormRow>
          {round.matches.map((match, place) => (
            <FormRow
              key={match.id}
              label={run.match(place + 1)}
              labelAction={
                <FieldAction
                  icon={null}
                  title={run.remove}
                  onPress={() =>
                    editRound(round.id, ({ matches }) => ({
                      matches: matches.filter(({ id }) => id !== match.id),
                    }))
                  }
                />
              }
            >
              <View style={styles.match}>
                <RowInput
                  aria-label={run.first}
                  placeholder={run.first}
                  value={match.a}
                  onChangeText={(a) => editMatch(round.id, match.id, { a })}
                  maxLength={40}
                />
                <RowInput
                  aria-label={run.second}
                  placeholder={run.second}
                  value={match.b}
                  onChangeText={(b) => editMatch(round.id, match.id, { b })}
                  maxLength={40}
                />
                <FormRow label={run.whoWon}>
                  <ToolChips
                    label={run.whoWon}
                    options={[
                      { key: '0', label: match.a || run.first },
                      { key: '1', label: match.b || run.second },
                    ]}
                    isOn={(key) => String(match.winner) === key}
                    // Pressed again, nobody has won yet.
                    onPick={(key) =>
                      editMatch(round.id, match.id, {
                        winner: String(match.winner) === key ? null : key === '0' ? 0 : 1,
                      })
                    }
                  />
                </FormRow>
              </View>
            </FormRow>
          ))}
          <Button
            variant="quiet"
            kitIcon="plus"
            title={run.addMatch}
            onPress={() => editRound(round.id, ({ matches }) => ({ matches: [...matches, newMatch()] }))}
          />
        </FormCard>
      ))}
      <Button
        variant="secondary"
        kitIcon="plus"
        title={run.addRound}
        onPress={() => setRounds((all) => withNextRound(all, run))}
      />
    </Stack>
  );
}

const styles = StyleSheet.create({ match: { gap: 8 } });

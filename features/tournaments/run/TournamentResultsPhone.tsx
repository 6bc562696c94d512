import type { Dispatch, SetStateAction } from 'react';

import { StyleSheet, View } from 'react-native';

import type { BracketRound } from '@/contract/tournaments';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Stack } from '@/kit/page/Stack';

interface TournamentResultsPhoneProps {
  bracket: readonly BracketRound[];
  setBracket: Dispatch<SetStateAction<BracketRound[]>>;
}

/** Who met whom, round by round, and who won. */
export function TournamentResultsPhone({ bracket, setBracket }: TournamentResultsPhoneProps) {
  const { run } = useStrings().tournaments;
  const editMatch = (round: number, match: number, change: Partial<BracketRound['matches'][number]>) =>
    setBracket((all) =>
      all.map((each, at) =>
        at === round
          ? {
              ...each,
              matches: each.matches.map((one, place) => (place === match ? { ...one, ...change } : one)),
            }
          : each,
      ),
    );
  const addMatch = (round: number) =>
    setBracket((all) =>
      all.map((each, at) =>
        at === round ? { ...each, matches: [...each.matches, { a: '', b: '', winner: null }] } : each,
      ),
    );
  return (
    <Stack>
      {bracket.map((round, at) => (
        <FormCard key={at}>
          <FormRow
            label={run.round}
            labelAction={
              <FieldAction
                icon={null}
                title={run.remove}
                onPress={() => setBracket((all) => all.toSpliced(at, 1))}
              />
            }
          >
            <RowInput
              aria-label={run.round}
              value={round.name}
              onChangeText={(name) => setBracket((all) => all.with(at, { ...round, name }))}
              maxLength={40}
            />
          </FormRow>
          {round.matches.map((match, place) => (
            <FormRow key={place} label={run.match(place + 1)}>
              <View style={styles.match}>
                <RowInput
                  aria-label={run.first}
                  placeholder={run.first}
                  value={match.a}
                  onChangeText={(a) => editMatch(at, place, { a })}
                  maxLength={40}
                />
                <RowInput
                  aria-label={run.second}
                  placeholder={run.second}
                  value={match.b}
                  onChangeText={(b) => editMatch(at, place, { b })}
                  maxLength={40}
                />
                <ToolChips
                  variant="radio"
                  options={[
                    { key: '0', label: match.a || run.first },
                    { key: '1', label: match.b || run.second },
                  ]}
                  isOn={(key) => String(match.winner) === key}
                  onPick={(key) => editMatch(at, place, { winner: key === '0' ? 0 : 1 })}
                />
              </View>
            </FormRow>
          ))}
          <Button variant="quiet" kitIcon="plus" title={run.addMatch} onPress={() => addMatch(at)} />
        </FormCard>
      ))}
      <Button
        variant="secondary"
        kitIcon="plus"
        title={run.addRound}
        onPress={() =>
          setBracket((all) => [...all, { name: run.final, matches: [{ a: '', b: '', winner: null }] }])
        }
      />
    </Stack>
  );
}

const styles = StyleSheet.create({ match: { gap: 8 } });

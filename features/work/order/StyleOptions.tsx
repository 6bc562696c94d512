/*
 * Draws a group of choices for each option of a style, with one choice on at most in each. It
 * keeps no state: picks maps an option's id to the id of its choice, and a press hands the caller
 * a new map to store and pass back.
 */
import { StyleSheet, View } from 'react-native';

import type { WorkOption } from '@/contract/work';
import { rupees } from '@/core/format/rupees';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { gap } from '@/kit/theme/sizes';

import type { Picks } from '../workMoney';

interface StyleOptionsProps {
  options: readonly WorkOption[];
  /**
   * An option without an entry here shows none of its choices as on.
   */
  picks: Picks;
  /**
   * Gets the whole map: pressing '40' on { size: '34', sleeve: 'Short' } gives { size: '40',
   * sleeve: 'Short' }.
   */
  onPick: (picks: Picks) => void;
}

/** What can be chosen about a style, and what each choice adds to its price. */
export const StyleOptions = ({ options, picks, onPick }: StyleOptionsProps) => (
  <>
    {options.map(({ id, name, choices }) => (
      <View key={id} style={styles.option}>
        <View style={styles.head}>
          <SectionLabel text={name} />
        </View>
        <ChooseOne>
          {choices.map((choice) => (
            <Option
              key={choice.id}
              title={choice.label}
              meta={choice.hint ?? undefined}
              on={picks[id] === choice.id}
              onPress={() => onPick({ ...picks, [id]: choice.id })}
              right={(on) =>
                choice.addPaise > 0 ? (
                  <Text weight="bold" style={[styles.adds, on && styles.chosen]}>
                    {`+${rupees(choice.addPaise)}`}
                  </Text>
                ) : null
              }
            />
          ))}
        </ChooseOne>
      </View>
    ))}
  </>
);

/**
 * The negative margin pulls the label nearer to its choices than the gap would.
 */
const styles = StyleSheet.create({
  option: { gap: gap.block },
  head: { marginTop: 2, marginBottom: -12 },
  adds: { flexShrink: 0 },
  chosen: { color: '#FFFFFF' },
});

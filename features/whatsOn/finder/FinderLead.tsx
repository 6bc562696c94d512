/*
 * The row of controls above the list, and the sheets those controls open. The lead sums up the
 * current filters in its labels and asks for a sheet by name; `FinderSheets` receives that name
 * and opens the matching one. Filters and the open sheet both belong to the parent, so the two
 * halves stay in step through props and callbacks alone. The city picker is a step inside the
 * filters and returns there.
 */
import { StyleSheet, View } from 'react-native';

import type { WhatsOnFilters } from '@/contract/whatsOn';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { NICHE_ORDER } from '@/core/niches';
import { sheetFiltersOn } from '@/core/queries/whatsOnFeed';
import { Button } from '@/kit/buttons/Button';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useTopicWord } from '../useTopicWord';
import { groupLabel } from '../words/whenWords';
import { CityPicker } from './CityPicker';
import { FiltersSheet } from './FiltersSheet';
import { TopicsSheet } from './TopicsSheet';

/**
 * When on, the gradient is the first child and so lies beneath the label and icon, which turn
 * white to stay readable on it. Its radius of 17 must match that of the pill.
 */
export function TopicsChip({ label, on, onPress }: { label: string; on: boolean; onPress: () => void }) {
  const { c } = useTheme();
  const ink = on ? '#FFFFFF' : c.ink;
  return (
    <Press
      role="button"
      accessibilityState={{ selected: on }}
      hitSlop={5}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: c.sheet }]}
    >
      {on && <Grad colors={c.select} angle={180} radius={17} />}
      <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
        {label}
      </Text>
      <KitIcon name="chevDown" size="xs" color={ink} />
    </Press>
  );
}

/**
 * One name instead of three flags, so two sheets can't be asked for at the same time.
 */
export type FinderSheet = 'topics' | 'filters' | 'city';

interface FinderLeadProps {
  filters: WhatsOnFilters;
  onChange: (changes: Partial<WhatsOnFilters>) => void;
  onOpen: (sheet: FinderSheet) => void;
}

/** What the list is narrowed to, and the ways to change it. */
export function FinderLead({ filters, onChange, onOpen }: FinderLeadProps) {
  const words = useStrings().whatsOn;
  const topicWord = useTopicWord();
  // The first topic is named and the others are counted: three topics give its word and " +2", one
  // gives the word alone, none gives the wording for all topics.
  const [topic, ...more] = filters.topics;
  const topics = topic ? `${topicWord(topic)}${more.length ? ` +${more.length}` : ''}` : words.allTopics;
  // Comes from the shared query code, not from a count made here. At zero, `dotted` gets false
  // instead of a number and the chip is not highlighted.
  const count = sheetFiltersOn(filters);
  // No label means no day button. Where there is one, tapping it lifts the day filter and leaves
  // the others alone.
  const day = groupLabel(words, filters.when);
  return (
    <View style={styles.row}>
      <TopicsChip label={topics} on={!!topic} onPress={() => onOpen('topics')} />
      <TopicsChip
        label={dotted(words.filters, count > 0 && String(count))}
        on={count > 0}
        onPress={() => onOpen('filters')}
      />
      {day && (
        <Button
          variant="mini"
          miniTone="p"
          kitIcon="x"
          iconAfter
          title={day}
          accessibilityLabel={words.aAllDays}
          onPress={() => onChange({ when: 'all' })}
        />
      )}
    </View>
  );
}

/**
 * Worked out once when the module loads; 'other' is not offered as a topic to choose.
 */
const TOPICS = NICHE_ORDER.filter((key) => key !== 'other');

/**
 * Unlike in the lead, `onOpen` takes null here, which closes whatever is open.
 */
interface FinderSheetsProps extends Omit<FinderLeadProps, 'onOpen'> {
  sheet: FinderSheet | null;
  onOpen: (sheet: FinderSheet | null) => void;
}

/**
 * All three sheets are rendered the whole time and differ only in `open`. Closing the city picker
 * leads back to the filters, while closing either of the others leads to the list.
 */
export function FinderSheets({ sheet, filters, onChange, onOpen }: FinderSheetsProps) {
  const close = () => onOpen(null);
  // Stores the city and then returns to the filters, where the city row shows the new choice. The
  // new `where` replaces 'online' or an earlier city.
  const pickCity = (city: string) => {
    onChange({ where: { city } });
    onOpen('filters');
  };
  return (
    <>
      <TopicsSheet
        open={sheet === 'topics'}
        topics={TOPICS}
        value={filters.topics}
        onChange={(topics) => onChange({ topics })}
        onClose={close}
      />
      <FiltersSheet
        open={sheet === 'filters'}
        filters={filters}
        onChange={onChange}
        onPickCity={() => onOpen('city')}
        onClose={close}
      />
      <CityPicker open={sheet === 'city'} onPick={pickCity} onClose={() => onOpen('filters')} />
    </>
  );
}

/**
 * The pill is at least 34 high; with the `hitSlop` of 5 above and below, the touch area reaches
 * 44. `flexShrink` lets a long label be cut off so that the arrow keeps its place.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    paddingTop: 8,
    paddingBottom: 10,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 34,
    paddingHorizontal: 14,
    borderRadius: 17,
  },
  label: { ...typeStyle('chip'), flexShrink: 1 },
});

/*
 * A sheet for time of day, weekend, price and place. It keeps no draft: `filters` comes from the
 * parent, each tap sends a partial change up, and the new selection returns through props. The
 * Done button therefore just closes, with nothing left to apply. Choosing a city is handed over
 * through `onPickCity`, since that happens in a sheet of its own.
 */
import { StyleSheet } from 'react-native';

import type { WhatsOnFilters } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';

import { CityWords } from './CityPicker';

/**
 * These values are at once the order of the chips, the keys into `words.times` and what is written
 * to the filter, so a new one needs a wording as well.
 */
const TIMES = ['any', 'morning', 'afternoon', 'evening'] as const;
/**
 * Same rule as for the times, with `words.prices` as the lookup.
 */
const PRICES = ['any', 'free', 'paid', 'free_to_try'] as const;

/**
 * `onChange` takes just the fields that change; the parent has to merge them into the rest.
 */
interface FiltersSheetProps {
  open: boolean;
  filters: WhatsOnFilters;
  onChange: (changes: Partial<WhatsOnFilters>) => void;
  onPickCity: () => void;
  onClose: () => void;
}

/** The filters that have no chips of their own. Each choice holds at once. */
export function FiltersSheet({ open, filters, onChange, onPickCity, onClose }: FiltersSheetProps) {
  const words = useStrings().whatsOn;
  const { when, time, where, price } = filters;
  // `where` has three shapes: null for anywhere, 'online', or an object with a city. Testing for
  // 'online' first leaves the object, so one of the two place chips or the city row is selected at
  // a time.
  const city = where && where !== 'online' ? where.city : null;
  // The weekend shares the `when` field with the other day choices. Switching it on replaces the
  // day chosen before, and switching it off goes to 'all', not back to that day.
  const isWeekend = when === 'weekend';
  // Resets what this sheet can set and no more. With `when` at 'weekend' it becomes 'all', but
  // 'this_week' stays, as that was chosen elsewhere. Topics and type aren't in the change at all,
  // so they survive too.
  const clear = () => onChange({ time: 'any', where: null, price: 'any', when: isWeekend ? 'all' : when });
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={words.filters}
      subtitle={words.filtersSub}
      footer={
        <ButtonRow>
          <Button variant="secondary" title={words.clear} onPress={clear} />
          <Button title={words.done} onPress={onClose} />
        </ButtonRow>
      }
    >
      <SectionLabel first text={words.whenLabel} />
      <ChipRow wrap>
        {TIMES.map((each) => (
          <Chip
            key={each}
            variant="radio"
            label={words.times[each]}
            selected={each === time}
            onPress={() => onChange({ time: each })}
          />
        ))}
        <Chip
          tick
          label={words.weekend}
          selected={isWeekend}
          onPress={() => onChange({ when: isWeekend ? 'all' : 'weekend' })}
        />
      </ChipRow>
      <SectionLabel text={words.priceLabel} />
      <ChipRow wrap>
        {PRICES.map((each) => (
          <Chip
            key={each}
            variant="radio"
            label={words.prices[each]}
            selected={each === price}
            onPress={() => onChange({ price: each })}
          />
        ))}
      </ChipRow>
      <SectionLabel text={words.whereLabel} />
      <ChipRow wrap>
        <Chip
          variant="radio"
          label={words.anywhere}
          selected={where === null}
          onPress={() => onChange({ where: null })}
        />
        <Chip
          variant="radio"
          label={words.online}
          selected={where === 'online'}
          onPress={() => onChange({ where: 'online' })}
        />
      </ChipRow>
      <Card kind="list" style={styles.city}>
        <Row
          chevron
          sel={city !== null}
          leading={<KitIcon name="mappin" />}
          title={<CityWords title={city ?? words.pickCity} meta={words.cityMeta} />}
          onPress={onPickCity}
        />
      </Card>
    </Sheet>
  );
}

const styles = StyleSheet.create({ city: { marginTop: 18 } });

/*
 * Lets the user search for a city and pick one, with the saved city at the top. The typed text is
 * the only local state; it feeds the query, whose result fills the rows. Picking and closing are
 * both reported to the parent, which decides what opens next.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { citiesQuery } from '@/core/queries/whatsOn';
import { SearchField } from '@/kit/fields/SearchField';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';

export const CityWords = ({ title, meta }: { title: string; meta: string }) => (
  <>
    <Text numberOfLines={1} style={typeStyle('row')}>
      {title}
    </Text>
    <Text variant="m" numberOfLines={1}>
      {meta}
    </Text>
  </>
);

interface CityPickerProps {
  open: boolean;
  onPick: (city: string) => void;
  onClose: () => void;
}

export function CityPicker({ open, onPick, onClose }: CityPickerProps) {
  const words = useStrings().whatsOn;
  const [text, setText] = useState('');
  // Nothing is fetched while the sheet is closed. The previous cities stay on screen while those
  // for new text load, so the list doesn't blank out between keystrokes.
  const query = useQuery({ ...citiesQuery(text), enabled: open, placeholderData: keepPreviousData });
  const { cities = [], saved } = query.data ?? {};
  // `toSorted` copies, which leaves the cached query data untouched. The saved city scores 1 and
  // the others 0; the sort is stable, so the others keep the order they came in.
  const mineFirst = cities.toSorted((a, b) => Number(b.name === saved) - Number(a.name === saved));
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={words.pickCity}
      header={<SearchField placeholder={words.searchCity} value={text} onChangeText={setText} />}
    >
      {mineFirst.map(({ name, count }) => (
        <Row
          key={name}
          title={
            <CityWords title={name} meta={dotted(name === saved && words.yourCity, words.cityCount(count))} />
          }
          onPress={() => onPick(name)}
        />
      ))}
      {!cities.length && (
        <ListState
          query={query}
          bare
          empty={<EmptyState bare kitIcon="mappin" title={words.noneFor(text)} />}
        />
      )}
    </Sheet>
  );
}

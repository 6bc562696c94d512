/*
 * Shows the countries with their flags and calling codes, narrowed by a search field, and reports
 * the one picked. The whole list comes ready and sorted for the locale, and the search runs over
 * it on the device. The rows are drawn from a deferred copy of the result, so opening and typing
 * do not wait for them.
 */
import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { SearchField } from '@/kit/fields/SearchField';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { countryList, countryMatches } from './countries';
import { Flag } from './Flag';

/** What fills a screen is drawn at once, the long rest right after. */
const FIRST = 14;

/**
 * `country` is the code of the row that is ticked. Picking only reports a code; closing the list
 * is left to the owner.
 */
interface CountryListProps {
  country: string;
  onPick: (country: string) => void;
}

export function CountryList({ country, onPick }: CountryListProps) {
  const { c } = useTheme();
  const locale = useLocale();
  const { searchCountry } = useStrings().signIn;
  const [query, setQuery] = useState('');
  const all = countryList(locale);
  // The first drawing uses the 14 rows of the second argument, and React then draws the full list
  // in a render that can be interrupted. While somebody types, the field is up to date and the
  // rows may lag a little behind.
  const found = useDeferredValue(
    query ? all.filter((entry) => countryMatches(entry, query)) : all,
    all.slice(0, FIRST),
  );
  return (
    <View style={styles.list}>
      <SearchField placeholder={searchCountry} value={query} onChangeText={setQuery} autoCorrect={false} />
      <View role="radiogroup">
        {found.map(({ code, name, dial }) => (
          <Press
            key={code}
            role="radio"
            feel="row"
            accessibilityState={{ checked: code === country }}
            onPress={() => onPick(code)}
            style={styles.row}
          >
            <Flag country={code} />
            <Text style={[typeStyle('menu'), styles.name, { color: c.ink }]}>{name}</Text>
            <Text style={[typeStyle('menu'), { color: c.meta }]}>+{dial}</Text>
            {code === country ? <KitIcon name="check" size="s" color={c.primary} /> : null}
          </Press>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50, paddingHorizontal: 8 },
  name: { flex: 1, minWidth: 0 },
});

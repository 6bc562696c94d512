/*
 * Offers the buckets of deals, each with its count, and a hint for the chosen one below. It keeps
 * no state: the parent owns the bucket and filters its rows by it.
 */
import { StyleSheet, View } from 'react-native';

import type { BrandEnquiry } from '@/contract/brands';
import { useStrings } from '@/core/locale/useStrings';
import { Segmented } from '@/kit/choices/Segmented';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { type Bucket, BUCKETS, stageOf } from './stages';

/**
 * `all` must be the unfiltered list; given only the rows shown, the other buckets would count 0.
 */
interface StageFilterProps {
  /** Every deal, whatever its stage. */
  all: readonly BrandEnquiry[];
  value: Bucket;
  onChange: (bucket: Bucket) => void;
}

export function StageFilter({ all, value, onChange }: StageFilterProps) {
  const { c } = useTheme();
  const { brand } = useStrings().growth;
  // Uses the same `stageOf` as the list's own filter, so a count agrees with its rows. Two done
  // deals and one declined give 3 under 'done'.
  const countOf = (bucket: Bucket) => all.filter(({ status }) => stageOf(status) === bucket).length;
  return (
    <View style={styles.filter}>
      <Segmented
        faintCount
        label={brand.deals.title}
        options={BUCKETS.map((key) => ({ key, label: brand.stage[key], count: countOf(key) }))}
        value={value}
        onChange={onChange}
      />
      <Text style={[typeStyle('meta'), styles.hint, { color: c.meta }]}>{brand.deals.stageHint[value]}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ filter: { gap: 8 }, hint: { paddingHorizontal: 2 } });

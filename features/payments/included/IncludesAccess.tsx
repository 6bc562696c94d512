import { StyleSheet, View } from 'react-native';

import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { IncludedMark } from './IncludedMark';
import { useProductIncludedGroups } from './includedReads';

interface ProductProps {
  communityId: string;
  productId: string;
}

/** The groups that come with a product, and for how long. Nothing while there are none to show. */
export function IncludesAccess({ communityId, productId, toPay = true }: ProductProps & { toPay?: boolean }) {
  const { c } = useTheme();
  const { includedBuyer: texts } = useStrings();
  const { data } = useProductIncludedGroups(communityId, productId);
  if (!data?.groups.length) return null;
  const lengthOf = (days: number | null) => {
    if (days === null) return texts.forLife;
    return data.startsAt ? texts.daysFromStart(days, shortDate(data.startsAt)) : texts.days(days);
  };
  return (
    <Card kind="list">
      <View style={styles.head}>
        <Text role="heading" style={[typeStyle('heading'), { color: c.ink }]}>
          {texts.title}
        </Text>
        {toPay ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{texts.sub}</Text> : null}
      </View>
      {data.groups.map(({ groupId, name, type, accessDays }) => (
        <Row
          key={groupId}
          leading={<IncludedMark name={name} type={type} />}
          title={name}
          meta={lengthOf(accessDays)}
          wrap
        />
      ))}
    </Card>
  );
}

export function IncludesAccessLine({ communityId, productId }: ProductProps) {
  const { c } = useTheme();
  const { includedBuyer: texts } = useStrings();
  const names = useProductIncludedGroups(communityId, productId).data?.groups.map(({ name }) => name);
  if (!names?.length) return null;
  return <Text style={[typeStyle('meta'), { color: c.meta }]}>{texts.line(names.join(', '))}</Text>;
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 4, gap: 2 },
});

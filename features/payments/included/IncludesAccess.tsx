import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { IncludedGroupPick } from '@/contract/includedGroups';
import { shortUntil } from '@/core/format/inIndia';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { Card } from '@/kit/cards/Card';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { IncludedMark } from './IncludedMark';
import { useProductIncludedGroups } from './includedReads';

const DAY_MS = 86_400_000;

interface ProductProps {
  communityId: string;
  productId: string;
}

interface AccessProps extends ProductProps {
  toPay?: boolean;
  /** Paid month by month: they close to whoever leaves it. */
  isMonthlyClass?: boolean;
}

/** The groups that come with a product, and for how long. Nothing while there are none to show. */
export function IncludesAccess({ communityId, productId, toPay = true, isMonthlyClass }: AccessProps) {
  const { c } = useTheme();
  const { includedBuyer: texts } = useStrings();
  const { data } = useProductIncludedGroups(communityId, productId);
  const groups = useQuery({ ...groupsQuery(communityId), enabled: Boolean(data?.groups.length) }).data;
  const now = useNow();
  if (!data?.groups.length) return null;
  const lengthOf = ({ groupId, accessDays: days }: IncludedGroupPick) => {
    const { closesToMe, endsAt } = groups?.find(({ id }) => id === groupId) ?? {};
    const closes = closesToMe ?? endsAt;
    const begins = data.startsAt ? Date.parse(data.startsAt) : now;
    if (closes && Date.parse(closes) < begins + (days ?? Infinity) * DAY_MS)
      return texts.until(shortUntil(closes));
    if (days === null) return isMonthlyClass ? texts.whileInClass : texts.forLife;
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
      {data.groups.map((group) => (
        <Row
          key={group.groupId}
          leading={<IncludedMark {...group} />}
          title={group.name}
          meta={lengthOf(group)}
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

import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { isGiven, showAnswer } from './answerWords';
import { useIntakeAnswer } from './useIntakeAnswer';

interface BirthCardProps {
  communityId: string;
  answerId: string;
  /** How often the member came before. */
  history?: { chats: number; reports: number };
  onDetails: () => void;
  noAction?: boolean;
}

/** When and where a member was born, in a line. */
export function BirthCard({ communityId, answerId, history, onDetails, noAction = false }: BirthCardProps) {
  const { c } = useTheme();
  const { consult } = useStrings();
  const items = useIntakeAnswer(communityId, answerId).data?.items ?? [];
  const pick = (...keys: string[]) => {
    const item = items.find(({ key, value }) => keys.includes(key) && isGiven(value));
    return item ? [showAnswer(item.value, consult)] : [];
  };
  const born = [...pick('birth_date', 'dob'), ...pick('birth_time', 'tob'), ...pick('birth_place', 'pob')];
  const signs = [
    ...pick('rashi', 'sign', 'moon_sign').map(consult.rashi),
    ...pick('lagna', 'ascendant').map(consult.lagna),
  ];
  return (
    <Card compact style={styles.card}>
      <View style={styles.words}>
        <Text numberOfLines={2} style={[typeStyle('row'), { color: c.ink }]}>
          {born.length > 0 ? consult.born(born.join(' · ')) : consult.bornMissing}
        </Text>
        {signs.length > 0 ? (
          <Text style={[typeStyle('meta'), { color: c.ink2 }]}>{signs.join(' · ')}</Text>
        ) : null}
        {history ? (
          <Text style={[typeStyle('meta'), { color: c.meta }]}>
            {consult.history(history.chats, history.reports)}
          </Text>
        ) : null}
      </View>
      {noAction ? null : <Button variant="mini" kitIcon="lock" title={consult.details} onPress={onDetails} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});

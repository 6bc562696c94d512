import { StyleSheet, View } from 'react-native';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { kindIcon } from '../words/kindIcon';
import { groupCost, joinCost, ownCost } from '../words/priceWords';

interface PaidJoinSheetProps {
  open: boolean;
  card: WhatsOnCard;
  onGoOn: () => void;
  onClose: () => void;
}

/** Says what it costs to get in, and what the item costs on top, before anything is paid. */
export function PaidJoinSheet({ open, card, onGoOn, onClose }: PaidJoinSheetProps) {
  const { c } = useTheme();
  const words = useStrings().whatsOn;
  // The door alone may not open it: then it has a price of its own, or comes with a group that is paid.
  const onTop = [ownCost(words, card), groupCost(words, card)].filter(Boolean).join(' + ');
  const line = (icon: KitIconName, title: string, value: string | null) => (
    <Row
      wrap
      leading={
        <View style={styles.icon}>
          <KitIcon name={icon} color={c.primary} />
        </View>
      }
      title={title}
      right={<Text weight="extrabold">{value}</Text>}
    />
  );
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={words.joinTitle(card.community.name)}
      subtitle={words.paidJoinSub}
      footer={<Button title={words.goOn} onPress={onGoOn} />}
    >
      <Card kind="list" divided>
        {line('users', words.membership, joinCost(words, card))}
        {!card.locked && line(kindIcon(card), card.title, onTop || words.comesWithIt)}
      </Card>
    </Sheet>
  );
}

const styles = StyleSheet.create({ icon: { width: 32, alignItems: 'center' } });

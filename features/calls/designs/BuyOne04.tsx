import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyOne04Record
  extends StepsRecord, DesignButtons<'onJoinOnGoogleMeet' | 'onAddToCalendar' | 'onCancelCall'> {
  subPart?: string;
  onBack?: () => void;
  imageCareerCreator?: string | null;
  /** Which call it is, and when. */
  h?: string;
  m?: string;
  /** The creator phones: there is nothing to join. */
  byPhone?: boolean;
}

export function BuyOne04Header({ subPart, onBack }: BuyOne04Record) {
  const words = useStrings().convEvents.buyOne04;
  return (
    <SubTop title={words.titleCallBooked} subtitle={fmt(words.subPurchases0, subPart)} onBack={onBack} />
  );
}

export function BuyOne04Card(props: BuyOne04Record) {
  const { imageCareerCreator, h = '', m, byPhone } = props;
  const words = useStrings().convEvents.buyOne04;
  return (
    <Card>
      <View style={styles.head}>
        {imageCareerCreator ? <PersonPhoto name={h} uri={imageCareerCreator} size={46} /> : null}
        <View style={styles.words}>
          <Text variant="h" weight="bold" numberOfLines={1}>
            {h}
          </Text>
          {/* Abroad it says whose clock it goes by, which one line would cut off. */}
          <Text variant="m" numberOfLines={2}>
            {m}
          </Text>
        </View>
      </View>
      {byPhone ? null : (
        <Button
          small
          kitIcon="video"
          title={words.actionJoinOnGoogle}
          {...buttonOf(props, 'onJoinOnGoogleMeet')}
        />
      )}
      <View style={styles.minis}>
        <Button
          variant="mini"
          miniTone="soft"
          kitIcon="cal"
          title={words.actionAddToCalendar}
          {...buttonOf(props, 'onAddToCalendar')}
        />
        <Button
          variant="mini"
          miniTone="d"
          kitIcon="x"
          title={words.actionCancelCall}
          {...buttonOf(props, 'onCancelCall')}
        />
      </View>
    </Card>
  );
}

export const BuyOne04Section1 = ({ steps, onStep }: BuyOne04Record) => (
  <DesignSteps title={useStrings().convEvents.buyOne04.sectionWhatHappens} steps={steps} onStep={onStep} />
);

export const BuyOne04Note = () => (
  <Note kitIcon="info" text={useStrings().convEvents.buyOne04.noteCancelBy1} />
);

/** A call that is booked. */
export const BuyOne04 = (record: BuyOne04Record) => (
  <>
    <BuyOne04Header {...record} />
    <BuyOne04Card {...record} />
    <BuyOne04Section1 {...record} />
    <BuyOne04Note />
  </>
);

export const buyOne04Demo: BuyOne04Record = {
  subPart: 'Career Circle',
  h: 'Interview practice',
  m: 'With Nisha · Sat 12 Jul, 7:30 pm',
  steps: [
    { title: 'You paid ₹799', meta: 'Today', state: 'done', mark: 'check' },
    { title: 'Nisha reads your answers', meta: 'Before the call', state: 'now' },
    { title: 'Your call', meta: 'Sat 12 Jul, 7:30 pm', state: 'next' },
    { title: 'Feedback notes', meta: 'Within a day', state: 'next' },
  ],
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  minis: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});

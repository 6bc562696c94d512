import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { SubTop } from '@/kit/top/SubTop';

export interface Chats14Record extends DesignButtons<'onSave'> {
  subPart?: string;
  onBack?: () => void;
  flush?: boolean;
  priceValue?: string;
  onEditPrice?: () => void;
  accessValue?: string;
  onEditAccess?: () => void;
  refundsValue?: string;
  onEditRefunds?: () => void;
  sendTheseWithoutMyReviewOn?: boolean;
  sendTheseWithoutMyReviewValue?: string;
  onToggleSendTheseWithoutMyReview?: (on: boolean) => void;
  awayMessageOn?: boolean;
  awayMessageValue?: string;
  onToggleAwayMessage?: (on: boolean) => void;
  awayTextValue?: string;
  onEditAwayText?: () => void;
}

const useWords = () => useStrings().convStudioB.chats14;

export function Chats14Header({ subPart, onBack }: Chats14Record) {
  const words = useWords();
  return <SubTop title={words.titleAutoReplies} subtitle={fmt(words.subChats0, subPart)} onBack={onBack} />;
}

export const Chats14Purpose = () => <PurposeLine text={useWords().purposeAnswersThatGo} />;

export const Chats14Block3 = ({ flush }: Chats14Record) => (
  <SectionLabel first={!flush} text={useWords().sectionCommonQuestions} />
);

export function Chats14Form(props: Chats14Record) {
  const words = useWords();
  return (
    <FormCard>
      <FormRow
        chevron={false}
        label={words.labelPrice}
        value={props.priceValue}
        onPress={props.onEditPrice}
      />
      <FormRow
        chevron={false}
        label={words.labelAccess}
        value={props.accessValue}
        onPress={props.onEditAccess}
      />
      <FormRow
        focus
        chevron={false}
        label={words.labelRefunds}
        value={props.refundsValue}
        onPress={props.onEditRefunds}
      />
    </FormCard>
  );
}

export function Chats14Form2(props: Chats14Record) {
  const words = useWords();
  return (
    <FormCard>
      <SwitchFormRow
        label={words.labelSendTheseWithout}
        value={props.sendTheseWithoutMyReviewValue}
        on={props.sendTheseWithoutMyReviewOn}
        onToggle={props.onToggleSendTheseWithoutMyReview}
      />
      <SwitchFormRow
        label={words.labelAwayMessage}
        value={props.awayMessageValue}
        on={props.awayMessageOn}
        onToggle={props.onToggleAwayMessage}
      />
      <FormRow
        chevron={false}
        label={words.labelAwayText}
        value={props.awayTextValue}
        onPress={props.onEditAwayText}
      />
    </FormCard>
  );
}

export const Chats14ActionBar = (props: Chats14Record) => (
  <ActionBar>
    <Button title={useWords().actionSave} {...buttonOf(props, 'onSave')} />
  </ActionBar>
);

export const Chats14 = (props: Chats14Record) => (
  <>
    <Screen bar={<Chats14Header {...props} />}>
      <Chats14Purpose />
      <Chats14Block3 {...props} />
      <Stack>
        <Chats14Form {...props} />
        <Chats14Form2 {...props} />
      </Stack>
    </Screen>
    <Chats14ActionBar {...props} />
  </>
);

export const chats14Demo: Chats14Record = {
  subPart: 'Taara',
  priceValue: 'Chat is ₹20 a minute, a call ₹499 and a report ₹999. You find them all in the shop.',
  accessValue: 'After you pay, it opens under Purchases. If it does not, tap Get help on the order.',
  refundsValue: 'A priority message that I do not answer within 24 hours is refunded.',
  sendTheseWithoutMyReviewOn: false,
  sendTheseWithoutMyReviewValue: 'Only for these three questions',
  awayMessageOn: true,
  awayMessageValue: 'Until 14 March',
  awayTextValue: 'I am in Varanasi this week. Priority replies may take the full 24 hours.',
};

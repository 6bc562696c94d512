import type { ReactNode } from 'react';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { SubTop } from '@/kit/top/SubTop';

export interface Chats09Record extends DesignButtons<'onSave'> {
  subPart?: string;
  onBack?: () => void;
  flush?: boolean;
  chip?: number;
  onChip?: (chip: number) => void;
  freeMessagesOn?: boolean;
  freeMessagesValue?: string;
  onToggleFreeMessages?: (on: boolean) => void;
  priorityMessagesOn?: boolean;
  priorityMessagesValue?: string;
  onTogglePriorityMessages?: (on: boolean) => void;
  creditsPerPriorityMessageValue?: string;
  onEditCreditsPerPriorityMessage?: () => void;
  replyWithinValue?: string;
  onEditReplyWithin?: () => void;
  limitPerMemberValue?: string;
  onEditLimitPerMember?: () => void;
  /** Rows that are edited in place; they stand in for the three that are pressed. */
  numberRows?: ReactNode;
  groupRulesApplyToMessagesOn?: boolean;
  onToggleGroupRulesApplyToMessages?: (on: boolean) => void;
  photosFilesAndVoiceNotesOn?: boolean;
  onTogglePhotosFilesAndVoiceNotes?: (on: boolean) => void;
}

const useWords = () => useStrings().convChatsB.chats09;

export function Chats09Header({ subPart, onBack }: Chats09Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleMessageSettings} subtitle={fmt(words.subChats0, subPart)} onBack={onBack} />
  );
}

export const Chats09Purpose = () => <PurposeLine text={useWords().purposeWhoCanWrite} />;

export const Chats09Block3 = ({ flush }: Chats09Record) => (
  <SectionLabel first={!flush} text={useWords().sectionWhoCanMessage} />
);

export function Chats09Chips({ chip, onChip }: Chats09Record) {
  const words = useWords();
  return (
    <ChipRow wrap>
      {[words.chipEveryone, words.chipGroupMembers, words.chipPaidMembers].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          selected={at === chip}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

export function Chats09Form(props: Chats09Record) {
  const words = useWords();
  const pressed = [
    [
      words.labelCreditsPerPriority,
      props.creditsPerPriorityMessageValue,
      props.onEditCreditsPerPriorityMessage,
    ],
    [words.labelReplyWithin, props.replyWithinValue, props.onEditReplyWithin],
    [words.labelLimitPerMember, props.limitPerMemberValue, props.onEditLimitPerMember],
  ] as const;
  return (
    <FormCard>
      <SwitchFormRow
        label={words.labelFreeMessages}
        value={props.freeMessagesValue}
        hint={words.helpYouAnswerWhen}
        on={props.freeMessagesOn}
        onToggle={props.onToggleFreeMessages}
      />
      <SwitchFormRow
        label={words.labelPriorityMessages}
        value={props.priorityMessagesValue}
        hint={words.helpUnansweredOnesAre}
        on={props.priorityMessagesOn}
        onToggle={props.onTogglePriorityMessages}
      />
      {props.numberRows ??
        pressed.map(([label, value, onPress]) => (
          <FormRow key={label} chevron={false} {...{ label, value, onPress }} />
        ))}
    </FormCard>
  );
}

export const Chats09Block6 = () => <SectionLabel text={useWords().sectionSafety} />;

export function Chats09Form2(props: Chats09Record) {
  const words = useWords();
  const stateOf = (on?: boolean) => ({ on, value: on ? words.valueOn : words.valueOff });
  return (
    <FormCard>
      <SwitchFormRow
        label={words.labelGroupRulesApply}
        {...stateOf(props.groupRulesApplyToMessagesOn)}
        onToggle={props.onToggleGroupRulesApplyToMessages}
      />
      <SwitchFormRow
        label={words.labelPhotosFilesAnd}
        {...stateOf(props.photosFilesAndVoiceNotesOn)}
        onToggle={props.onTogglePhotosFilesAndVoiceNotes}
      />
    </FormCard>
  );
}

export const Chats09ActionBar = (props: Chats09Record) => (
  <ActionBar>
    <Button title={useWords().actionSave} {...buttonOf(props, 'onSave')} />
  </ActionBar>
);

export const Chats09 = (props: Chats09Record) => (
  <>
    <Screen bar={<Chats09Header {...props} />}>
      <Chats09Purpose />
      <Chats09Block3 {...props} />
      <Stack>
        <Chats09Chips {...props} />
        <Chats09Form {...props} />
      </Stack>
      <Chats09Block6 />
      <Chats09Form2 {...props} />
    </Screen>
    <Chats09ActionBar {...props} />
  </>
);

export const chats09Demo: Chats09Record = {
  subPart: 'Riverside Runners',
  chip: 0,
  freeMessagesOn: true,
  freeMessagesValue: 'Allowed',
  priorityMessagesOn: true,
  priorityMessagesValue: 'Allowed',
  creditsPerPriorityMessageValue: '50 credits · about ₹50',
  replyWithinValue: '24 hours',
  limitPerMemberValue: '3 a day',
  groupRulesApplyToMessagesOn: true,
  photosFilesAndVoiceNotesOn: false,
};

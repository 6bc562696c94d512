import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SubTop } from '@/kit/top/SubTop';

export interface DialogE19Props extends DesignButtons<'onWithdraw' | 'onKeepIt'> {
  subPart?: string;
  onBack?: () => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
  dialogOpen?: boolean;
  onCloseDialog?: () => void;
  /** What would be withdrawn. */
  dialogTitlePart?: string;
}

const useWords = () => useStrings().convMeB.dialogE19;

export function DialogE19Header({ subPart, onBack }: DialogE19Props) {
  const { titleCredentials, subSafety0 } = useWords();
  return <SubTop title={titleCredentials} subtitle={fmt(subSafety0, subPart)} onBack={onBack} />;
}

export const DialogE19Purpose = () => <PurposeLine text={useWords().purposeProofOfYour} />;
purposeBlock(DialogE19Purpose);

/** Only the ends and leads that a credential can have. */
const rowOf = ({ lead, ends, ...row }: RowItem): RowItem => ({
  ...row,
  lead: lead?.k === 'tile' ? lead : undefined,
  ends: ends?.filter(({ k }) => k === 'tag-green'),
});

interface DialogE19RowProps extends Pick<DialogE19Props, 'onOpen' | 'onAction'> {
  it: RowItem;
}

export const DialogE19Row = ({ it, ...events }: DialogE19RowProps) => (
  <DesignRow row={rowOf(it)} {...events} />
);

export const DialogE19Card = ({ rows1 = [], onOpen, onAction }: DialogE19Props) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <DialogE19Row key={row.key ?? at} it={row} onOpen={onOpen} onAction={onAction} />
    ))}
  </Card>
);

export function DialogE19Block5(props: DialogE19Props) {
  const { dialogOpen = false, onCloseDialog, dialogTitlePart } = props;
  const { dialogTitleWithdraw0, dialogBodyWeStopReviewing, actionWithdraw, actionKeepIt } = useWords();
  return (
    <ModalDialog
      open={dialogOpen}
      onClose={() => onCloseDialog?.()}
      title={fmt(dialogTitleWithdraw0, dialogTitlePart)}
      body={dialogBodyWeStopReviewing}
    >
      <ButtonStack>
        <Button variant="danger" title={actionWithdraw} {...buttonOf(props, 'onWithdraw')} />
        <Button variant="quiet" title={actionKeepIt} {...buttonOf(props, 'onKeepIt')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/** What a creator has sent to prove their profession. */
export const DialogE19 = (props: DialogE19Props) => (
  <>
    <DialogE19Header {...props} />
    <DialogE19Purpose />
    <DialogE19Card {...props} />
    <DialogE19Block5 {...props} />
  </>
);

export const dialogE19Demo: DialogE19Props = {
  subPart: 'Ledger',
  rows1: [
    {
      text: 'SEBI research analyst',
      meta: 'INH000012345',
      lead: { k: 'tile', icon: 'certificate', tone: 'green' },
      ends: [{ k: 'tag-green', text: 'Checked' }],
    },
    {
      text: 'Dietitian',
      meta: 'Being checked · sent on 3 March',
      lead: { k: 'tile', icon: 'clock', tone: 'blue' },
      action: { label: 'Withdraw' },
    },
  ],
  dialogOpen: true,
  dialogTitlePart: 'Dietitian',
};

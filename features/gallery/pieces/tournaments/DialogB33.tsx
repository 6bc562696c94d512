/*
 * Lays out the member's squad page with a dialog over it that asks whether to withdraw the squad.
 * The header and the list of squads come first and the dialog last, all fed from one record.
 * Whether the dialog is open is decided by the record alone: closing it and the two answers are
 * reported to the caller, who must then change dialogOpen.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import type { RowItem } from '@/kit/design/RowItem';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { GroupMark } from '@/kit/people/GroupMark';
import { Row, type RowProps } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

type SquadRow = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode'>;

export interface DialogB33Record extends DesignButtons<'onWithdrawSquad' | 'onStayIn'> {
  subPart?: string;
  onBack?: () => void;
  /**
   * Counts as an empty list when missing; the card around it is drawn all the same.
   */
  rows1?: readonly SquadRow[];
  onOpen?: (row: SquadRow) => void;
  /**
   * Missing means closed.
   */
  dialogOpen?: boolean;
  onCloseDialog?: () => void;
  /** The squad's name. */
  dialogTitlePart?: string;
  /** How many players it has, the tournament, and the squad's slot in it. */
  dialogBodyPart1?: string;
  /**
   * The order matters, as the sentence is filled by position: players, tournament, slot. In the
   * demo these are 4, Night Cup and 7.
   */
  dialogBodyPart2?: string;
  dialogBodyPart3?: string;
}

const useWords = () => useStrings().convNiche.dialogB33;

export function DialogB33Header({ subPart, onBack }: DialogB33Record) {
  const words = useWords();
  return <SubTop title={words.titleMySquad} subtitle={fmt(words.sub0Community, subPart)} onBack={onBack} />;
}

/**
 * Title, meta, leading and right are shut out, so the text and mark come from the row. Other Row
 * props may be passed and go before the ones set here.
 */
interface DialogB33RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading' | 'right'> {
  row: SquadRow;
  onOpen?: (row: SquadRow) => void;
}

/**
 * Only a lead of the kind mark is drawn, at a size of 46 that overrides one in the lead. For
 * another kind the expression gives false or undefined, which React draws as nothing. Without
 * onOpen the row gets no press handler at all.
 */
export function DialogB33Row({ row, onOpen, ...rest }: DialogB33RowProps) {
  const { text, meta, lead, leadNode } = row;
  return (
    <Row
      leading={leadNode ?? (lead?.k === 'mark' && <GroupMark {...lead} size={46} />)}
      title={text}
      meta={meta}
      onPress={onOpen && (() => onOpen(row))}
      {...rest}
    />
  );
}

/**
 * Each row's key is its own if it has one, and otherwise its place, so rows that can change order
 * should bring keys.
 */
export const DialogB33Card = ({ rows1 = [], onOpen }: DialogB33Record) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <DialogB33Row key={row.key ?? at} row={row} onOpen={onOpen} />
    ))}
  </Card>
);

/** The design keeps room for a third block. */
export const DialogB33Block3 = () => null;

/**
 * The close callback is wrapped so that the dialog has a function to call even when the record has
 * none. Neither button closes the dialog here; each looks up its handler in the record by name,
 * and that handler has to see to the closing too.
 */
export function DialogB33Block4(props: DialogB33Record) {
  const words = useWords();
  return (
    <ModalDialog
      open={props.dialogOpen ?? false}
      onClose={() => props.onCloseDialog?.()}
      title={fmt(words.dialogTitleWithdraw0, props.dialogTitlePart)}
      body={fmt(
        words.dialogBodyAll0Players,
        props.dialogBodyPart1,
        props.dialogBodyPart2,
        props.dialogBodyPart3,
      )}
    >
      <ButtonStack>
        <Button title={words.actionWithdrawSquad} variant="danger" {...buttonOf(props, 'onWithdrawSquad')} />
        <Button title={words.actionStayIn} variant="quiet" {...buttonOf(props, 'onStayIn')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/** The member's squad under the question whether to withdraw it. */
export const DialogB33 = (record: DialogB33Record) => (
  <>
    <DialogB33Header {...record} />
    <DialogB33Card {...record} />
    <DialogB33Block3 />
    <DialogB33Block4 {...record} />
  </>
);

/**
 * Sample values with the dialog open from the start. The squad's name and slot appear both in the
 * row and in the dialog's parts, and have to be changed in both places.
 */
export const dialogB33Demo: DialogB33Record = {
  subPart: 'Night Cup',
  rows1: [
    {
      text: 'Late Risers',
      meta: 'You are captain · 4 players · Slot 7',
      lead: { k: 'mark', name: 'Late Risers', letters: 'LR', tone: 'violet' },
    },
  ],
  dialogOpen: true,
  dialogTitlePart: 'Late Risers',
  dialogBodyPart1: '4',
  dialogBodyPart2: 'Night Cup',
  dialogBodyPart3: '7',
};

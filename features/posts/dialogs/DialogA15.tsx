import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import type { ButtonProps } from '@/kit/buttons/Button';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { GroupMark } from '@/kit/people/GroupMark';
import { Text } from '@/kit/text/Text';
import { TILE_TONES } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { PostOfDialog } from './PostOfDialog';

type Action = () => void;

/** A group's page on which one member's posts are about to be hidden. */
export interface DialogA15Record {
  /** The group and its community. */
  title?: string;
  subPart?: string;
  /** The member's initials and name, the time of the post, and its words. */
  av?: string;
  h?: string;
  m?: string;
  body?: string;
  dialogOpen?: boolean;
  /** The member's first name. */
  dialogTitlePart?: string;
  dialogBody?: string;
  /** What the confirming button says. */
  hideHisPosts?: string;
  onBack?: Action;
  onHeaderMore?: Action;
  onCloseDialog?: Action;
  onHideHisPosts?: Action;
  onCancel?: Action;
  /** Laid over the settings of the two buttons. */
  buttons?: Partial<Record<'onHideHisPosts' | 'onCancel', Partial<ButtonProps>>>;
}

export function DialogA15Header({ title, subPart, onBack, onHeaderMore }: DialogA15Record) {
  const words = useStrings().convGroupFeedB.dialogA15;
  return (
    <SubTop
      leading={<GroupMark name="MR" letters="MR" tone="blue" size={34} />}
      title={title}
      subtitle={fmt(words.subAskToJoin, subPart)}
      onBack={onBack}
      right={
        onHeaderMore ? (
          <TopButton kitIcon="more" label={words.labelMoreOptions} onPress={onHeaderMore} />
        ) : null
      }
    />
  );
}

export function DialogA15Card({ av, h, m, body }: DialogA15Record) {
  const { tint, ink } = TILE_TONES[useTheme().mode].teal;
  const face = (
    <View style={[styles.face, { backgroundColor: tint }]}>
      <Text weight="extrabold" style={{ color: ink }}>
        {av}
      </Text>
    </View>
  );
  return <PostOfDialog face={face} {...{ h, m, body }} />;
}

/** The design keeps room for a third block. */
export const DialogA15Block3 = () => null;

const nothing = () => undefined;

/** Asks before a member's posts are hidden. */
export function DialogA15Block4(props: DialogA15Record) {
  const { dialogOpen = false, dialogTitlePart, dialogBody, hideHisPosts = '', buttons } = props;
  const { onCloseDialog = nothing, onHideHisPosts, onCancel } = props;
  const words = useStrings().convGroupFeedB.dialogA15;
  return (
    <ModalDialog
      open={dialogOpen}
      onClose={onCloseDialog}
      title={fmt(words.dialogTitleHide0SPosts, dialogTitlePart)}
      body={dialogBody}
    >
      <Button title={hideHisPosts} onPress={onHideHisPosts} {...buttons?.onHideHisPosts} />
      <Button variant="quiet" title={words.actionCancel} onPress={onCancel} {...buttons?.onCancel} />
    </ModalDialog>
  );
}

/** Whether to hide one member's posts, over their group. */
export const DialogA15 = (record: DialogA15Record) => (
  <>
    <DialogA15Header {...record} />
    <DialogA15Card {...record} />
    <DialogA15Block3 />
    <DialogA15Block4 {...record} />
  </>
);

export const dialogA15Demo: DialogA15Record = {
  title: 'Morning runners',
  subPart: 'Riverside Fitness',
  av: 'RK',
  h: 'Rohit Kulkarni',
  m: '8:45 am',
  body: 'Twenty kilometres before breakfast. Again. Easy.',
  dialogOpen: true,
  dialogTitlePart: 'Rohit',
  dialogBody:
    'You won’t see Rohit’s posts or replies in this community. He isn’t told. You can undo it under Me › Privacy.',
  hideHisPosts: 'Hide his posts',
};

const styles = StyleSheet.create({
  face: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import type { ButtonProps } from '@/kit/buttons/Button';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { GroupMark } from '@/kit/people/GroupMark';
import { Img } from '@/kit/pictures/Img';
import { SubTop } from '@/kit/top/SubTop';

import { PostOfDialog } from './PostOfDialog';

type Action = () => void;

/** A group's page on which one's own post is about to be deleted. */
export interface DialogA04Record {
  /** The group and its community. */
  title?: string;
  subPart?: string;
  authorPhoto?: string;
  /** Who wrote the post, when, and its words. */
  h?: string;
  m?: string;
  body?: string;
  dialogOpen?: boolean;
  /** How many comments go with the post. */
  dialogBodyPart?: string;
  /** In place of the dialog's own words, for what is no post with several comments. */
  dialogTitle?: string;
  dialogBody?: string;
  onBack?: Action;
  onCloseDialog?: Action;
  onDeletePost?: Action;
  onKeepIt?: Action;
  /** Laid over the settings of the two buttons. */
  buttons?: Partial<Record<'onDeletePost' | 'onKeepIt', Partial<ButtonProps>>>;
}

export const DialogA04Header = ({ title, subPart, onBack }: DialogA04Record) => (
  <SubTop
    leading={<GroupMark name="MR" letters="MR" tone="blue" size={34} />}
    title={title}
    subtitle={fmt(useStrings().convGroupFeedB.dialogA04.subEveryoneChats, subPart)}
    onBack={onBack}
  />
);

export const DialogA04Card = ({ authorPhoto, h, m, body }: DialogA04Record) => (
  <PostOfDialog
    face={
      authorPhoto ? (
        <Img uri={authorPhoto} w={40} h={40} contentFit="cover" style={{ borderRadius: 20 }} />
      ) : null
    }
    {...{ h, m, body }}
  />
);

/** The design keeps room for a third block. */
export const DialogA04Block3 = () => null;

const nothing = () => undefined;

/** Asks before a post is deleted. */
export function DialogA04Block4(props: DialogA04Record) {
  const {
    dialogOpen = false,
    dialogBodyPart,
    onCloseDialog = nothing,
    onDeletePost,
    onKeepIt,
    buttons,
  } = props;
  const words = useStrings().convGroupFeedB.dialogA04;
  return (
    <ModalDialog
      open={dialogOpen}
      onClose={onCloseDialog}
      title={props.dialogTitle ?? words.dialogTitleDeleteThisPost}
      body={props.dialogBody ?? fmt(words.dialogBodyIts0Comments, dialogBodyPart)}
    >
      <Button
        variant="danger"
        title={words.actionDeletePost}
        onPress={onDeletePost}
        {...buttons?.onDeletePost}
      />
      <Button variant="quiet" title={words.actionKeepIt} onPress={onKeepIt} {...buttons?.onKeepIt} />
    </ModalDialog>
  );
}

/** Whether to delete a post that has comments, over its group. */
export const DialogA04 = (record: DialogA04Record) => (
  <>
    <DialogA04Header {...record} />
    <DialogA04Card {...record} />
    <DialogA04Block3 />
    <DialogA04Block4 {...record} />
  </>
);

export const dialogA04Demo: DialogA04Record = {
  title: 'Morning runners',
  subPart: 'Riverside Fitness',
  authorPhoto: 'people/arjun.webp',
  h: 'You',
  m: 'Today, 7:10 am · 2 comments',
  body: 'Who runs to the old bridge on Sunday?',
  dialogOpen: true,
  dialogBodyPart: '2',
};

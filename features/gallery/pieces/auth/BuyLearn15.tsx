/*
 * Draws the page on which a certificate is checked: a top bar, a line of purpose, a message of
 * success, the facts of the certificate and two buttons. BuyLearn15 passes the same props to the
 * header, the form and the buttons, while the purpose and the message use fixed words alone. The
 * facts arrive ready to show, and presses go straight to the caller's callbacks.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button, type ButtonProps } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { EmptyState } from '@/kit/states/EmptyState';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SubTop } from '@/kit/top/SubTop';
import { TopButton } from '@/kit/buttons/TopButton';

/**
 * One fact of the certificate. Without onEdit its row gets no press handler.
 */
interface Told {
  value: string;
  onEdit?: () => void;
}

export interface BuyLearn15Props {
  /** The certificate's short address. */
  sub: string;
  onClose?: () => void;
  onShare?: () => void;
  givenTo: Told;
  course: Told;
  teacher: Told & { label: string; photo?: string | null };
  finished: Told;
  certificateId: Told;
  onSeeTheCourse: () => void;
  /**
   * Extra props for each of the two buttons at the foot. They are spread last there, so a title or
   * onPress given here replaces the usual one.
   */
  buttons?: { onSeeTheCourse?: Partial<ButtonProps>; onShare?: Partial<ButtonProps> };
}

const useTexts = () => useStrings().convDiscover.buyLearn15;

export function BuyLearn15Header({ sub, onClose, onShare }: BuyLearn15Props) {
  const texts = useTexts();
  // The close and share buttons appear only when their callbacks are given; otherwise their slots
  // stay undefined.
  return (
    <SubTop
      leading={onClose ? <TopButton kitIcon="x" label={texts.labelClose} onPress={onClose} /> : undefined}
      title={texts.titleCertificateCheck}
      subtitle={sub}
      right={
        onShare ? <TopButton kitIcon="shareArrow" label={texts.labelShare} onPress={onShare} /> : undefined
      }
    />
  );
}

export const BuyLearn15Purpose = () => <PurposeLine text={useTexts().purposeAnyoneCanOpen} />;

export function BuyLearn15Empty() {
  const texts = useTexts();
  return (
    <EmptyState
      tone="success"
      icon="bell"
      kitIcon="check"
      title={texts.emptyTitleThisCertificateIs}
      body={texts.emptyBodyZelmoraIssuedIt}
    />
  );
}

export function BuyLearn15Form({ givenTo, course, teacher, finished, certificateId }: BuyLearn15Props) {
  const texts = useTexts();
  // The chevron is off even where onEdit is set, so a row that can be pressed looks like the
  // others. The function reads only value and onEdit, which is why the teacher, with its extra
  // fields, can be passed as it is.
  const row = (label: string, { value, onEdit }: Told) => (
    <FormRow label={label} value={value} onPress={onEdit} chevron={false} />
  );
  // The teacher's row shares a line with the photo, and the View with flex 1 gives it the width
  // that is left. Its label comes with the teacher, while the other rows take theirs from the
  // fixed words.
  return (
    <FormCard>
      {row(texts.labelGivenTo, givenTo)}
      {row(texts.labelCourse, course)}
      <View style={{ flexDirection: 'row', alignItems: 'center', paddingLeft: 14 }}>
        <PersonPhoto name={teacher.value} uri={teacher.photo} size={32} />
        <View style={{ flex: 1 }}>{row(teacher.label, teacher)}</View>
      </View>
      {row(texts.labelFinished, finished)}
      {row(texts.labelCertificateID, certificateId)}
    </FormCard>
  );
}

export function BuyLearn15Block5({ onSeeTheCourse, onShare, buttons }: BuyLearn15Props) {
  const texts = useTexts();
  // The share button here is drawn with or without onShare, while the one in the header depends on
  // it.
  return (
    <ButtonRow>
      <Button
        variant="secondary"
        title={texts.actionSeeTheCourse}
        onPress={onSeeTheCourse}
        {...buttons?.onSeeTheCourse}
      />
      <Button
        variant="secondary"
        title={texts.labelShare}
        kitIcon="shareArrow"
        kitIconSize="s"
        onPress={onShare}
        {...buttons?.onShare}
      />
    </ButtonRow>
  );
}

/** Anyone can check a certificate here. */
export const BuyLearn15 = (props: BuyLearn15Props) => (
  <View>
    <BuyLearn15Header {...props} />
    <BuyLearn15Purpose />
    <BuyLearn15Empty />
    <BuyLearn15Form {...props} />
    <BuyLearn15Block5 {...props} />
  </View>
);

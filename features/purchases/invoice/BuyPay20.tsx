/*
 * Holds the visual parts of the access check, without any fetching or decisions about state. Texts
 * come from the string tables, while rows and handlers come in through one shared props type. The
 * parts are exported separately so that a screen can place and leave out each one, as AccessCheck
 * does; BuyPay20 stacks them all.
 */
import { StyleSheet } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { type DesignButtons, buttonOf } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The three names are handler props and also the keys under buttons, where a caller sets things
 * such as loading or another title for that button.
 */
export interface BuyPay20Props extends DesignButtons<
  'onGetHelpWithTheGroup' | 'onCheckAgain' | 'onOpenCourse'
> {
  /**
   * Filled into the subtitle; AccessCheck gives the community's name, or the invoice title when it
   * has none.
   */
  subPart: string;
  onBack?: () => void;
  /** The checked things. */
  rows1: readonly RowItem[];
  /**
   * AccessCheck leaves this out, so its rows get no press handler.
   */
  onOpen?: (row: RowItem) => void;
}

export function BuyPay20Header({ subPart, onBack }: BuyPay20Props) {
  const words = useStrings().convMoneyB.buyPay20;
  return (
    <SubTop
      title={words.titleCheckMyAccess}
      subtitle={fmt(words.subPurchases0, subPart)}
      line={false}
      maxWidth={ONE_COLUMN_MAX}
      onBack={onBack}
    />
  );
}

export const BuyPay20Purpose = () => (
  <PurposeLine text={useStrings().convMoneyB.buyPay20.purposeWeCheckEach} />
);

export const BuyPay20Card = ({ rows1, onOpen }: BuyPay20Props) => (
  <DesignRows rows={rows1} onOpen={onOpen} wrap />
);

/**
 * Takes no props and cannot tell whether it applies. The caller has to show it only when something
 * was really fixed.
 */
export function BuyPay20Note() {
  const words = useStrings().convMoneyB.buyPay20;
  return <Note kitIcon="info" title={words.noteTitleFixed} text={words.noteMeansItOpened} />;
}

/**
 * Meant for what is still closed after a repair; AccessCheck mounts it only for the verdict
 * 'missing'.
 */
export function BuyPay20Card2(props: BuyPay20Props) {
  const words = useStrings().convMoneyB.buyPay20;
  return (
    <Card style={styles.help}>
      <Text weight="bold" numberOfLines={1}>
        {words.hReportWhatSStill}
      </Text>
      <Text variant="m">{words.mWeSendSupport}</Text>
      <Button
        variant="secondary"
        small
        kitIcon="help"
        kitIconSize="s"
        title={words.actionGetHelpWith}
        {...buttonOf(props, 'onGetHelpWithTheGroup')}
      />
    </Card>
  );
}

/**
 * What buttonOf returns is spread after the default title, so a caller's title can win.
 * AccessCheck needs that order to turn the course button into one for the purchases; with the
 * title last, the button would still promise a course.
 */
export function BuyPay20ActionBar(props: BuyPay20Props) {
  const words = useStrings().convMoneyB.buyPay20;
  return (
    <ActionBar bottomInset={useSafeBottom()}>
      <ButtonRow>
        <Button variant="secondary" title={words.actionCheckAgain} {...buttonOf(props, 'onCheckAgain')} />
        <Button title={words.actionOpenCourse} {...buttonOf(props, 'onOpenCourse')} />
      </ButtonRow>
    </ActionBar>
  );
}

/** The result of an access check, with all its parts. */
export const BuyPay20 = (props: BuyPay20Props) => (
  <>
    <BuyPay20Header {...props} />
    <BuyPay20Purpose />
    <BuyPay20Card {...props} />
    <BuyPay20Note />
    <BuyPay20Card2 {...props} />
    <BuyPay20ActionBar {...props} />
  </>
);

/**
 * Sample props with one row each for received, fixed and missing. No handlers are set, which the
 * type allows.
 */
export const buyPay20Demo: BuyPay20Props = {
  subPart: 'Riverside Runners',
  rows1: [
    {
      text: 'Payment',
      meta: '₹1,499 · 12 Nov · UPI',
      lead: { k: 'io', dir: 'in', icon: 'check' },
      ends: [{ k: 'tag-green', text: 'Received' }],
    },
    {
      text: 'Your first half marathon',
      meta: 'Was stuck, open now',
      lead: { k: 'io', dir: 'in', icon: 'book' },
      ends: [{ k: 'tag-green', text: 'Fixed' }],
    },
    {
      text: '10K squad',
      meta: 'Still not open',
      lead: { k: 'io', dir: 'out', icon: 'alert' },
      ends: [{ k: 'tag-red', text: 'Missing' }],
    },
  ],
};

const styles = StyleSheet.create({ help: { gap: 8, borderRadius: 18 } });

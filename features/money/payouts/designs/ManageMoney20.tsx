import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { MoneyHead } from '../../designs/MoneyHead';

export interface ManageMoney20Record extends DesignButtons<'onUseABankAccountInstead'> {
  subPart: string;
  onBack?: () => void;
  purposePart: string;
  mPart: string;
  uPIIDValue: string;
  onEditUPIID?: () => void;
  nameAtTheBankValue: string;
  onEditNameAtTheBank?: () => void;
  steps: readonly StepItem[];
  onStep?: (at: number) => void;
}

type Kind = 'bank' | 'upi';

const useWords = () => useStrings().convMoney.manageMoney20;

export function ManageMoney20Header({ subPart, onBack }: ManageMoney20Record) {
  const words = useWords();
  return (
    <MoneyHead title={words.titlePayoutAccount} sub={words.subMoney0} subPart={subPart} onBack={onBack} />
  );
}

export const ManageMoney20Purpose = ({ purposePart }: Pick<ManageMoney20Record, 'purposePart'>) => (
  <PurposeLine text={fmt(useWords().purposeZelmoraPaysYou, purposePart)} />
);
purposeBlock(ManageMoney20Purpose);

interface KindBoxProps {
  title: string;
  meta: string;
  on: boolean;
  onPress?: () => void;
}

function KindBox({ title, meta, on, onPress }: KindBoxProps) {
  const { c } = useTheme();
  const look = on ? c.shadow.button !== 'none' && { boxShadow: c.shadow.button } : surfaceOf(c, false);
  const body = (
    <>
      {on ? <Grad colors={c.select} radius={14} /> : null}
      <View
        style={[
          styles.mark,
          on ? [styles.chosen, { backgroundColor: '#FFFFFF' }] : { backgroundColor: c.track },
        ]}
      />
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('name'), { color: on ? '#FFFFFF' : c.ink }]}>
          {title}
        </Text>
        <Text
          numberOfLines={1}
          style={[typeStyle('meta'), { color: on ? 'rgba(255, 255, 255, 0.88)' : c.meta }]}
        >
          {meta}
        </Text>
      </View>
    </>
  );
  if (!onPress) return <View style={[styles.box, look]}>{body}</View>;
  return (
    <Press
      role="radio"
      feel="wide"
      accessibilityState={{ checked: on }}
      aria-label={title}
      onPress={onPress}
      style={[styles.box, look]}
    >
      {body}
    </Press>
  );
}

interface AccountKindsProps {
  kind: Kind;
  /** How much UPI takes in a day. */
  limit: string;
  onKind?: (kind: Kind) => void;
}

/** Money goes to a bank account or to a UPI ID. */
export function AccountKinds({ kind, limit, onKind }: AccountKindsProps) {
  const words = useWords();
  return (
    <View role={onKind && 'radiogroup'} style={{ gap: 10 }}>
      <KindBox
        title={words.hBankAccount}
        meta={words.mNextWorkingDay}
        on={kind === 'bank'}
        onPress={onKind && (() => onKind('bank'))}
      />
      <KindBox
        title={words.hUPIID}
        meta={fmt(words.mSameDayUp, limit)}
        on={kind === 'upi'}
        onPress={onKind && (() => onKind('upi'))}
      />
    </View>
  );
}

export const ManageMoney20Block3 = ({ mPart }: ManageMoney20Record) => (
  <AccountKinds kind="upi" limit={mPart} />
);

export const ManageMoney20Block4 = () => <SectionLabel text={useWords().hUPIID} />;

export function ManageMoney20Form(props: ManageMoney20Record) {
  const words = useWords();
  return (
    <FormCard>
      <FormRow chevron={false} label={words.hUPIID} value={props.uPIIDValue} onPress={props.onEditUPIID} />
      <FormRow
        chevron={false}
        label={words.labelNameAtThe}
        hint={words.helpMustMatchYour}
        value={props.nameAtTheBankValue}
        onPress={props.onEditNameAtTheBank}
      />
    </FormCard>
  );
}

export function ManageMoney20Section1({ steps, onStep }: Pick<ManageMoney20Record, 'steps' | 'onStep'>) {
  const { c } = useTheme();
  return (
    <View>
      <SectionLabel text={useWords().sectionWhereItIs} />
      <View style={[styles.steps, surfaceOf(c, false)]}>
        <StepLine steps={stepsOf(steps, onStep)} flushEnd />
      </View>
    </View>
  );
}

export const ManageMoney20ActionBar = (props: ManageMoney20Record) => (
  <ActionBar>
    <ButtonRow>
      <Button
        variant="secondary"
        title={useWords().actionUseABank}
        {...buttonOf(props, 'onUseABankAccountInstead')}
      />
    </ButtonRow>
  </ActionBar>
);

/** A UPI ID as the payout account, and how far its check has come. */
export const ManageMoney20 = (props: ManageMoney20Record) => (
  <View>
    <ManageMoney20Header {...props} />
    <ManageMoney20Purpose {...props} />
    <ManageMoney20Block3 {...props} />
    <ManageMoney20Block4 />
    <ManageMoney20Form {...props} />
    <ManageMoney20Section1 {...props} />
    <ManageMoney20ActionBar {...props} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  mark: { width: 22, height: 22, borderRadius: 11 },
  chosen: { boxShadow: 'inset 0 0 0 6px rgb(233, 162, 88)' },
  words: { flex: 1, minWidth: 0 },
  steps: { padding: 14, borderRadius: 18, borderCurve: 'continuous' },
});

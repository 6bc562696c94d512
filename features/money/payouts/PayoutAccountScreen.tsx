/*
 * Lets a community's creator see the payout account, enter a bank or UPI account and save it with
 * a proof of identity. The screen first settles who is looking and loads the earnings summary,
 * then hands both on to the form. Submitting runs in a fixed order: check the fields, read the
 * summary afresh, ask for confirmation if an account exists, then save. The form owns the field
 * state, and the inputs report partial changes back to it. A failed save is kept in state, because
 * the proof field reads it.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import { useProof } from '@/auth/proof/useProof';
import type { EarningsSummary } from '@/contract/earnings';
import { ApiError } from '@/core/api/ApiError';
import { platformTime } from '@/core/clock/platformTime';
import { useMay } from '@/core/communities/useMay';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { fmt } from '@/core/format/fmt';
import { goesOutPaise } from '@/core/format/ledgerLines';
import { wholeRupees } from '@/core/format/money';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useIfscBank } from '@/core/queries/creators';
import { earningsQuery } from '@/core/queries/earnings';
import { useMutation } from '@/core/writes/useMutation';
import { GstNumber } from '@/features/compliance/GstNumber';
import { ManagePage } from '@/features/studio/ManagePage';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { TextField } from '@/kit/fields/TextField';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useKeepTabBar } from '@/shell/tabs/useKeepTabBar';
import { useRouterHere } from '@/shell/useRouterHere';

import { OwnerOnly } from '../earnings/EarningsScreen';
import { payoutDay } from '../earnings/NextPayout';
import { type AccountFields, EMPTY, firstRunAfter, wrongFields } from './accountForm';
import { AccountNow } from './AccountNow';
import { DialogE20Block5 as AskToChangeAccount } from './designs/DialogE20';
import { AccountKinds } from './designs/ManageMoney20';
import { useSaveAccount } from './useSaveAccount';

/** Where the creator's money goes, and how to change that. */
export function PayoutAccountScreen() {
  useKeepTabBar('studio');
  const { id } = useCommunityParams();
  const {
    convMoney,
    manageTab: { home },
  } = useStrings();
  const { query } = useMyCommunities();
  const isCreator = useMay(id)('creator');
  // The summary is also requested while membership is still unknown, so the two loads run side by
  // side. Once the communities have loaded and the viewer is not the creator, the query is
  // switched off.
  const summary = useQuery({ ...earningsQuery(), enabled: isCreator || !query.isSuccess });
  // This has to come before the summary is used: a summary fetched early, or already cached, would
  // otherwise open the form for someone who is not the creator.
  if (query.isSuccess && !isCreator) return <OwnerOnly communityId={id} />;
  if (summary.data) return <AccountForm communityId={id} e={summary.data} />;
  return (
    <ManagePageLoading
      title={convMoney.dialogE20.titlePayoutAccount}
      communityId={id}
      section={home.money}
      error={summary.error}
      onRetry={() => void summary.refetch()}
    />
  );
}

function AccountForm({ communityId, e }: { communityId: string; e: EarningsSummary }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const {
    convMoney,
    earnings,
    manageTab: { home },
    phoneSelf,
  } = useStrings();
  const hindi = useLocale() === 'hi';
  const words = earnings.payout.account;
  const [fields, setFields] = useState<AccountFields>(EMPTY);
  const [wasTried, setTried] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const [failure, setFailure] = useState<Error>();
  // Read once when the form mounts, so the payout date worked out for the dialog does not shift
  // from one render to the next.
  const [now] = useState(() => platformTime());
  // The kind is blanked for the guard, so switching between bank and UPI looks the same to it;
  // what is typed in the other fields is what it gets to compare.
  const { release } = useLeaveGuard({ ...fields, kind: null });
  const proof = useProof(failure);
  // Nothing is marked wrong before the first attempt to save. After that the list is worked out
  // anew on each render, so an error goes away as soon as its field is right.
  const wrong = wasTried ? wrongFields(fields) : [];
  const save = useSaveAccount({
    before: e.payoutAccount?.addedAt,
    prove: proof.body,
    onSuccess() {
      // The guard is released before navigating, since the typed fields are still in state and
      // would otherwise count as unsaved.
      release();
      showToast(words.saved, { icon: 'check', tone: 'done' });
      if (router.canGoBack()) router.back();
      else router.replace({ pathname: '/community/[id]/earnings', params: { id: communityId } });
    },
    onError(error) {
      // Stored so that the next render passes it to `useProof`, which is how the proof field
      // learns of the failure.
      setFailure(error);
      // The password's own field tells what is wrong with it.
      if (!(error instanceof ApiError && error.code.endsWith('password_wrong')))
        showToast(error, { tone: 'failed' });
    },
  });
  // While the new account is on its way the summary shows it already: the question is about the one before.
  const [had, setHad] = useState(e.payoutAccount !== null);
  // It may have been added on another phone since this page was read.
  const look = useMutation({
    // A stale time of zero makes this go to the network even when a summary is cached; a cached
    // one could not reveal an account added elsewhere.
    mutationFn: () => client.fetchQuery({ ...earningsQuery(), staleTime: 0 }),
    onSuccess({ payoutAccount }) {
      setHad(payoutAccount !== null);
      // An existing account is replaced only after the dialog is confirmed. With none there is
      // nothing to ask about, and the save starts at once.
      if (payoutAccount) setAsking(true);
      else send();
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const send = () => save.mutate(fields);
  function submit() {
    setTried(true);
    // Checks the fields directly, because `wrong` still holds the value of this render and is
    // empty on the first attempt. The save itself starts later, from `look` or from the dialog.
    if (wrongFields(fields).length === 0) look.mutate();
  }
  const change = (more: Partial<AccountFields>) => setFields((old) => ({ ...old, ...more }));
  const waits = wholeRupees(goesOutPaise(e));
  // Both go into the date the dialog names. With a pause of 3 days and the next run 2 days away,
  // that run falls inside the pause, so the date moves a week on, to 9 days from now; a run 5 days
  // away would stand.
  const { pauseDays, nextRunAt } = e.payout;
  return (
    <View style={{ flex: 1 }}>
      <ManagePage
        title={convMoney.dialogE20.titlePayoutAccount}
        communityId={communityId}
        section={home.money}
        purpose={goesOutPaise(e) > 0 ? fmt(convMoney.dialogE20.purposeZelmoraPaysYou, waits) : null}
        footer={
          <ActionBar>
            <Button
              title={words.save}
              loading={look.isPending || save.isPending}
              whyNot={!proof.ready && (proof.mode === 'none' ? phoneSelf.setPassword : words.needsPassword)}
              onPress={submit}
            />
          </ActionBar>
        }
      >
        {e.payoutAccount ? <AccountNow account={e.payoutAccount} e={e} /> : null}
        <SectionLabel text={words.tax} />
        <GstNumber />
        <SectionLabel text={had ? words.replace : words.add} />
        <View style={{ gap: 12 }}>
          {proof.mode === 'none' ? proof.field : null}
          <AccountKinds
            kind={fields.kind}
            limit={wholeRupees(1_00_000_00)}
            onKind={(kind) => change({ kind })}
          />
          <FormCard>
            <AccountInputs fields={fields} wrong={wrong} onChange={change} />
            {proof.mode === 'none' ? null : proof.field}
          </FormCard>
        </View>
      </ManagePage>
      <AskToChangeAccount
        dialogOpen={isAsking}
        dialogBodyPart1={pauseDays}
        dialogBodyPart2={payoutDay(firstRunAfter(nextRunAt, pauseDays, now), hindi)}
        dialogBodyPart3={waits}
        onChangeAccount={() => {
          // Closed before sending, so the progress shows on the save button and the dialog cannot
          // be confirmed twice.
          setAsking(false);
          send();
        }}
        onKeepTheOldOne={() => setAsking(false)}
        onCloseDialog={() => setAsking(false)}
      />
    </View>
  );
}

interface AccountInputsProps {
  fields: AccountFields;
  wrong: ReturnType<typeof wrongFields>;
  onChange: (more: Partial<AccountFields>) => void;
}

/**
 * Both kinds share one `fields` object, so text typed for one kind survives a switch to the other.
 * It cannot block saving there, as `wrongFields` passes the fields that the chosen kind does not
 * use.
 */
function AccountInputs({ fields, wrong, onChange }: AccountInputsProps) {
  const { convMoney, earnings } = useStrings();
  const words = earnings.payout.account;
  // Called ahead of the UPI return because hooks must run in the same order on each render. The
  // bank found replaces the general hint under the IFSC field.
  const bank = useIfscBank(fields.ifsc);
  // Built once for both layouts: it comes last for UPI and first for a bank account.
  const holder = (
    <TextField
      label={words.holder}
      value={fields.holder}
      autoComplete="name"
      autoCapitalize="words"
      hint={convMoney.manageMoney20.helpMustMatchYour}
      error={wrong.includes('holder') ? words.holderWrong : null}
      onChangeText={(text) => onChange({ holder: text })}
    />
  );
  if (fields.kind === 'upi') {
    return (
      <>
        <TextField
          label={words.upi}
          value={fields.upi}
          placeholder="name@bank"
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          error={wrong.includes('upi') ? words.upiWrong : null}
          onChangeText={(text) => onChange({ upi: text })}
        />
        {holder}
      </>
    );
  }
  return (
    <>
      {holder}
      <TextField
        label={words.number}
        value={fields.number}
        keyboardType="number-pad"
        autoComplete="off"
        error={wrong.includes('number') ? words.numberWrong : null}
        onChangeText={(text) => onChange({ number: text })}
      />
      <TextField
        label={words.ifsc}
        value={fields.ifsc}
        placeholder="HDFC0000128"
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="off"
        maxLength={13}
        hint={bank ?? words.ifscHint}
        error={wrong.includes('ifsc') ? words.ifscWrong : null}
        onChangeText={(text) => onChange({ ifsc: text })}
      />
    </>
  );
}

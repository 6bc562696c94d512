/*
 * Lists the creator's own credentials from one cached query and lets them withdraw those that are
 * not verified. Each credential becomes a row keyed by its id; a press on the row's action opens a
 * dialog, and confirming there sends the DELETE. The list is never edited in place: once the
 * request settles the query is invalidated, and the rows are derived again from the fresh answer.
 * The footer button leads to the form for a new credential.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Credential } from '@/contract/credentials';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { fmt } from '@/core/format/fmt';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { myCredentialsQuery } from '@/core/queries/credentials';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem, RowLead } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';

import { useCreatorCommunity } from '../useCreatorCommunity';

/**
 * Typed by the contract's status union, so a status added there does not compile here until it has
 * a tile.
 */
const LEADS: Record<Credential['status'], RowLead> = {
  pending: { k: 'tile', icon: 'clock', tone: 'blue' },
  verified: { k: 'tile', icon: 'certificate', tone: 'green' },
  rejected: { k: 'tile', icon: 'alert', tone: 'red' },
  expired: { k: 'tile', icon: 'alert', tone: 'gold' },
};

/** What a creator has sent to prove their profession, and how far its check is. */
export function Credentials() {
  const router = useRouter();
  const { convMeB, credentials } = useStrings();
  const words = credentials.list;
  const design = convMeB.dialogE19;
  const client = useQueryClient();
  const query = useQuery(myCredentialsQuery());
  const withdraw = useMutation({
    mutationFn: (credentialId: string) =>
      answerOf(api.DELETE('/v1/me/credentials/{credentialId}', { params: { path: { credentialId } } })),
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Runs after a failure as well as a success, so a withdrawal that was refused also brings the
    // list back in line with the server.
    onSettled: () => client.invalidateQueries({ queryKey: myCredentialsQuery().queryKey }),
  });
  const askToWithdraw = ({ key, text }: RowItem) => {
    // A row carries no status, so it is looked up again by id. Anything but pending counts as
    // checked: a rejected credential gets the `withdrawn` text, a pending one the text about the
    // review stopping.
    const isChecked = query.data?.credentials.some(({ id, status }) => id === key && status !== 'pending');
    showDialog({
      title: fmt(design.dialogTitleWithdraw0, text),
      message: isChecked ? words.withdrawn : design.dialogBodyWeStopReviewing,
      buttons: [
        { label: design.actionWithdraw, kind: 'danger', onPress: () => withdraw.mutate(key!) },
        { label: design.actionKeepIt, kind: 'quiet' },
      ],
    });
  };
  // Verified rows show the number and, if there is one, the end date; the others show their status
  // in words. Falsy parts are filtered out before the join, so a verified 'AB12' without an end
  // date reads 'AB12' with no trailing dot. Only rows that are not verified get an action, so
  // `askToWithdraw` is not offered for a verified one.
  const rows = (query.data?.credentials ?? []).map(({ id, type, number, status, validUntil }): RowItem => ({
    key: id,
    text: credentials.types[type],
    meta: [
      status === 'verified' ? number : words.status[status],
      status === 'verified' && validUntil && words.until(shortDate(validUntil)),
    ]
      .filter(Boolean)
      .join(' · '),
    lead: LEADS[status],
    ends: status === 'verified' ? [{ k: 'tag-green', text: words.status.verified }] : [],
    ...(status !== 'verified' && { action: { label: design.actionWithdraw } }),
  }));
  // No rows can also mean that the query is loading or has failed, so that branch hands over the
  // query and not just the empty text.
  return (
    <ManagePage
      communityId={useCreatorCommunity()?.id}
      purpose={design.purposeProofOfYour}
      footer={
        <ActionBar>
          <Button title={words.add} onPress={() => router.push(toHref('/credentials/new'))} />
        </ActionBar>
      }
    >
      {rows.length ? (
        <Card kind="list">
          {rows.map((row) => (
            <DesignRow key={row.key} row={row} onAction={askToWithdraw} />
          ))}
        </Card>
      ) : (
        <ListState query={query} empty={<EmptyState kitIcon="certificate" title={words.none} />} />
      )}
    </ManagePage>
  );
}

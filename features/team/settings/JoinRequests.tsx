/*
 * Lists the people who ask to join a group and lets each be approved or rejected. The query brings
 * the whole list, of which a first part is drawn and more on request. A press travels from a card
 * through `onDecide` to one mutation shared by the cards, and a card leaves once the query's data
 * no longer holds its request.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { JoinRequest } from '@/contract/members';
import { useStrings } from '@/core/locale/useStrings';
import { groupRequestsQuery } from '@/core/queries/members';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { StillRows } from '@/kit/press/StillRows';
import { Row } from '@/kit/rows/Row';
import { ReadFailed } from '@/kit/states/ReadFailed';

import { useDecideRequest } from '@/features/moderation/acts/useDecideRequest';
import type { GroupToolProps } from '../useGroupTool';

/** The settings stand below: hundreds who ask must not bury them. */
const AT_ONCE = 10;

/** Who waits to be let in. */
export function JoinRequests({ communityId, groupId }: GroupToolProps) {
  const { groupSettings: words, common } = useStrings();
  const [most, setMost] = useState(AT_ONCE);
  // Fetches on every mount, even if the cached list still counts as fresh, since others may have
  // decided in the meantime.
  const query = useQuery({ ...groupRequestsQuery(communityId, groupId), refetchOnMount: 'always' });
  const decide = useDecideRequest(communityId, groupId);
  // Covers loading, an empty list and a failed read without data; only the failure shows anything.
  // If a later fetch fails while rows are cached, the rows stay.
  if (!query.data?.length)
    return query.isError ? <ReadFailed tight error={query.error} onRetry={query.refetch} /> : null;
  const shown = query.data.slice(0, most);
  // Only an approval is confirmed with a toast; a rejection that succeeds passes without one.
  const onDecide = ({ id, displayName, alias }: JoinRequest, approve: boolean) =>
    decide.mutate(
      { id, approve },
      { onSuccess: () => approve && showToast(words.approved(displayName || alias)) },
    );
  // The label counts everybody who waits, not just the cards drawn: with 25 requests it gets 25
  // over ten cards. `StillRows` is given the ids of the drawn rows, so that a change among them
  // can be told from a mere redraw.
  return (
    <View>
      <SectionLabel first text={words.requests} count={query.data.length} />
      <StillRows rows={shown.map(({ id }) => id)}>
        <View role="list" style={styles.list}>
          {shown.map((request) => (
            <RequestCard
              key={request.id}
              request={request}
              busy={decide.isPending && decide.variables.id === request.id}
              onDecide={onDecide}
            />
          ))}
        </View>
      </StillRows>
      {query.data.length > most ? (
        <Button variant="quiet" title={common.more} onPress={() => setMost(most + AT_ONCE)} />
      ) : null}
    </View>
  );
}

interface RequestCardProps {
  request: JoinRequest;
  /**
   * Set from the id in the running decision, so the other cards keep their buttons enabled.
   */
  busy: boolean;
  onDecide: (request: JoinRequest, approve: boolean) => void;
}

function RequestCard({ request, busy, onDecide }: RequestCardProps) {
  const { approve, reject } = useStrings().groupSettings;
  // An empty display name falls back to the alias too, which `??` would not do.
  const name = request.displayName || request.alias;
  return (
    <Card kind="list" role="listitem" aria-label={name}>
      <Row
        wrap
        topAligned
        leading={<PersonPhoto name={name} />}
        title={name}
        meta={request.answer ?? undefined}
      />
      <View style={styles.buttons}>
        <Button
          variant="mini"
          miniTone="p"
          title={approve}
          disabled={busy}
          onPress={() => onDecide(request, true)}
        />
        <Button
          variant="mini"
          miniTone="d"
          title={reject}
          disabled={busy}
          onPress={() => onDecide(request, false)}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingLeft: 64, paddingBottom: 12 },
});

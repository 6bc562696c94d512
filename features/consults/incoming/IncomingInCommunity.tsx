/*
 * Shows a creator a card for one waiting member of one community, to pick up or put off. The
 * waiting list comes from a hook, and the ids put off are kept here and skipped in it. Putting one
 * off brings up the next, if there is one. Picking up goes through the shared accept mutation, and
 * the card itself keeps no result of it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ConsultSession } from '@/contract/consults';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Arrive } from '@/kit/motion/Arrive';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { useAccept } from '../queue/useAccept';
import { useWaiting } from './useWaiting';

/** The member who has waited longest in one community that I run. */
export function IncomingInCommunity({ community }: { community: MyCommunity }) {
  // Kept in this component only: nobody is told that a request was put off, and it can show again
  // once the component has been unmounted.
  const [later, setLater] = useState<readonly string[]>([]);
  // Takes the first request not put off, so the list's order decides who is shown. With A, B and C
  // waiting and A put off, B comes up; when all are put off, nothing is drawn.
  const waiting = useWaiting(community.id).find(({ id }) => !later.includes(id));
  if (!waiting) return null;
  // The id as key makes React build a new card for the next member, so the arrival plays again and
  // a pending state doesn't carry over. The updater form adds to the latest list, so quick presses
  // don't lose an id.
  return (
    <View key={waiting.id} style={styles.place}>
      <Arrive index={0}>
        <RequestCard
          community={community}
          session={waiting}
          onLater={() => setLater((ids) => [...ids, waiting.id])}
        />
      </Arrive>
    </View>
  );
}

interface RequestCardProps {
  community: MyCommunity;
  session: ConsultSession;
  onLater: () => void;
}

/**
 * One request with its two answers. The card stays until the waiting list drops the session or the
 * member is put off.
 */
function RequestCard({ community, session, onLater }: RequestCardProps) {
  const { c } = useTheme();
  const { home, convConsult } = useStrings();
  // While the request to accept is under way its button shows as loading; "not now" remains open
  // to press.
  const accept = useAccept(community.id);
  const { member, opening } = session;
  // A member without a name is shown by alias, in the photo's place as well as in the text.
  const name = member.name ?? member.alias;
  // An opening of nothing but spaces is left out rather than leaving a gap, and a long one is cut
  // at three lines to keep both buttons within reach. The live region lets screen readers tell of
  // a request that comes up while the creator is on another page.
  return (
    <View
      aria-live="polite"
      style={[styles.card, { backgroundColor: c.popup, boxShadow: c.shadow.toast, borderColor: c.hairline }]}
    >
      <View style={styles.who}>
        <PersonPhoto name={name} uri={publicAssetUrl(member.avatarKey)} size={44} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
            {home.consultIncoming(name)}
          </Text>
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {community.name}
          </Text>
        </View>
      </View>
      {opening?.trim() ? (
        <Text numberOfLines={3} style={[typeStyle('body'), { color: c.ink2 }]}>
          {opening.trim()}
        </Text>
      ) : null}
      <ButtonRow>
        <Button small variant="secondary" on="card" title={convConsult.chat.notNow} onPress={onLater} />
        <Button
          small
          title={home.consultPickUp}
          loading={accept.isPending}
          onPress={() => accept.mutate(session.id)}
        />
      </ButtonRow>
    </View>
  );
}

/**
 * The card fills a phone's width but stops at 460, so that it doesn't stretch across a wide
 * window.
 */
const styles = StyleSheet.create({
  place: { width: '100%', maxWidth: 460 },
  card: { gap: 12, padding: 14, borderRadius: 22, borderCurve: 'continuous', borderWidth: 1 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});

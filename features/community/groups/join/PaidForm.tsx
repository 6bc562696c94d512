/*
 * Presents a paid group before purchase: price, seats taken, perks and the facts about buying.
 * Nothing is charged here; the main button replaces this page with the group's chat, passing the
 * same flag that JoinForm sets when payment is required. Someone who already holds a plan gets
 * that plan's button and note in place of the offer.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Group, GroupPrice } from '@/contract/group';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { GroupFacts } from '@/features/payments/buy/GroupFacts';
import { useHeldPlan } from '@/features/payments/useHeldPlan';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { GroupMark } from '@/kit/people/GroupMark';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { GroupFrame } from '../GroupFrame';
import { groupHref } from '../groupHref';
import { RoundIc } from '../RoundIc';
import type { GroupPage } from '../useGroupPage';
import { isFull } from './standing';

/** What a paid group costs and holds. The paying itself happens over its chat. */
export function PaidForm({ page, group, price }: { page: GroupPage; group: Group; price: GroupPrice }) {
  const { community, chat } = useStrings();
  const words = community.paidGroup;
  const router = useRouter();
  // A mastermind's seats take precedence over the member cap. Null means there is no limit to
  // show, and then the bar and the number of free seats are left out.
  const cap = group.mastermind?.seats ?? group.memberCap ?? null;
  // Clamped so that an overfilled group still gives sensible figures. With a cap of 20 and 23
  // members, taken is 20, which leaves 0 seats and a bar at 1 instead of -3 and 1.15.
  const taken = cap ? Math.min(group.memberCount, cap) : 0;
  const amount = rupees(price.pricePaise);
  // A price without an interval gets no period after the amount. The headline prefers the wording
  // of perWords and falls back to this one.
  const per = price.interval ? words.per(price.interval) : '';
  // Missing perks become an empty list, and the whole section is then skipped.
  const perks = group.settings.inside ?? [];
  const full = isFull(group);
  // A held plan outranks a full group: its own action stays available, while the disabled button
  // and the note about being full are not shown.
  const held = useHeldPlan(group.productId);
  // Perks are plain texts that may repeat, so their place in the list serves as the key. The facts
  // need the community and are left out until it is there.
  return (
    <GroupFrame
      title={group.name}
      sub={words.sub(page.communityName)}
      leading={<GroupMark name={group.name} size={34} tone="gold" icon="lock" />}
      foot={
        held ? (
          <Button title={held.title} onPress={held.open} />
        ) : (
          <Button
            title={full ? chat.full.word : words.join(amount, per)}
            disabled={full}
            onPress={() => router.replace(groupHref(page.communityId, group.id, true))}
          />
        )
      }
    >
      <Card style={styles.card}>
        <View style={styles.head}>
          <PersonPhoto
            name={page.creatorName}
            uri={publicAssetUrl(page.community?.creatorAvatarKey)}
            size={48}
          />
          <View style={styles.words}>
            <Text variant="t20">{words.price(amount, words.perWords(price.interval ?? '') || per)}</Text>
            <Text variant="m">
              {words.meta(page.creatorFirst, group.memberCount, cap ? cap - taken : null)}
            </Text>
          </View>
        </View>
        {group.description ? (
          <Text variant="body" tone="muted">
            {group.description}
          </Text>
        ) : null}
        {cap ? (
          <View style={styles.seats}>
            <ProgressBar value={taken / cap} tone="scarce" accessibilityLabel={words.taken(taken, cap)} />
            <Text variant="m">{words.taken(taken, cap)}</Text>
          </View>
        ) : null}
      </Card>
      {perks.length > 0 ? (
        <View style={styles.perks}>
          <SectionLabel first text={words.inside} />
          <Card kind="list" divided>
            {perks.map((perk, at) => (
              <Row key={at} wrap leading={<RoundIc icon="check" tone="green" />} title={perk} />
            ))}
          </Card>
        </View>
      ) : null}
      {held ? <Note kitIcon="info" text={held.note} /> : null}
      {full && !held ? <Note kitIcon="info" tone="gold" text={chat.full.body} /> : null}
      {page.community ? <GroupFacts community={page.community} groupId={group.id} /> : null}
      <Note kitIcon="info" text={words.cancelNote} />
    </GroupFrame>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 2 },
  seats: { gap: 6 },
  perks: { marginTop: 8 },
});

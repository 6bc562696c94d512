/*
 * Holds the building blocks that the tournament pages put together: result rows, prizes and rules,
 * the facts about play, the cover, the room, copyable values and a pointer to the next tournament.
 * Most get the tournament's data from their caller, while the cover and the room run their own
 * queries. Parts without content draw nothing, so callers can place them without checking first.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { BracketRound, Tournament } from '@/contract/tournaments';
import { dayMonth } from '@/core/format/dates/dayWords';
import { shortDateTime } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { communityQuery } from '@/core/queries/community';
import { tournamentRoomQuery } from '@/core/queries/tournaments';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { TournamentIds } from '../tournamentCalls';
import { isRegistrationOpen, ruleRows } from '../tournamentRules';
import { bracketRows } from './bracketRows';

interface BracketProps {
  bracket: readonly BracketRound[];
  /**
   * The reader's squad, or null where no row is to be marked as theirs.
   */
  squadName: string | null;
}

export function BracketRows({ bracket, squadName }: BracketProps) {
  const { c } = useTheme();
  const words = useStrings().tournaments;
  // bracketRows turns the rounds into one flat list, the final first. If Red lost the final to
  // Blue, a reader from Red gets a row titled Red that says whom they lost to, with a check;
  // others get Blue, whom it won over, and the solid trophy. An undecided match has neither lostTo
  // nor wonOver, so its meta is the round alone.
  return (
    <Card kind="list" divided>
      {bracketRows(bracket, squadName).map(({ title, round, lostTo, wonOver, isMine, isWon }, at) => (
        <Row
          key={at}
          leading={<KitTile round size={36} icon={isWon ? 'trophy' : 'check'} tone="gold" solid={isWon} />}
          title={
            isMine ? (
              <View style={styles.title}>
                <Text numberOfLines={1} style={[typeStyle('row'), styles.shrinks, { color: c.ink }]}>
                  {title}
                </Text>
                <Tag tone="soft" label={words.youTag} />
              </View>
            ) : (
              title
            )
          }
          meta={[round, lostTo && words.lostTo(lostTo), wonOver && words.wonOver(wonOver)]
            .filter(Boolean)
            .join(' · ')}
        />
      ))}
    </Card>
  );
}

interface PrizesAndRulesProps {
  prizes?: Tournament['prizes'];
  rules?: Tournament['rules'];
}

/**
 * Both props may be left out, so a page can place the two halves apart. A half without rows loses
 * its heading as well.
 */
export function PrizesAndRules({ prizes = [], rules = null }: PrizesAndRulesProps) {
  const words = useStrings().tournaments;
  const rows = ruleRows(rules);
  return (
    <>
      {prizes.length > 0 ? <SectionLabel text={words.prizes} /> : null}
      {prizes.length > 0 ? (
        <Card kind="list" divided>
          {prizes.map(({ place, prize }, at) => (
            <Row key={at} title={place} right={<Text style={typeStyle('value')}>{prize}</Text>} />
          ))}
        </Card>
      ) : null}
      {rows.length > 0 ? <SectionLabel text={words.rules} /> : null}
      {rows.length > 0 ? (
        <Card kind="list" divided>
          {rows.map(({ title, meta }, at) => (
            <Row key={at} wrap title={title} meta={meta} />
          ))}
        </Card>
      ) : null}
    </>
  );
}

/** So many letters have room beside their label. */
const SHORT = 16;

interface HowItIsPlayedProps {
  t: Tournament;
  /** Of the group that it belongs to. */
  groupName: string | undefined;
  now: number;
}

/** What players want to know beforehand. */
export function HowItIsPlayed({ t, groupName, now }: HowItIsPlayedProps) {
  const { form, mapsLabel } = useStrings().tournaments;
  // False once registration is closed, which takes the closing time off the list.
  const closesAt = isRegistrationOpen(t, now) && t.registrationClosesAt;
  // A falsy value drops its row: no sponsor, no maps (they join to an empty text), or a squad size
  // where the format isn't 'squad'. The match count is made a string first, so even 0 would keep
  // its row.
  const facts = [
    [form.closes, closesAt && shortDateTime(closesAt)],
    [form.resultsAt, t.resultsAt && shortDateTime(t.resultsAt)],
    [form.size, t.format === 'squad' && String(t.squadSize)],
    [form.matches, String(t.matchCount)],
    [mapsLabel, t.maps.join(', ')],
    [form.perspective, t.perspective],
    [form.sponsor, t.sponsor],
    [form.group, groupName],
  ] as const;
  // Up to 16 letters stand beside the label, longer values go under it. "North, South" has 12 and
  // stays beside; "North, South, East" has 18 and wraps below.
  return (
    <Card kind="list" divided>
      {facts.map(([label, value]) =>
        !value ? null : value.length > SHORT ? (
          <Row key={label} wrap title={label} meta={value} />
        ) : (
          <Row key={label} title={label} right={<Text style={typeStyle('value')}>{value}</Text>} />
        ),
      )}
    </Card>
  );
}

/** The picture of the community that plays. */
export function Cover({ communityId, height }: { communityId: string; height: number }) {
  // Without a url, as before the community is read, no space is held for the picture.
  const uri = publicAssetUrl(useQuery(communityQuery(communityId)).data?.coverKey);
  return uri ? <Img uri={uri} h={height} style={[styles.cover, { height }]} /> : null;
}

/** The room inside the game, to be copied. */
export function RoomRows({ communityId, tournamentId }: TournamentIds) {
  const words = useStrings().tournaments;
  // Asks for the room as soon as this mounts, so the caller must hold it back until the room may
  // be seen.
  const query = useQuery(tournamentRoomQuery(communityId, tournamentId));
  const room = query.data;
  // Covers loading and failure; without a room no heading is shown either.
  if (!room) return <ListState query={query} empty={null} />;
  return (
    <>
      <SectionLabel text={words.room} />
      <Card kind="list" divided>
        <CopyRow label={words.roomId} value={room.roomId} />
        <CopyRow label={words.password} value={room.password} />
      </Card>
    </>
  );
}

/** What players type into the game, or send each other. */
export function CopyRow({ label, value }: { label: string; value: string }) {
  const words = useStrings().tournaments;
  // The toast and the feedback come only after copyText reports success, so a failed copy is not
  // announced as done.
  const copy = async () => {
    if (!(await copyText(value))) return;
    success();
    showToast(words.copied, { icon: 'check', tone: 'done' });
  };
  return (
    <Row
      title={<Text selectable>{value}</Text>}
      meta={label}
      right={<Button variant="mini" title={words.copy} onPress={() => void copy()} />}
    />
  );
}

interface NextUpProps {
  communityId: string;
  tournament: Tournament;
}

export function NextUp({ communityId, tournament }: NextUpProps) {
  const router = useRouter();
  const locale = useLocale();
  const words = useStrings().tournaments;
  // Shared by the row and its button, so both lead to the same page. The push leaves the present
  // page underneath, to go back to.
  const open = () =>
    router.push({
      pathname: '/(app)/community/[id]/tournaments/[tournamentId]',
      params: { id: communityId, tournamentId: tournament.id },
    });
  return (
    <>
      <SectionLabel text={words.next} />
      <Card kind="list">
        <Row
          leading={<KitTile icon="trophy" size={44} art="violet" />}
          title={tournament.title}
          meta={words.starts(dayMonth(tournament.startsAt, { locale }))}
          right={<Button variant="mini" miniTone="p" title={words.register} onPress={open} />}
          onPress={open}
        />
      </Card>
    </>
  );
}

/**
 * A long squad name shrinks and is cut, so that the tag beside it keeps its place.
 */
const styles = StyleSheet.create({
  cover: { width: '100%', borderRadius: 18 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
});

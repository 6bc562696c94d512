import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { BracketRound, Tournament } from '@/contract/tournaments';
import { dayMonth } from '@/core/format/dayMonth';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { tournamentRoomQuery } from '@/core/queries/tournaments';
import { copyText } from '@/device/clipboard';
import { openInBrowser } from '@/device/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { success } from '@/kit/feedback';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { TournamentIds } from '../tournamentCalls';
import { ruleRows } from '../tournamentRules';
import { bracketRows } from './bracketRows';

interface BracketProps {
  bracket: readonly BracketRound[];
  squadName: string | null;
}

export function BracketRows({ bracket, squadName }: BracketProps) {
  const { c } = useTheme();
  const words = useStrings().tournaments;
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

export function PrizesAndRules({ tournament: { prizes, rules } }: { tournament: Tournament }) {
  const words = useStrings().tournaments;
  const rows = ruleRows(rules);
  return (
    <>
      {prizes.length > 0 ? <SectionLabel text={words.prizes} /> : null}
      {prizes.length > 0 ? (
        <Card kind="list" divided>
          {prizes.map(({ place, prize }) => (
            <Row key={place} title={place} right={<Text style={typeStyle('value')}>{prize}</Text>} />
          ))}
        </Card>
      ) : null}
      {rows.length > 0 ? <SectionLabel text={words.rules} /> : null}
      {rows.length > 0 ? (
        <Card kind="list" divided>
          {rows.map(({ title, meta }) => (
            <Row key={title} wrap title={title} meta={meta} />
          ))}
        </Card>
      ) : null}
    </>
  );
}

const OPENS_BEFORE_MS = 900_000;

/** Leads to where the matches are shown. */
export function WatchRow({ tournament, now }: { tournament: Tournament; now: number }) {
  const locale = useLocale();
  const words = useStrings().tournaments;
  const { streamUrl, startsAt } = tournament;
  if (!streamUrl) return null;
  const isOpen = Date.parse(startsAt) - OPENS_BEFORE_MS <= now;
  return (
    <Card kind="list">
      <Row
        leading={<KitTile icon="video" tone="red" />}
        title={words.watchTitle}
        meta={words.watchOutside}
        right={
          <Button
            variant="mini"
            kitIcon="video"
            title={isOpen ? words.watch : words.liveOn(dayMonth(startsAt, locale))}
            disabled={!isOpen}
            whyNot={!isOpen && words.watchSoon}
            onPress={() => void openInBrowser(streamUrl)}
          />
        }
      />
    </Card>
  );
}

/** The room inside the game, to be copied. */
export function RoomRows({ communityId, tournamentId }: TournamentIds) {
  const words = useStrings().tournaments;
  const { data: room } = useQuery(tournamentRoomQuery(communityId, tournamentId));
  if (!room) return null;
  const copy = async (value: string) => {
    if (!(await copyText(value))) return;
    success();
    showToast(words.copied, { icon: 'check', tone: 'done' });
  };
  return (
    <>
      <SectionLabel text={words.room} />
      <Card kind="list" divided>
        <RoomValue label={words.roomId} value={room.roomId} onCopy={copy} />
        <RoomValue label={words.password} value={room.password} onCopy={copy} />
      </Card>
    </>
  );
}

interface RoomValueProps {
  label: string;
  value: string;
  onCopy: (value: string) => Promise<void>;
}

function RoomValue({ label, value, onCopy }: RoomValueProps) {
  const { copy } = useStrings().tournaments;
  return (
    <Row
      title={<Text selectable>{value}</Text>}
      meta={label}
      right={<Button variant="mini" title={copy} onPress={() => void onCopy(value)} />}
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
          meta={words.starts(dayMonth(tournament.startsAt, locale))}
          right={<Button variant="mini" miniTone="p" title={words.register} onPress={open} />}
          onPress={open}
        />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
});

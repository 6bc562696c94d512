/*
 * Shows one row that opens a tournament's stream in the browser or, without a stream, the
 * community's next live session in the app. With neither, it draws nothing. The button explains
 * itself instead of opening until shortly before the start.
 */
import { useRouter } from 'expo-router';

import type { Tournament } from '@/contract/tournaments';
import { dayMonth } from '@/core/format/dates/dayWords';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { useLiveSessions } from '@/features/live/liveReads';
import { upcomingLive } from '@/features/live/upcomingLive';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/**
 * 15 minutes: for a start at 18:00 the button opens from 17:45.
 */
const OPENS_BEFORE_MS = 900_000;

interface WatchRowProps {
  communityId: string;
  tournament: Tournament;
  now: number;
}

/** Leads to where the matches are shown: a stream elsewhere, or the community's next live session. */
export function WatchRow({ communityId, tournament: { streamUrl, startsAt }, now }: WatchRowProps) {
  const router = useRouter();
  const locale = useLocale();
  const words = useStrings().tournaments;
  // Read even when there is a stream, since a hook can't be called conditionally.
  const session = upcomingLive(useLiveSessions(communityId).data, now)[0];
  // The stream wins over the session. Without either, this stays undefined and the row is left
  // out.
  const watch = streamUrl
    ? () => void openInBrowser(streamUrl)
    : session && (() => router.push(toHref(`/community/${communityId}/live/${session.id}`)));
  if (!watch) return null;
  // Stays true after the start, with no end to it. It goes by the tournament's start, also where
  // the button leads to a live session.
  const isOpen = Date.parse(startsAt) - OPENS_BEFORE_MS <= now;
  return (
    <Card kind="list">
      <Row
        leading={<KitTile icon="video" tone="red" />}
        title={words.watchTitle}
        meta={streamUrl ? words.watchOutside : words.watchHere}
        right={
          <Button
            variant="mini"
            kitIcon="video"
            title={isOpen ? words.watch : words.liveOn(dayMonth(startsAt, { locale }))}
            whyNot={!isOpen && words.watchSoon}
            onPress={watch}
          />
        }
      />
    </Card>
  );
}

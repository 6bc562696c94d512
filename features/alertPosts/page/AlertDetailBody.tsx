import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AlertOutcome, AlertPost } from '@/contract/alertPosts';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { level, outcomeText } from '@/core/posts/alertFigures';
import { useCreatorPhoto } from '@/features/posts/author/useCreatorPhoto';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { CardLegal, CardTitle } from '@/kit/cards/nicheCard';
import { Note } from '@/kit/cards/Note';
import { Avatar } from '@/kit/people/Avatar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { AlertBody, DealCountdown, DealFootLine, signed } from '../card/AlertBody';
import { DeadlinePill, KindLabel, Monogram } from '../card/pills';
import type { AlertActionSet } from '../useAlertActions';
import { Facts, host, known } from './facts';
import { OutcomeCard } from './OutcomeCard';
import { outcomeLook } from './outcomeLook';

interface DetailProps {
  alert: AlertPost;
  communityId: string;
  staff: boolean;
  act: AlertActionSet;
}

/** An alert as those see it who post alerts. */
export function AlertDetailBody({ communityName, ...view }: DetailProps & { communityName: string }) {
  const { kind, jobAlert, marketNote, deal } = view.alert;
  if (kind === 'job_alert' && jobAlert) return <JobDetail {...view} communityName={communityName} />;
  if (kind === 'market_note' && marketNote) return <NoteDetail {...view} />;
  return deal ? <DealDetail {...view} /> : null;
}

const closedAt = ({ state, expiresAt, publishedAt }: AlertPost) =>
  state === 'closed' ? (expiresAt ?? publishedAt) : null;

function JobDetail({ alert, communityId, communityName }: DetailProps & { communityName: string }) {
  const { alertPosts: words, nicheA } = useStrings();
  const job = alert.jobAlert!;
  return (
    <View style={styles.column}>
      <Card>
        <KindLabel kind="job" label={words.anatomy.jobOpening} />
        <View style={styles.head}>
          <Monogram name={job.company} />
          <View style={styles.words}>
            <CardTitle text={job.role} sub={job.company} />
          </View>
        </View>
        <DeadlinePill date expiresAt={alert.expiresAt} closedAt={closedAt(alert)} />
      </Card>
      <Facts
        cells={known([
          [words.anatomy.applied, String(alert.appliedCount)],
          [words.anatomy.where, job.location],
          [words.anatomy.experience, job.experience],
          [nicheA.alertForm.mode, job.jobType],
          [words.anatomy.pay, job.salary],
          [nicheA.alerts.opensSite, host(job.applyUrl)],
        ])}
      />
      {job.summary ? <Paragraph title={words.aboutRole} text={job.summary} /> : null}
      <CreatorNote alert={alert} communityId={communityId} title={communityName} />
    </View>
  );
}

function NoteDetail({ alert, communityId, staff, act }: DetailProps) {
  const { alertPosts: words, nicheA, postLines } = useStrings();
  const { levels, view, horizon, educationOnly, snapshot, instrument, rationale, dataAsOf, label } =
    alert.marketNote!;
  const figure = (value?: number) => (value ? level(value) : null);
  // Once that was corrected, it is another one.
  const [wrong, setWrong] = useState<AlertOutcome | null>(null);
  const { outcome } = alert;
  const isWrong = outcome !== undefined && outcome === wrong;
  return (
    <View style={styles.column}>
      <Card>
        <KindLabel kind="market" label={words.anatomy.marketNote} />
        <CardTitle
          text={instrument}
          sub={dotted(!educationOnly && words.views[view], words.horizons[horizon])}
        />
        <Text style={typeStyle('body')}>{rationale}</Text>
        <DeadlinePill expiresAt={alert.expiresAt} closedAt={closedAt(alert)} />
        <CardLegal text={dotted(label, alert.disclaimer)} />
      </Card>
      {outcome ? (
        <Note
          {...outcomeLook(outcome)}
          title={words.result}
          text={outcomeText(words, outcome)}
          action={
            staff && !isWrong ? (
              <Button variant="mini" miniTone="w" title={postLines.edit} onPress={() => setWrong(outcome)} />
            ) : null
          }
        />
      ) : null}
      {isWrong ? <OutcomeCard alert={alert} act={act} /> : null}
      <Facts
        cells={known([
          [words.entry, figure(levels.entry)],
          [words.target, figure(levels.target)],
          [words.stopLoss, figure(levels.stopLoss)],
          [nicheA.alerts.index, snapshot && `${level(snapshot.level)} (${signed(snapshot.changePct)})`],
          [nicheA.alerts.opens, snapshot?.opensAt],
          [words.dataAsOfLabel, dataAsOf && shortDate(dataAsOf)],
        ])}
      />
      <CreatorNote alert={alert} communityId={communityId} title={alert.author.name} />
      {staff && !outcome ? <OutcomeCard alert={alert} act={act} /> : null}
    </View>
  );
}

function DealDetail({ alert, communityId }: DetailProps) {
  const { nicheA } = useStrings();
  const deal = alert.deal!;
  const { endsAt } = deal;
  return (
    <View style={styles.column}>
      <Card>
        <AlertBody alert={alert} creator={alert.author.name} text={alert.body} />
        {endsAt && alert.state === 'open' ? <DealCountdown endsAt={endsAt} /> : null}
        <DealFootLine alert={alert} creator={alert.author.name} />
      </Card>
      <Facts
        cells={known([
          [nicheA.alerts.priceWatchers, deal.pickId && String(alert.priceAlerts)],
          [nicheA.alerts.opensSite, host(deal.url)],
        ])}
      />
      <CreatorNote alert={alert} communityId={communityId} title={alert.author.name} />
    </View>
  );
}

function Paragraph({ title, text }: { title: string; text: string }) {
  const { c } = useTheme();
  return (
    <Card>
      <Text role="heading" style={[typeStyle('row'), { color: c.ink }]}>
        {title}
      </Text>
      <Text selectable style={[typeStyle('body'), { color: c.ink2 }]}>
        {text}
      </Text>
    </Card>
  );
}

interface CreatorNoteProps {
  alert: AlertPost;
  communityId: string;
  title: string;
}

function CreatorNote({ alert, communityId, title }: CreatorNoteProps) {
  const { c } = useTheme();
  const words = useStrings().alertPosts;
  const photo = useCreatorPhoto(communityId);
  if (!alert.body) return null;
  return (
    <Card>
      <View style={styles.head}>
        <Avatar shape="disc" size={32} name={alert.author.name} uri={photo} />
        <View style={styles.words}>
          <Text style={[typeStyle('row'), { color: c.ink }]}>{title}</Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.creatorNote}</Text>
        </View>
      </View>
      <Text selectable style={[typeStyle('body'), { color: c.ink }]}>{`“${alert.body}”`}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});

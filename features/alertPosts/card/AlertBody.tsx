import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AlertPost, DealAlert, JobAlert, MarketNote } from '@/contract/alertPosts';
import { dotted } from '@/core/format/dotted';
import { percentOff } from '@/core/format/money';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { level, outcomeText } from '@/core/posts/alertFigures';
import { deadlineOf, useLeftText } from '@/core/posts/deadlineOf';
import { copyText } from '@/device/links/clipboard';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { Button } from '@/kit/buttons/Button';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardLegal, CardPrice, CardTitle, type FactRow, FactRows, PostBody } from '@/kit/cards/nicheCard';
import { Countdown } from '@/kit/figures/Countdown';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { extraText } from '../alertTexts';

/** How long an alert still runs, in words. */
function useDeadline(expiresAt: string | undefined, isClosed: boolean) {
  const words = useStrings().alertPosts.anatomy;
  const leftText = useLeftText();
  const deadline = deadlineOf(expiresAt, useNow());
  const { unit, days, tone } = deadline;
  if (isClosed || unit === 'closed') return { closed: true, left: null, urgent: false };
  if (unit === 'none') return { closed: false, left: null, urgent: false };
  const left = unit === 'days' && days === 1 ? words.tomorrow : leftText(deadline);
  return { closed: false, left, urgent: tone === 'red' || tone === 'gold' };
}

interface AlertBodyProps {
  alert: AlertPost;
  /** Names the kind of a market note. */
  label?: boolean;
  creator: string;
  text: string;
  /** Off where the coupon has a place of its own. */
  coupon?: boolean;
}

/** What an alert says. Nothing when the record of its kind is missing. */
export function AlertBody({ alert, label = true, creator, text, coupon = true }: AlertBodyProps) {
  const { kind, jobAlert, marketNote, deal } = alert;
  if (kind === 'job_alert') return jobAlert ? <JobBody alert={alert} job={jobAlert} /> : null;
  if (kind === 'deal') return deal ? <DealBody alert={alert} deal={deal} coupon={coupon} /> : null;
  return marketNote ? (
    <NoteBody alert={alert} note={marketNote} label={label} creator={creator} text={text} />
  ) : null;
}

const shown = (rows: (FactRow | false)[]) => rows.flatMap((row) => row || []);

function JobBody({ alert, job }: { alert: AlertPost; job: JobAlert }) {
  const words = useStrings().alertPosts.anatomy;
  const { closed, left, urgent } = useDeadline(alert.expiresAt, alert.state === 'closed');
  const closes = closed ? words.closed : left === words.tomorrow ? left : left && words.inLeft(left);
  return (
    <>
      <CardLabel icon="briefcase" text={words.jobOpening} />
      <CardTitle text={job.role} sub={job.company} />
      <PostBody />
      <FactRows
        rows={shown([
          !!job.location && { label: words.where, value: job.location },
          !!job.experience && { label: words.experience, value: dotted(job.experience, job.jobType) },
          !!job.salary && { label: words.pay, value: job.salary },
          !!closes && { label: words.closes, value: closes, urgent },
          alert.appliedCount > 0 && { label: words.applied, value: String(alert.appliedCount) },
        ])}
      />
    </>
  );
}

function DealBody({ alert, deal, coupon }: { alert: AlertPost; deal: DealAlert; coupon: boolean }) {
  const words = useStrings().alertPosts;
  const isClosed = alert.state === 'closed';
  const { closed, left, urgent } = useDeadline(alert.expiresAt, isClosed);
  const off = percentOff(deal.pricePaise, deal.wasPaise);
  return (
    <>
      <CardLabel
        icon="percent"
        text={words.anatomy.deal}
        extra={closed ? words.anatomy.closed : left && words.anatomy.endsIn(left)}
        extraUrgent={urgent}
      />
      <View style={styles.product}>
        {deal.image ? <ProductImage contain assetId={deal.image} seed={deal.product} size={64} /> : null}
        <View style={styles.words}>
          <CardTitle text={deal.product} />
          <CardPrice
            now={rupees(deal.pricePaise)}
            was={off && deal.wasPaise ? rupees(deal.wasPaise) : null}
            saving={off ? words.percentOff(off) : null}
          />
        </View>
      </View>
      <PostBody />
      <FactRows rows={shown([!!deal.store && { label: words.anatomy.store, value: deal.store }])} />
      {coupon && deal.coupon && !isClosed ? <CouponRow code={deal.coupon} /> : null}
    </>
  );
}

interface NoteBodyProps extends Pick<AlertBodyProps, 'alert' | 'label' | 'creator' | 'text'> {
  note: MarketNote;
}

function NoteBody({ alert, note, label, creator, text }: NoteBodyProps) {
  const words = useStrings().alertPosts;
  const { closed, left, urgent } = useDeadline(alert.expiresAt, alert.state === 'closed');
  const { levels, snapshot } = note;
  const { outcome } = alert;
  const ended = outcome ? outcomeText(words, outcome) : words.anatomy.closed;
  const figure = (name: string, value?: number) => !!value && { label: name, value: level(value) };
  return (
    <>
      {label ? (
        <CardLabel
          icon="chart"
          text={words.anatomy.marketNote}
          extra={closed ? ended : left && words.anatomy.endsIn(left)}
          extraUrgent={urgent}
        />
      ) : null}
      <CardTitle
        text={note.instrument}
        sub={dotted(!note.educationOnly && words.views[note.view], words.horizons[note.horizon])}
      />
      <NoteView
        lead={creator && `${creator}:`}
        words={[note.rationale, extraText(text, note.rationale)].filter(Boolean).join(' ')}
      />
      <FactRows
        rows={shown([
          !!snapshot && {
            label: note.instrument,
            value: `${level(snapshot.level)} (${signed(snapshot.changePct)})`,
          },
          figure(words.entry, levels.entry),
          figure(words.target, levels.target),
          figure(words.stopLoss, levels.stopLoss),
        ])}
      />
      {note.label || alert.disclaimer ? <CardLegal text={dotted(note.label, alert.disclaimer)} /> : null}
    </>
  );
}

export const signed = (percent: number) =>
  `${percent > 0 ? '+' : percent < 0 ? '−' : ''}${level(Math.abs(percent))}%`;

export function NoteView({ lead, words }: { lead: string; words: string }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={4} style={[styles.note, { color: c.ink }]}>
      {[lead, words].filter(Boolean).join(' ')}
    </Text>
  );
}

const COPIED_MS = 1800;

/** Copies a text and says so for a moment, but only once it is on the clipboard. */
export function useCopied(text: string) {
  const [copied, setCopied] = useState(false);
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  useEffect(() => () => timers.current.forEach(clearTimeout), []);
  const copy = async () => {
    if (!(await copyText(text))) return;
    setCopied(true);
    timers.current.push(setTimeout(() => setCopied(false), COPIED_MS));
  };
  return { copied, copy: () => void copy() };
}

export function CouponRow({ code }: { code: string }) {
  const { c } = useTheme();
  const words = useStrings().alertPosts;
  const { copied, copy } = useCopied(code);
  return (
    <View style={styles.coupon}>
      <Icon name="scissors" size={16} color={c.ink3} />
      <Text style={[typeStyle('meta'), styles.words, { color: c.meta }]}>
        {words.coupon}{' '}
        <Text weight="extrabold" style={{ color: c.ink, letterSpacing: 0.4 }}>
          {code}
        </Text>
      </Text>
      <Button
        variant="mini"
        kitIcon={copied ? 'check' : 'copy'}
        title={copied ? words.copied : words.copy}
        onPress={copy}
      />
    </View>
  );
}

export function DealFootLine({ alert, creator }: { alert: AlertPost; creator?: string }) {
  const words = useStrings().alertPosts;
  if (alert.kind !== 'deal' || !alert.deal) return null;
  const label = alert.deal.adLabel || words.adLabel;
  return <CardLegal text={creator ? words.affiliateLine(label, creator) : label} />;
}

export const DealCountdown = ({ endsAt }: { endsAt: string }) => (
  <Countdown to={endsAt} units={['d', 'h', 'm']} tone="red" />
);

const styles = StyleSheet.create({
  product: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  note: { ...typeStyle('bubble'), fontSize: 15, lineHeight: 22 },
  coupon: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});

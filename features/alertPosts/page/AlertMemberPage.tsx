/*
 * Lays out one alert for a member as a column of cards. The kind, together with the matching
 * payload on the alert, picks the layout, and jobs get a second layout once the member has
 * applied. Each layout ends in the same card, with the author, whatever the post adds to the facts
 * above it, and a button for comments. Whether text can be selected comes from the group's
 * settings in the groups query, which the note layout and the closing card both read.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { AlertPost } from '@/contract/alertPosts';
import { useTimely } from '@/core/clock/useTimely';
import { useScreenshotBlock } from '@/core/communities/ScreenshotBlock';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { level, outcomeText } from '@/core/posts/alertFigures';
import { deadlineOf } from '@/core/posts/deadlineOf';
import { groupsQuery } from '@/core/queries/groups';
import { ProductImage } from '@/features/market/kit/ProductImage';
import { openComments } from '@/features/posts/comments/openComments';
import { Card } from '@/kit/cards/Card';
import { CardLegal, CardPrice, CardTitle } from '@/kit/cards/nicheCard';
import { Note } from '@/kit/cards/Note';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { percentOff } from '@/core/format/money';
import { useNow } from '@/kit/useNow';

import { extraText, summaryLines } from '../alertTexts';
import { DealCountdown, DealFootLine, signed } from '../card/AlertBody';
import { DeadlinePill, KindLabel, Monogram, Pill, ReactPill } from '../card/pills';
import { ageWords, closesWords } from '../list/alertDates';
import { AppliedJobs, useAppliedJobs } from '../list/AppliedJobs';
import { useReadsGroup } from '../useReadsGroup';
import { CouponFact, Fact, FromCreator, host, known } from './facts';
import { outcomeLook } from './outcomeLook';

interface PageProps {
  alert: AlertPost;
  communityId: string;
}

/** What a group keeps to itself can't be copied from here either. */
function useMayCopy(communityId: string, groupId: string) {
  // Copying is refused on an explicit false alone. While the groups are still loading, or when the
  // list lacks this group, the chain yields undefined and the answer is true.
  const groups = useQuery(groupsQuery(communityId)).data;
  return groups?.find(({ id }) => id === groupId)?.settings.copyForwardEnabled !== false;
}

/** An alert as an offer to act on. */
export function AlertMemberPage(props: PageProps) {
  // Runs before the layout is chosen, so it covers every kind of alert and the hook order stays
  // the same when the alert changes.
  useScreenshotBlock(props.communityId, props.alert.groupId, 'note');
  const { kind, marketNote, jobAlert, deal, applied } = props.alert;
  // The kind alone is not enough: the payload must be there too. These checks are what make the
  // non-null assertions in the layouts below hold, so a new way into one of them needs the same
  // check. A deal is recognised by its payload alone, and an alert that matches nothing renders
  // null.
  if (kind === 'market_note' && marketNote) return <NotePage {...props} />;
  if (kind === 'job_alert' && jobAlert) return applied ? <AppliedPage {...props} /> : <JobPage {...props} />;
  return deal ? <DealPage {...props} /> : null;
}

/**
 * Gives a closed alert's end for the pill: its expiry date, or the time of publishing if it had
 * none. Any state other than closed gives null.
 */
const closedAt = ({ state, expiresAt, publishedAt }: AlertPost) =>
  state === 'closed' ? (expiresAt ?? publishedAt) : null;

/**
 * Shared by the layouts before and after applying, so the job's facts look the same in both. Rows
 * with no value are dropped by known, and the visible name of each row is its React key, so the
 * names must differ.
 */
function JobCard({ alert }: { alert: AlertPost }) {
  const locale = useLocale();
  const { alertPosts: words, nicheA } = useStrings();
  const { role, company, location, experience, jobType, salary, applyUrl } = alert.jobAlert!;
  // Holds the expiry date only for an open alert that has one, and is falsy otherwise. That one
  // value then decides which of the two pills is shown.
  const closes = alert.state === 'open' && alert.expiresAt;
  const now = useNow();
  // The result counts only when closes is set, since the pill tests closes first. An open job
  // whose date has already passed gets the unit 'closed' and therefore falls through to
  // DeadlinePill, just like a closed job or one without a date.
  const { unit, tone } = deadlineOf(closes || '', now);
  return (
    <Card>
      <KindLabel kind="job" label={words.anatomy.jobOpening} />
      <View style={styles.head}>
        <Monogram name={company} />
        <View style={styles.words}>
          <CardTitle text={role} sub={company} />
        </View>
      </View>
      {closes && unit !== 'closed' ? (
        <Pill
          icon="clock"
          tone={tone === 'gold' || tone === 'red' ? tone : 'plain'}
          label={closesWords(closes, locale, nicheA.alerts, now)}
        />
      ) : (
        <DeadlinePill expiresAt={alert.expiresAt} closedAt={closedAt(alert)} />
      )}
      <View>
        {known([
          [words.anatomy.where, location],
          [words.anatomy.experience, dotted(experience, extraText(jobType, experience))],
          [words.anatomy.pay, salary],
          [nicheA.alerts.opensSite, host(applyUrl)],
        ]).map(([name, value]) => (
          <Fact key={name} name={name} value={value} />
        ))}
      </View>
    </Card>
  );
}

function AboutRole({ summary }: { summary?: string | null }) {
  const { c } = useTheme();
  const { aboutRole } = useStrings().alertPosts;
  const lines = summaryLines(summary, Infinity);
  // Without this the card would show its heading with nothing under it.
  if (lines.length === 0) return null;
  return (
    <Card>
      <Text role="heading" style={[typeStyle('row'), { color: c.ink }]}>
        {aboutRole}
      </Text>
      {lines.map((line) => (
        <Text key={line} style={[typeStyle('body'), { color: c.ink2 }]}>{`• ${line}`}</Text>
      ))}
    </Card>
  );
}

function JobPage({ alert, communityId }: PageProps) {
  // These three texts are passed on as already said, so that the author's card can leave them out
  // of the post's body.
  const { summary, role, company } = alert.jobAlert!;
  return (
    <View style={styles.column}>
      <JobCard alert={alert} />
      <AboutRole summary={summary} />
      <Words alert={alert} communityId={communityId} said={[summary, role, company]} />
    </View>
  );
}

/** Where else the member has applied stands below. */
function AppliedPage({ alert, communityId }: PageProps) {
  const { yourJobs } = useStrings().nicheA.alerts;
  // The current alert is taken out here because it is put at the head of the list below; otherwise
  // it would appear twice. If the member applied to a, b and c and has b open, the list runs b, a,
  // c. The entry for b comes from the props, so it is there even before the hook's list contains
  // it.
  const others = useAppliedJobs(communityId).filter(({ messageId }) => messageId !== alert.messageId);
  return (
    <View style={styles.column}>
      <JobCard alert={alert} />
      <AboutRole summary={alert.jobAlert?.summary} />
      <SectionLabel text={yourJobs} />
      <AppliedJobs communityId={communityId} jobs={[alert, ...others]} hereId={alert.messageId} />
      <Words alert={alert} communityId={communityId} />
    </View>
  );
}

function DealPage({ alert, communityId }: PageProps) {
  const { alertPosts: words, nicheA } = useStrings();
  // The assertion rests on AlertMemberPage, which renders this layout only when deal is present.
  const { product, pricePaise, wasPaise, store, url, image, coupon, endsAt } = alert.deal!;
  // The old price and the saving stand or fall together: when there is no percentage to show, the
  // old price is hidden too, and just the current price remains.
  const off = percentOff(pricePaise, wasPaise);
  // An open deal with an end date gets the countdown, which runs on the deal's endsAt. In the
  // other cases the pill is shown, which works from the alert's expiresAt. The coupon code is also
  // tied to this flag and disappears once the deal is no longer open.
  const isOpen = alert.state === 'open';
  return (
    <View style={styles.column}>
      <Card>
        <KindLabel kind="deal" label={words.anatomy.deal} />
        {image ? (
          <View style={styles.picture}>
            <ProductImage contain assetId={image} seed={product} size={180} />
          </View>
        ) : null}
        <CardTitle text={product} />
        <CardPrice
          now={rupees(pricePaise)}
          was={off && wasPaise ? rupees(wasPaise) : null}
          saving={off ? words.percentOff(off) : null}
        />
        {isOpen && endsAt ? (
          <DealCountdown endsAt={endsAt} />
        ) : (
          <DeadlinePill expiresAt={alert.expiresAt} closedAt={closedAt(alert)} />
        )}
        <View>
          <Fact name={words.anatomy.store} value={store} />
          <Fact name={nicheA.alerts.opensSite} value={host(url)} />
          {coupon && isOpen ? <CouponFact code={coupon} /> : null}
        </View>
        <DealFootLine alert={alert} creator={alert.author.name} />
      </Card>
      <Words alert={alert} communityId={communityId} said={[product]} />
    </View>
  );
}

function NotePage({ alert, communityId }: PageProps) {
  const { c } = useTheme();
  const { alertPosts: words, nicheA } = useStrings();
  // For a note marked educationOnly the view is withheld from the subtitle, leaving the horizon.
  // Once there is an outcome, a banner with the result opens the page and the deadline pill is
  // dropped.
  const { instrument, view, horizon, educationOnly, levels, snapshot, rationale, dataAsOf, label } =
    alert.marketNote!;
  // A missing level, and also a level of 0, becomes null, and known then removes its row. A note
  // with just an entry of 24,100, no snapshot and a dataAsOf date ends up with two rows: entry and
  // date.
  const figure = (value?: number) => (value ? level(value) : null);
  const mayCopy = useMayCopy(communityId, alert.groupId);
  return (
    <View style={styles.column}>
      {alert.outcome ? (
        <Note
          {...outcomeLook(alert.outcome)}
          title={outcomeText(words, alert.outcome)}
          text={words.anatomy.closed}
        />
      ) : null}
      <Card>
        <KindLabel kind="market" label={words.anatomy.marketNote} />
        <CardTitle
          text={instrument}
          sub={dotted(!educationOnly && words.views[view], words.horizons[horizon])}
        />
        <Text selectable={mayCopy} style={[typeStyle('body'), { color: c.ink }]}>
          {rationale}
        </Text>
        {alert.outcome ? null : <DeadlinePill expiresAt={alert.expiresAt} closedAt={closedAt(alert)} />}
        <View>
          {known([
            [words.entry, figure(levels.entry)],
            [words.target, figure(levels.target)],
            [words.stopLoss, figure(levels.stopLoss)],
            [nicheA.alerts.index, snapshot && `${level(snapshot.level)} (${signed(snapshot.changePct)})`],
            [nicheA.alerts.opens, snapshot?.opensAt],
            [words.dataAsOfLabel, dataAsOf && shortDate(dataAsOf)],
          ]).map(([name, value]) => (
            <Fact key={name} name={name} value={value} />
          ))}
        </View>
        <CardLegal text={dotted(label, alert.disclaimer)} />
      </Card>
      <Words alert={alert} communityId={communityId} said={[rationale]} />
    </View>
  );
}

/**
 * Callers list in said the texts their own cards show. Leaving it out means that the body is
 * compared with nothing from the page.
 */
interface WordsProps extends PageProps {
  /** What the page says already. */
  said?: (string | undefined)[];
}

/** Who posted it, what they add to it, and the way to ask. */
function Words({ alert, communityId, said = [] }: WordsProps) {
  const { c } = useTheme();
  const { alertPosts, nicheA } = useStrings();
  const { messageId, groupId, groupName, commentCount, author, publishedAt } = alert;
  // What is left of the body after the texts in said are taken into account. With the body 'Buy on
  // dips' and the rationale 'Above its average' already said, the body is shown; an empty result
  // leaves the paragraph out.
  const own = extraText(alert.body, ...said);
  // The time comes in from useTimely instead of being read during render, so the wording of the
  // age depends on publishedAt and that value alone.
  const age = useTimely((now) => ageWords(publishedAt, nicheA.alerts, now));
  // A member who does not read the group still sees the author and the text, but gets no comments
  // button. On the button a count of 0 is turned into undefined, so no zero is passed on.
  const canAsk = useReadsGroup(communityId, groupId);
  const mayCopy = useMayCopy(communityId, groupId);
  return (
    <Card>
      <FromCreator communityId={communityId} name={author.name}>
        <Text style={[typeStyle('row'), { color: c.ink }]}>{author.name}</Text>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{dotted(groupName, age)}</Text>
        {own ? (
          <Text selectable={mayCopy} style={[typeStyle('body'), { color: c.ink }]}>
            {own}
          </Text>
        ) : null}
      </FromCreator>
      {canAsk ? (
        <View style={styles.head}>
          <ReactPill
            icon="comment"
            label={alertPosts.comments}
            count={commentCount || undefined}
            onPress={() =>
              openComments({
                communityId,
                groupId,
                groupName,
                post: { id: messageId, commentCount, authorName: author.name },
              })
            }
          />
        </View>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
  picture: { alignItems: 'center' },
});

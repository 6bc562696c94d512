/*
 * Draws the card of a giveaway in a full and a compact form, which share one body. The body works
 * out once whether the giveaway is over, and that answer steers the clock chip, the standing line,
 * the muting of the ways to enter and the line on entrants. The foot then shows that line, the
 * last error and the button. The button's action arrives ready in the data and is not chosen here.
 */
import { StyleSheet, View } from 'react-native';

import type { GiveawayInfo } from '@/contract/giveaways';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { HubBodyProps, HubCardAction } from '../../frame/hubBody';
import { GiveawayPostBlock } from '../../giveaways/GiveawayPostBlock';
import { giveawayWhen, leftOf, wayKeys } from '../../giveaways/giveawayRules';
import { HubMedia } from '../../kit/pictures/HubMedia';
import { HubMediaChip } from '../../kit/pictures/HubMediaChip';
import { useHubGradient } from '../../kit/pictures/useHubGradient';
import { HubHead, HubMeta } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { V8 } from '../../kit/V8';
import { V8State } from '../../kit/v8/V8State';

/**
 * Just the fields that the card draws, so a caller need not hold a whole GiveawayInfo.
 */
export interface GiveawayData {
  giveaway: Pick<
    GiveawayInfo,
    | 'title'
    | 'prize'
    | 'imageKey'
    | 'sponsored'
    | 'winnersCount'
    | 'status'
    | 'endsAt'
    | 'entryMethods'
    | 'entrantCount'
    | 'myEntry'
  >;
  /** The moment that the action was chosen for. */
  now: number;
  /** Why the last entry failed. */
  error?: string | null;
  action: HubCardAction;
}

export const GiveawayV8Channel = ({ data }: HubBodyProps<GiveawayData>) => (
  <GiveawayBody data={data} compact={false} />
);
export const GiveawayV8Chat = ({ data }: HubBodyProps<GiveawayData>) => <GiveawayBody data={data} compact />;

/**
 * Time comes from `data.now` and not from the clock, so the chip and the standing fit the action
 * that was chosen for the same moment. The card therefore does not turn to "over" by itself; it
 * needs data with a later `now`.
 */
function GiveawayBody({ data, compact }: { data: GiveawayData; compact: boolean }) {
  const strings = useStrings();
  const { give } = strings.community;
  const { giveaway, now, error, action } = data;
  // The reader's own entries hang on `status` alone and not on `isOver`, so they stay in view
  // after the end time for as long as the status is still 'open'.
  const { title, prize, imageKey, sponsored, status, endsAt, entryMethods, entrantCount, myEntry } = giveaway;
  // The end time can pass before the status changes, so both are checked. An end equal to `now`
  // counts as over.
  const isOver = status !== 'open' || Date.parse(endsAt) <= now;
  // Cancelled has to come first: it also makes `isOver` true and would otherwise read as waiting
  // for the draw.
  const standing =
    status === 'cancelled' ? give.cancelled : isOver ? give.awaitsDraw : give.ends(giveawayWhen(endsAt));
  return (
    <>
      <HubMedia uri={publicAssetUrl(imageKey)} icon="gift" height={[150, 108]}>
        {isOver ? null : <HubMediaChip icon="clock" text={leftOf(endsAt, strings, now)} />}
      </HubMedia>
      <HubSection rule={false}>
        <HubHead
          kicker={[give.kicker, sponsored ? give.sponsored : null]}
          title={title}
          line={dotted(prize, give.winners(giveaway.winnersCount))}
        />
        <HubMeta text={standing} lines={1} />
      </HubSection>
      {wayKeys(entryMethods).length ? (
        <HubSection>
          <GiveawayPostBlock entryMethods={entryMethods} myEntry={myEntry} muted={isOver} />
        </HubSection>
      ) : null}
      {myEntry && status === 'open' ? <V8State on text={give.youHave(myEntry.entries)} /> : null}
      <GiveFoot
        proof={isOver && !entrantCount ? null : give.entered(entrantCount)}
        {...{ error, action, compact }}
      />
    </>
  );
}

interface GiveFootProps extends Pick<GiveawayData, 'error' | 'action'> {
  /**
   * Null leaves the line out. The body passes null for a giveaway that is over without entrants;
   * an open one still shows its count of 0.
   */
  proof: string | null;
  compact: boolean;
}

/**
 * An action without `disabled` can be pressed. The fading sits on a view around the button, so
 * gradient, icon and title dim together. `onPress` is called without arguments, which keeps the
 * press event from reaching the action.
 */
function GiveFoot({
  proof,
  error,
  action: { title, icon, onPress, disabled = false },
  compact,
}: GiveFootProps) {
  const { c } = useTheme();
  const colors = useHubGradient();
  return (
    <HubSection gap={8}>
      {proof ? (
        <ScaledText style={[typeStyle('rowSub'), styles.proof, { color: c.meta }]}>{proof}</ScaledText>
      ) : null}
      {error ? (
        <ScaledText role="alert" style={[typeStyle('rowSub'), { color: c.danger }]}>
          {error}
        </ScaledText>
      ) : null}
      <View style={disabled && styles.dim}>
        <Press
          role="button"
          accessibilityLabel={title}
          accessibilityState={{ disabled }}
          disabled={disabled}
          onPress={() => onPress()}
          style={[styles.button, { height: compact ? 42 : 46 }]}
        >
          <Grad colors={colors} angle={135} />
          {icon ? <KitIcon name={icon} size={16} color="#FFFFFF" cut="none" /> : null}
          <ScaledText numberOfLines={1} style={[V8.full, styles.title]}>
            {title}
          </ScaledText>
        </Press>
      </View>
    </HubSection>
  );
}

/**
 * `overflow: 'hidden'` clips the gradient to the button's round corners, and `flexShrink` lets a
 * long title be cut to one line beside the icon.
 */
const styles = StyleSheet.create({
  proof: { textAlign: 'center' },
  dim: { opacity: 0.5 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
    paddingHorizontal: 12,
    borderRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  title: { flexShrink: 1, color: '#FFFFFF' },
});

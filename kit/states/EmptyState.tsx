/*
 * Draws the note that stands where content is missing: an optional icon, a title, a text and up to
 * two buttons. EmptyState decides what it says, either the caller's own texts or, given a retry
 * handler, the fixed ones for a failed load. EmptyBody lays it out on a card of its own or on the
 * surface around it, and Actions arranges the buttons, which may change from side by side to
 * stacked after they are drawn.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { Button } from '../buttons/Button';
import { Card } from '../cards/Card';
import { RowOverflowContext } from '../contexts';
import type { IconName } from '../icons/glyphNames';
import { Icon } from '../icons/Icon';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Text } from '../text/Text';
import { font } from '../theme/font';
import { radius } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

interface EmptyBodyProps {
  icon?: IconName;
  /** Drawn in place of `icon`. */
  kitIcon?: KitIconName;
  /**
   * Colours the icon and its disc only; without it they take the primary colour.
   */
  tone?: 'danger' | 'success';
  title: string;
  body?: string | null;
  action?: string | null;
  onAction?: () => void;
  actionVariant?: 'secondary';
  actionIcon?: IconName;
  /** "sm" a small button, "full" one as wide as the note. */
  actionSize?: 'sm' | 'full';
  /**
   * Chooses the tone passed for a small first button; the second one is passed "soft" regardless.
   */
  actionSolid?: boolean;
  secondary?: string | null;
  onSecondary?: () => void;
  secondaryIcon?: IconName;
  /**
   * Asks for both buttons in one row. It takes effect only when both have a label, and only until
   * one of them proves too long.
   */
  secondaryBeside?: boolean;
  /** On a surface that is there already. */
  bare?: boolean;
  /** Other content follows on the same surface. */
  flush?: boolean;
  /**
   * Trims the card's foot from 20 to 18; on a bare surface it changes nothing.
   */
  tight?: boolean;
}

/**
 * The title becomes optional here because a failed load brings its own.
 */
interface EmptyStateProps extends Omit<EmptyBodyProps, 'title'> {
  title?: string;
  /** Makes it the note of a failed load, whose texts take the place of the caller's. */
  onRetry?: () => void;
  /** With `onRetry`: the platform did not answer at all. */
  offline?: boolean;
}

/** An empty list says what could be here and how to start; a failed one how to try again. */
export function EmptyState({ onRetry, offline = false, title = '', ...own }: EmptyStateProps) {
  const strings = useStrings();
  // Without a retry handler `offline` has no effect.
  if (!onRetry) return <EmptyBody {...own} title={title} />;
  const texts = strings.offline;
  // Of the caller's props only the three about the surface pass through, so a second button or a
  // custom icon does not appear on a failed load. `kitIcon` wins over `icon` in EmptyBody, which
  // is why it must be undefined for the wifi sign to show.
  return (
    <EmptyBody
      tone="danger"
      icon={offline ? 'wifi' : 'refresh-cw'}
      kitIcon={offline ? undefined : 'info'}
      title={offline ? texts.cantReach : texts.couldntLoad}
      body={offline ? texts.cantReachBody : texts.couldntLoadBody}
      action={strings.common.retry}
      onAction={onRetry}
      actionVariant="secondary"
      bare={own.bare}
      flush={own.flush}
      tight={own.tight}
    />
  );
}

function EmptyBody(props: EmptyBodyProps) {
  const { icon, kitIcon, tone, title, body, bare, flush, tight } = props;
  const { c } = useTheme();
  // Each choice is a pair: `ink` for the icon, `tint` for the disc behind it.
  const art =
    tone === 'danger' ? c.red : tone === 'success' ? c.mint : { ink: c.primaryStrong, tint: c.primarySoft };
  const note = (
    <>
      {icon || kitIcon ? (
        <View style={[styles.art, { backgroundColor: art.tint }]}>
          {kitIcon ? (
            <KitIcon name={kitIcon} color={art.ink} />
          ) : icon ? (
            <Icon name={icon} color={art.ink} />
          ) : null}
        </View>
      ) : null}
      <Text role="heading" style={[styles.centre, styles.title, { color: c.ink }]}>
        {title}
      </Text>
      {body ? <Text style={[styles.centre, styles.body, { color: c.meta }]}>{body}</Text> : null}
      <Actions {...props} />
    </>
  );
  // `flush` must come after `bare`, whose bottom padding of 6 it sets to 0. On a card, below, the
  // same flag only trims the foot to 18.
  if (bare) return <View style={[styles.wrap, styles.bare, flush && styles.flush]}>{note}</View>;
  return <Card style={[styles.wrap, (tight || flush) && styles.tight]}>{note}</Card>;
}

/**
 * Shows a button for each label, whether or not it has a handler. The first render may be side by
 * side; if a button then reports through RowOverflowContext that its label does not fit, the state
 * changes and they are drawn stacked.
 */
function Actions(props: EmptyBodyProps) {
  const { action, onAction, actionVariant, actionIcon, actionSize, actionSolid } = props;
  const { secondary, onSecondary, secondaryIcon, secondaryBeside } = props;
  // A label too long for half the width puts the buttons one under the other.
  const [isStacked, setStacked] = useState(false);
  // An empty label counts as none. Leaving here also spares the note the margin of 16 above the
  // buttons.
  if (!action && !secondary) return null;
  const isSmall = actionSize === 'sm';
  // `isStacked` is not set back while the note is mounted, so the layout cannot flip to and fro
  // between the two forms.
  const isBeside = secondaryBeside && !!action && !!secondary && !isStacked;
  const half = isBeside && styles.half;
  // The callback is offered only while the buttons share a row; once stacked the context holds
  // null, and nothing more is reported. Beside the first button the second is drawn as
  // "secondary", under it as "quiet". Small buttons are "mini" in both cases, whatever
  // `actionVariant` says.
  return (
    <RowOverflowContext.Provider value={isBeside ? () => setStacked(true) : null}>
      <View
        style={[
          styles.actions,
          isSmall && styles.minis,
          isBeside && styles.halves,
          actionSize === 'full' && styles.full,
        ]}
      >
        {action ? (
          <View style={half}>
            <Button
              title={action}
              onPress={onAction}
              icon={actionIcon}
              variant={isSmall ? 'mini' : (actionVariant ?? 'primary')}
              miniTone={actionSolid ? 'p' : 'soft'}
            />
          </View>
        ) : null}
        {secondary ? (
          <View style={half}>
            <Button
              title={secondary}
              onPress={onSecondary}
              icon={secondaryIcon}
              variant={isSmall ? 'mini' : isBeside ? 'secondary' : 'quiet'}
              miniTone="soft"
            />
          </View>
        ) : null}
      </View>
    </RowOverflowContext.Provider>
  );
}

/**
 * Where two of these set the same property, the later one in a style list wins: `full` lifts the
 * limit of 340 that `actions` sets. `minWidth: 0` lets a half shrink below the width of its label.
 */
const styles = StyleSheet.create({
  wrap: {
    alignItems: 'center',
    gap: 0,
    borderRadius: radius.lg,
    paddingTop: 22,
    paddingHorizontal: 18,
    paddingBottom: 20,
  },
  tight: { paddingBottom: 18 },
  bare: { paddingTop: 6, paddingHorizontal: 6, paddingBottom: 6 },
  flush: { paddingBottom: 0 },
  art: {
    width: 44,
    height: 44,
    borderRadius: 22,
    marginBottom: 12,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  centre: { textAlign: 'center', maxWidth: 380 },
  title: { fontFamily: font.rn.semibold, fontSize: 16, lineHeight: 21, letterSpacing: 0 },
  body: { fontFamily: font.rn.regular, fontSize: 14, lineHeight: 20, marginTop: 4 },
  actions: {
    alignSelf: 'stretch',
    maxWidth: 340,
    width: '100%',
    marginHorizontal: 'auto',
    marginTop: 16,
    gap: 8,
  },
  full: { maxWidth: '100%' },
  minis: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  halves: { flexDirection: 'row' },
  half: { flex: 1, minWidth: 0 },
});

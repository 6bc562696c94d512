/*
 * Draws the head of a community's page in one of two shapes, chosen by `folded` alone. Unfolded,
 * it is a top row, the cover card, the highlights and the tabs; folded, a single bar with the tabs
 * under it. It holds no state, so the caller decides when to fold and supplies the actions, tabs
 * and replacements.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Logo } from '@/kit/marks/Logo';
import { BarTitle } from '@/kit/top/BarTitle';

import type { OpenSwitcher } from '../switcher/openers';
import { CoverCard } from './CoverCard';
import type { HeaderInfo } from './HeaderInfo';
import { type HighlightItem, Highlights } from './Highlights';

interface CommunityHeaderProps {
  info: HeaderInfo;
  folded: boolean;
  /** Under the name while it is folded. */
  compactSub?: string | null;
  onBack?: () => void;
  onSwitch?: OpenSwitcher;
  /** Where the top row has no way back. */
  topLead?: ReactNode;
  actions?: ReactNode;
  highlights?: readonly HighlightItem[];
  selected?: string;
  tabs?: ReactNode;
  creatorAction?: ReactNode;
  onCreator?: () => void;
  /** In place of the folded title. */
  foldedTitle?: ReactNode;
  /** In place of the folded logo and title. */
  foldedLead?: ReactNode;
}

/** The head of a community's page: its cover card, or one bar once the page has moved. */
export function CommunityHeader(props: CommunityHeaderProps) {
  const { info, folded, compactSub, onBack, onSwitch, topLead, actions, highlights, selected, tabs } = props;
  const { creatorAction, onCreator, foldedTitle, foldedLead } = props;
  const { common } = useStrings();
  // Null when there is no way back, which lets `??` put topLead in its place in the unfolded row.
  // The folded bar does not use topLead.
  const back = onBack ? <TopButton kitIcon="back" label={common.back} onPress={onBack} /> : null;
  // foldedLead replaces the logo and title together, so when both are given foldedTitle is not
  // used. Highlights and the creator's action do not appear in this shape.
  if (folded)
    return (
      <View>
        <View style={styles.bar}>
          {back}
          {foldedLead ?? (
            <>
              <Logo uri={info.logoUri} name={info.name} of={info} size={44} />
              {foldedTitle ?? <BarTitle title={info.name} subtitle={compactSub} />}
            </>
          )}
          {actions}
        </View>
        {tabs ? <View style={styles.tabs}>{tabs}</View> : null}
      </View>
    );
  // The empty flexible view pushes the actions to the far end even when nothing leads the row. The
  // highlights use a ternary because a bare 0 from an empty list's length must not be rendered
  // outside a Text.
  return (
    <View>
      <View style={styles.top}>
        {back ?? topLead}
        <View style={styles.space} />
        {actions}
      </View>
      <CoverCard info={info} creatorAction={creatorAction} onCreator={onCreator} onSwitch={onSwitch} />
      {highlights?.length ? <Highlights items={highlights} selected={selected} /> : null}
      {tabs}
    </View>
  );
}

const row = { flexDirection: 'row', alignItems: 'center', gap: 10 } as const;

/**
 * The tabs' margin of -8 takes back the 8 under the folded bar, so the two sit close together.
 */
const styles = StyleSheet.create({
  top: { ...row, minHeight: 46, marginBottom: 6 },
  bar: { ...row, minHeight: 48, marginBottom: 8 },
  space: { flex: 1 },
  tabs: { marginTop: -8 },
});

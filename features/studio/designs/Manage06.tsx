/*
 * Draws the page on which a content manager sees the community they help with, from a single
 * record of ready texts and rows. `Manage06` hands the whole record to each block, and each block
 * takes the fields it needs, so a block can also be used by itself. Fixed words come from the
 * locale strings through `useWords`; names, dates and section titles come with the record. Nothing
 * is loaded or stored here, and presses leave through the callbacks of the record.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { surfaceOf } from '@/kit/cards/surfaceOf';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { Logo } from '@/kit/marks/Logo';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { TabTop } from '@/kit/top/TabTop';

/**
 * Narrowed to what these rows use, so a record cannot rely on other fields of `RowItem`.
 */
export type Manage06Item = Pick<
  RowItem,
  'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'action' | 'chevron'
>;

export interface Manage06Record extends Pick<RowCallbacks<Manage06Item>, 'onOpen' | 'onAction'> {
  /**
   * Optional, but the search button is drawn either way; without it a press does nothing.
   */
  onHeaderSearch?: () => void;
  /** The community's name, in the line under the title. */
  purposePart: string;
  /** The pictures of the creator and of the community. */
  imageAstroCreator?: string | null;
  imageAstroLogo?: string | null;
  /** Who added the manager; then since when, and to what. */
  h: string;
  /**
   * Both parts are filled into one translated sentence, in this order. The second is also the name
   * given to the logo, so it should be the community's name alone.
   */
  mPart1: string;
  mPart2: string;
  needsYouTitle: string;
  needsYou: readonly Manage06Item[];
  yourToolsTitle: string;
  yourTools: readonly Manage06Item[];
}

/**
 * A hook, because the words depend on the locale: call it only while rendering, and not behind a
 * condition.
 */
const useWords = () => useStrings().convModeration.manage06;

export function Manage06Header({ onHeaderSearch }: Manage06Record) {
  const words = useWords();
  return (
    <TabTop
      title={words.titleManage}
      right={<TopButton kitIcon="search" label={words.labelSearch} onPress={() => onHeaderSearch?.()} />}
    />
  );
}

export const Manage06Purpose = ({ purposePart }: Manage06Record) => (
  <PurposeLine text={fmt(useWords().purposeYouReAContent, purposePart)} />
);
purposeBlock(Manage06Purpose);

/**
 * Each picture is left out when its address is null, undefined or empty, and the words take up the
 * room. `h` serves twice, as the bold line and as the name given to the photo.
 */
export function Manage06Card({ imageAstroCreator, imageAstroLogo, h, mPart1, mPart2 }: Manage06Record) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <View style={[styles.card, surfaceOf(c, false)]}>
      {imageAstroCreator ? <PersonPhoto name={h} uri={imageAstroCreator} size={46} /> : null}
      <View style={styles.words}>
        <Text weight="bold" numberOfLines={1} style={typeStyle('row')}>
          {h}
        </Text>
        <Text weight="medium" tone="meta" numberOfLines={1} style={typeStyle('meta')}>
          {fmt(words.m0You, mPart1, mPart2)}
        </Text>
      </View>
      {imageAstroLogo ? <Logo name={mPart2} uri={imageAstroLogo} size={40} /> : null}
    </View>
  );
}

interface Manage06RowProps extends DesignRowLook, Pick<Manage06Record, 'onOpen' | 'onAction'> {
  row: Manage06Item;
}

/**
 * Adds nothing of its own to `DesignRow`; it narrows the props to this page's items and callbacks.
 */
export const Manage06Row = (props: Manage06RowProps) => <DesignRow {...props} />;

export const Manage06Section1 = ({ needsYouTitle, needsYou, onOpen, onAction }: Manage06Record) => (
  <View>
    <SectionLabel text={needsYouTitle} />
    <DesignRows rows={needsYou} onOpen={onOpen} onAction={onAction} />
  </View>
);

/**
 * Unlike the section above, this one passes no `onAction`: tools are opened, not acted upon. An
 * item that needs a button with an effect belongs in `needsYou`.
 */
export const Manage06Section2 = ({ yourToolsTitle, yourTools, onOpen }: Manage06Record) => (
  <View>
    <SectionLabel text={yourToolsTitle} />
    <DesignRows rows={yourTools} onOpen={onOpen} />
  </View>
);

/** What a content manager sees: whose community it is, what needs them, and their tools. */
export const Manage06 = (props: Manage06Record) => (
  <View>
    <Manage06Header {...props} />
    <Manage06Purpose {...props} />
    <Manage06Card {...props} />
    <Manage06Section1 {...props} />
    <Manage06Section2 {...props} />
  </View>
);

/**
 * Sample content with both kinds of row: those with an action button and those with a chevron. The
 * "2" in the first section title is plain text and is not counted from `needsYou`, so whoever
 * builds a record has to keep the two in step. Both picture addresses are absent, so the card
 * shows words only.
 */
export const manage06Demo: Manage06Record = {
  purposePart: 'Riverside Runners',
  h: 'Meera Joshi added you',
  mPart1: '3 Oct',
  mPart2: 'Riverside Runners',
  needsYouTitle: 'Needs you · 2',
  needsYou: [
    {
      text: '2 posts are held',
      meta: 'Hidden until you decide',
      lead: { k: 'tile', icon: 'shield', tone: 'blue' },
      action: { label: 'Review', primary: true },
    },
    {
      text: '1 order to pack',
      meta: 'Paid, but not sent yet',
      lead: { k: 'tile', icon: 'box', tone: 'green' },
      action: { label: 'Pack' },
    },
  ],
  yourToolsTitle: 'Your tools',
  yourTools: [
    {
      text: 'Courses',
      meta: 'Lessons, prices and students',
      lead: { k: 'tile', icon: 'book', tone: 'violet' },
      chevron: true,
    },
    {
      text: 'Events',
      meta: 'Tickets, guests and the door',
      lead: { k: 'tile', icon: 'ticket', tone: 'orange' },
      chevron: true,
    },
  ],
};

/**
 * `minWidth: 0` lets the words shrink below the width of their text, so that a long name is cut to
 * its one line instead of pushing the logo out of the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  words: { flex: 1, minWidth: 0 },
});

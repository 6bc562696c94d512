/*
 * Draws what a topic brings: its groups with their prices, the kinds of things that can be made,
 * and the question for members. Nothing is stored here. The texts in the price fields come from
 * the form, and each edit goes back to it through `onPrice` with the group's key, then returns as
 * a new `prices`. Whether a group counts as priced is decided by the same `priceOf` that builds
 * the request, so the preview agrees with what is sent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { NICHE_ICON } from '@/kit/cards/nicheMaps';
import { MoneyInput } from '@/kit/fields/MoneyInput';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { accentShades } from '@/kit/theme/accentShades';
import { useTheme } from '@/kit/theme/useTheme';
import { nicheColor } from '@/shell/niche/nicheColors';
import type { NichePreset, StarterGroup } from '@/shell/niche/NichePreset';
import { useNicheLabel } from '@/shell/niche/nicheWords';

import { priceOf } from './nicheSetup';

/**
 * The hint is left out when it is undefined or empty, so the heading then sits directly above the
 * content.
 */
function Section({ title, hint, children }: { title: string; hint?: string; children: ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={styles.section}>
      <Text role="heading" style={[typeStyle('micro'), { color: c.ink3 }]}>
        {title}
      </Text>
      {hint ? <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{hint}</Text> : null}
      {children}
    </View>
  );
}

/**
 * The text doubles as the React key, so the texts within one list have to differ.
 */
interface Pill {
  text: string;
  icon: IconName;
  color: string;
}

/**
 * Wraps onto further lines when the pills don't fit in one row.
 */
function Pills({ items }: { items: readonly Pill[] }) {
  const { c } = useTheme();
  return (
    <View style={styles.pills}>
      {items.map(({ text, icon, color }) => (
        <View key={text} style={[styles.pill, { backgroundColor: c.inset }]}>
          <Icon name={icon} size={15} color={color} />
          <Text style={[typeStyle('mini'), { color: c.ink }]}>{text}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Only group types that stand out are listed; a type without an entry gets the 'users' icon in the
 * group's line.
 */
const GROUP_ICON: Record<string, IconName> = { broadcast: 'radio', premium: 'star' };

/**
 * `preset` is undefined while it loads or when it couldn't be loaded. The card is still drawn
 * then, with the topic's name and a count of 0 groups.
 */
interface SetupPreviewProps {
  niche: NicheKey;
  preset: NichePreset | undefined;
  /** Whole rupees by the group's key. */
  prices: Record<string, string>;
  /**
   * Passes the text as typed. Turning it into paise waits until the setup is sent.
   */
  onPrice: (key: string, rupees: string) => void;
}

/** What a topic brings to a community. */
export function SetupPreview({ niche, preset, prices, onPrice }: SetupPreviewProps) {
  // The mode matters as well as the colors, because the shades of the topic's color are worked out
  // for it.
  const { c, mode } = useTheme();
  const words = useStrings().manageTab.nichePage;
  const labelOf = useNicheLabel();
  const color = nicheColor(niche);
  // The soft shade lies behind the topic's icon, and the deep one colors the icons drawn in this
  // card.
  const shades = accentShades(color, mode);
  // The defaults let the rest of the component run without a preset: the lists are empty, so the
  // sections for makes and for the question drop out.
  const { starterGroups = [], memberQuestion, createKinds = [], createLabels = {} } = preset ?? {};
  // A kind without a label gives an empty array, which `flatMap` removes. Three kinds of which one
  // has no label make two pills, not a blank third.
  const makes = createKinds.flatMap((kind) => createLabels[kind]?.label ?? []);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <View style={[styles.mark, { backgroundColor: shades.soft }]}>
          <Icon name={NICHE_ICON[niche]} size={26} color={shades.deep} />
        </View>
        <View style={styles.words}>
          <Text style={[typeStyle('cardTitle'), { color: c.ink }]}>{labelOf(niche)}</Text>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.words(starterGroups.length)}</Text>
        </View>
      </View>
      <Section title={words.groups} hint={words.groupsHint}>
        {starterGroups.map((group) => (
          <GroupLine
            key={group.key}
            group={group}
            color={shades.deep}
            price={prices[group.key] ?? ''}
            onPrice={(rupees) => onPrice(group.key, rupees)}
          />
        ))}
      </Section>
      {makes.length > 0 ? (
        <Section title={words.makes}>
          <Pills items={makes.map((text) => ({ text, icon: 'plus', color: shades.deep }))} />
        </Section>
      ) : null}
      {memberQuestion ? (
        <Section title={words.question} hint={memberQuestion.prompt}>
          <Pills
            items={memberQuestion.options.map(({ label }) => ({
              text: label,
              icon: 'message-circle',
              color: shades.deep,
            }))}
          />
        </Section>
      ) : null}
    </Card>
  );
}

/**
 * `price` is the text of the field, in rupees, and is an empty string for a group with no entry in
 * the prices.
 */
interface GroupLineProps {
  group: StarterGroup;
  color: string;
  price: string;
  onPrice: (rupees: string) => void;
}

/**
 * A premium group gets a price field with the monthly unit behind it, and other types get the word
 * for free. The group's key isn't needed here, because the parent has already bound it into
 * `onPrice`.
 */
function GroupLine({ group: { name, type }, color, price, onPrice }: GroupLineProps) {
  const { c } = useTheme();
  const {
    manageTab: { nichePage: words },
    createGroup,
  } = useStrings();
  // A premium group without a usable price is marked as covered. An empty field or '0' gives null
  // and shows the mark; '1' is 100 paise, the least that counts, and hides it. The mark follows
  // each keystroke.
  const isCovered = type === 'premium' && priceOf(price) === null;
  return (
    <View style={styles.group}>
      <Icon name={GROUP_ICON[type] ?? 'users'} size={18} color={color} />
      <View style={styles.words}>
        <Text style={[typeStyle('row'), { color: c.ink }]}>{name}</Text>
        {isCovered ? (
          <Text style={[typeStyle('metaSm'), { color: c.meta }]}>{createGroup.covered}</Text>
        ) : null}
      </View>
      {type === 'premium' ? (
        <>
          <View style={styles.price}>
            <MoneyInput
              wholeOnly
              aria-label={words.price(name)}
              placeholder="0"
              maxLength={9}
              value={price}
              onChangeText={onPrice}
              style={styles.rupees}
            />
          </View>
          <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.perMonth}</Text>
        </>
      ) : (
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.free}</Text>
      )}
    </View>
  );
}

/**
 * The words may shrink next to fixed neighbors, so a long group name doesn't push the price field,
 * 104 wide, out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: 20 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  mark: {
    width: 52,
    height: 52,
    borderRadius: 16,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  words: { flex: 1, minWidth: 0 },
  section: { gap: 8 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
  },
  group: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  price: { width: 104 },
  rupees: { textAlign: 'right' },
});

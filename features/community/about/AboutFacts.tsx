/*
 * Builds up to four label and value pairs from a community's public page and the viewer's own
 * membership, drops the empty ones and draws the rest as Fact rows in one card. When no pair is
 * left, the card is not drawn at all.
 */
import { StyleSheet } from 'react-native';

import type { PublicCommunityPage } from '@/contract/join';
import { useMine } from '@/core/communities/useMine';
import { languageNames } from '@/core/locale/languages';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNicheLabel } from '@/shell/niche/nicheWords';

import { Fact } from './Fact';

/**
 * Blank lines go before the numbering, so they use up no number: 'Be kind', an empty line and ' No
 * spam ' become '1. Be kind' and '2. No spam'. A single rule stays without a number, and null
 * gives ''.
 */
const numbered = (rules: string | null) =>
  (rules ?? '')
    .split('\n')
    .filter((rule) => rule.trim())
    .map((rule, at, all) => (all.length > 1 ? `${at + 1}. ${rule.trim()}` : rule.trim()))
    .join('\n');

/** A community's rules, topic and languages, and the name by which it knows me. */
export function AboutFacts({ page }: { page: PublicCommunityPage }) {
  const { c } = useTheme();
  const words = useStrings().communityAbout;
  const locale = useLocale();
  const nicheLabel = useNicheLabel();
  const mine = useMine(page.id);
  // An empty value means that the fact is left out. The alias appears for the role 'member' alone,
  // not for the team or a visitor.
  const facts = [
    { label: words.rules, value: numbered(page.rules), long: true },
    { label: words.topic, value: page.niche && page.niche !== 'other' ? nicheLabel(page.niche) : '' },
    { label: words.languages, value: languageNames(page.languages, locale) },
    { label: words.alias, value: mine?.role === 'member' ? mine.alias : '' },
  ].filter(({ value }) => value);
  if (!facts.length) return null;
  return (
    <Card style={styles.card}>
      <Text role="heading" style={[typeStyle('cardTitle'), styles.title, { color: c.ink }]}>
        {words.facts}
      </Text>
      {facts.map((fact) => (
        <Fact key={fact.label} {...fact} />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 0, paddingBottom: 4 }, title: { marginBottom: 12 } });

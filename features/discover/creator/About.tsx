/*
 * Draws a card with a creator's bio, their first qualifications and a line of facts. Each part is
 * left out when it has nothing to show, and the whole section goes when all of them are empty.
 */
import { StyleSheet, View } from 'react-native';

import type { CreatorPublicProfile } from '@/contract/creator';
import { languageName } from '@/core/locale/languages';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { shortName } from './profileWords';

/**
 * The most qualifications shown. They are taken from the front in the order given, so of five the
 * last two do not appear.
 */
const HIGHLIGHTS = 3;

/** A creator in their own words. */
export function About({ profile, languages }: Pick<CreatorPublicProfile, 'profile' | 'languages'>) {
  const { c } = useTheme();
  const locale = useLocale();
  const { creatorProfile: texts } = useStrings();
  const { bio, experienceYears, displayName = '' } = profile;
  const highlights = profile.qualifications.slice(0, HIGHLIGHTS);
  // Without languages this is an empty string, which the filter below drops from the facts.
  const spoken = languages.map((code) => languageName(code, locale)).join(', ');
  // Missing or zero years of experience give no fact, so the line never speaks of 0 years. With
  // one fact left, no dot is drawn.
  const facts = [
    experienceYears ? texts.experience(experienceYears) : '',
    spoken && `${texts.languages}: ${spoken}`,
  ].filter(Boolean);
  // Stands after the hooks, which have to run in the same order on every render. Without it the
  // heading would sit above an empty card.
  if (!bio && !highlights.length && !facts.length) return null;
  const meta = [typeStyle('meta'), { color: c.meta }];
  return (
    <View>
      <SectionLabel first text={texts.about} />
      <Card style={styles.card}>
        {bio ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{bio}</Text> : null}
        {highlights.length ? (
          <View style={styles.list}>
            <Text style={[typeStyle('name'), { color: c.ink }]}>{texts.highlights}</Text>
            {highlights.map((highlight) => (
              <View key={highlight} style={styles.line}>
                <KitIcon name="check" size="s" color={c.primary} />
                <Text style={[typeStyle('body'), styles.words]}>{highlight}</Text>
              </View>
            ))}
            <Text style={meta}>{texts.highlightsNote(shortName(displayName))}</Text>
          </View>
        ) : null}
        {facts.length ? <Text style={meta}>{facts.join(' · ')}</Text> : null}
      </Card>
    </View>
  );
}

/**
 * `words` takes the width left beside the icon, so a long qualification wraps there.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  list: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1 },
});

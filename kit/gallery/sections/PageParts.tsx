/*
 * Shows the larger parts a page is put together from: a top bar, a cover card for a community and
 * one for a profile, glass buttons over a gradient, group badges, month tiles, card cells, a note
 * and a struck option. The wording comes mostly from useSampleWords, and a few elements are built
 * once before the return and handed down as props. The section keeps no state, and its press
 * handlers do nothing, so it shows looks and not behaviour.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../buttons/Button';
import { GlassButton } from '../../buttons/GlassButton';
import { RoundIconButton } from '../../buttons/RoundIconButton';
import { BigCard } from '../../cards/BigCard';
import { CardCell } from '../../cards/CardCell';
import { Note } from '../../cards/Note';
import { Option } from '../../choices/Option';
import { MonthTile } from '../../figures/MonthTile';
import { GroupBadge } from '../../people/GroupBadge';
import { GroupMark } from '../../people/GroupMark';
import { Grad } from '../../pictures/Grad';
import { Row } from '../../rows/Row';
import { BoldRuns } from '../../text/BoldRuns';
import { ART_GRADIENTS } from '../../theme/tileTones';
import { PaneBar } from '../../top/PaneBar';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * Stands in wherever a part takes a press handler, so that pressing a sample changes nothing.
 */
const nothing = () => {};

function Samples() {
  // These words are used as React keys as well as text: the card cells are keyed by title, topic
  // and join, which therefore have to differ from one another.
  const { title, meta, topic, follow, join, hint } = useSampleWords();
  // One gradient element serves as the cover of both big cards; React mounts a separate instance
  // in each place.
  const art = <Grad colors={ART_GRADIENTS.teal} />;
  // Pairs each value with the label at the same index, so 12 goes with topic, '1,240' with follow
  // and '3 h' with characters 3 to 9 of meta. The slice gives at most seven characters, and fewer
  // if meta is short. The exclamation mark tells the compiler that the index is in range, which
  // holds while both arrays have three entries.
  const counts = [12, '1,240', '3 h'].map((value, at) => ({
    value,
    label: [topic, follow, meta.slice(3, 10)][at]!,
  }));
  const search = <RoundIconButton icon="search" label={topic} onPress={nothing} />;
  // In the row by row card, the first and last flags come from the index: 0 is first and 2 is
  // last. Adding a fourth text means changing that 2 as well, or the wrong cell is marked as the
  // end.
  return (
    <>
      <PaneBar title={title} subtitle={meta} topInset={false} onBack={nothing} right={search} />
      <BigCard
        cover={{ height: 140, under: art }}
        title={title}
        by={{ name: 'Asha Rao', line: meta, under: true }}
        counts={counts}
        action={<Button title={join} />}
      />
      <BigCard
        kind="profile"
        cover={{ under: art }}
        mark={{ name: 'Asha Rao', person: true }}
        title="Asha Rao"
        verified
        sub={meta}
      />
      <Sample label="On a picture">
        <View style={[styles.line, styles.picture]}>
          <Grad colors={ART_GRADIENTS.gold} radius={18} />
          <GlassButton icon="chevron-left" label={topic} onPress={nothing} />
          <GlassButton icon="shareArrow" label={follow} text={follow} onPress={nothing} />
          <GlassButton icon="heart" label={follow} solid onPress={nothing} />
        </View>
      </Sample>
      <Sample label="Group badges, month tiles">
        <View style={styles.line}>
          {['public', 'broadcast', 'private', 'premium'].map((type) => (
            <View key={type}>
              <GroupMark name={type} size={38} />
              <GroupBadge type={type} />
            </View>
          ))}
          <MonthTile iso="2026-09-05T06:00:00Z" tone="orange" />
          <MonthTile iso="2026-02-28T06:00:00Z" tone="violet" />
        </View>
      </Sample>
      <Sample label="A card, row by row">
        <View>
          {[title, topic, join].map((text, at) => (
            <CardCell key={text} first={at === 0} last={at === 2}>
              <Row title={text} chevron onPress={nothing} />
            </CardCell>
          ))}
        </View>
      </Sample>
      <Note kitIcon="info" text={<BoldRuns boldEven parts={[`${topic}. `, hint]} />} />
      <Option title={title} meta={meta} on={false} struck />
    </>
  );
}

/**
 * The picture style is applied after line on the same view, so it adds padding and keeps the row
 * layout.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  picture: { padding: 16 },
});

export const section: GallerySection = { title: 'PageParts', Samples };

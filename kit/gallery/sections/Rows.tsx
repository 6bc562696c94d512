/*
 * Gathers the list rows of the kit, then the small counts, dots and tags that go with them. Three
 * cards hold the rows: the first mixes Row and ChatLine with different leading and trailing
 * content, the second shows ListRow and the third MoneyRow. All of them draw on the same few
 * sample words, so the differences between rows come from their props. Nothing is stored here,
 * which means that unread, selected and muted looks are set by hand and do not react to a press.
 */
import { View } from 'react-native';

import { Button } from '../../buttons/Button';
import { Card } from '../../cards/Card';
import { Count, CountBadge } from '../../marks/Count';
import { RedDot, UnreadDot } from '../../marks/dots';
import { GroupTypeLine } from '../../rows/GroupTypeLine';
import { KitIcon } from '../../icons/KitIcon';
import { KitTile } from '../../cards/KitTile';
import { GroupLead } from '../pieces/rows/GroupLead';
import { ChatLine } from '../../rows/ChatLine';
import { ListRow } from '../../rows/ListRow';
import { MoneyRow } from '../../rows/MoneyRow';
import { PersonPhoto } from '../../people/PersonPhoto';
import { Row } from '../../rows/Row';
import { RowEnd } from '../../rows/RowEnd';
import { Tag, type TagTone } from '../../marks/Tag';
import { VerifiedTick } from '../../people/VerifiedTick';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

/**
 * Some rows are given this handler and others none, so the samples cover rows with and without a
 * press action.
 */
const nothing = () => undefined;
/**
 * The type makes the compiler reject a name that is not a tag tone, but it does not notice a tone
 * left out, so a new tone has to be added here by hand. The names also serve as keys and must not
 * repeat.
 */
const tags: TagTone[] = ['plain', 'track', 'line', 'soft', 'accent', 'mint', 'gold', 'danger'];
/**
 * Used for both lines of small marks; wrapping matters most for the tags, whose eight tones and
 * one starred extra may not fit a single line. The const assertion keeps values such as 'row'
 * literal, as the style type requires.
 */
const line = { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' } as const;

function Samples() {
  const { title, meta, body, topic, follow, amount, name } = useSampleWords();
  // The same element leads the first two rows, so their photo matches and the eye can compare what
  // differs: plain text against a GroupTypeLine as meta, a count against a muted end, and unread
  // against sel.
  const photo = <PersonPhoto name={title} size={46} />;
  // The badge sits with the bell in a View of its own, which gives the pair a box separate from
  // the other marks in the line.
  return (
    <>
      <Card kind="list" divided>
        <Row
          leading={photo}
          title={title}
          meta={body}
          right={<RowEnd time="9:41" count={3} />}
          unread
          onPress={nothing}
        />
        <Row
          leading={photo}
          title={title}
          meta={<GroupTypeLine text={topic} tone="gold" icon="star" />}
          right={<RowEnd time="8:05" muted />}
          sel
          onPress={nothing}
        />
        <ChatLine
          lead={<GroupLead name={title} icon="users" />}
          title={title}
          meta={body}
          metaIcon="clock"
          sub={topic}
          time="7:30"
        />
        <Row
          leading={<KitTile icon="gift" tone="pink" />}
          title={title}
          meta={meta}
          right={<Button title={follow} variant="mini" miniTone="soft" onPress={nothing} />}
          onPress={nothing}
        />
        <Row big wrap title={title} meta={body} chevron onPress={nothing} />
        <Row leading={<KitIcon name="trash" />} title={follow} danger onPress={nothing} />
      </Card>
      <Card kind="list">
        <ListRow title={name} subtitle={meta} tag={topic} onPress={nothing} />
        <ListRow title={title} icon="cal" trailing={<UnreadDot />} selected last />
      </Card>
      <Card kind="list">
        <MoneyRow title={title} meta={meta} amount={amount} last={false} onPress={nothing} />
        <MoneyRow title={topic} amount={amount} dir="out" icon="percent" />
      </Card>
      <Sample label="Counts, dots, tags">
        <View style={line}>
          <Count n={5} />
          <Count n={100} size="sm" />
          <Count n={7} size="xs" />
          <View>
            <KitIcon name="bell" />
            <CountBadge n={12} />
          </View>
          <UnreadDot />
          <RedDot />
          <VerifiedTick />
        </View>
        <View style={line}>
          {tags.map((tone) => (
            <Tag key={tone} label={topic} tone={tone} />
          ))}
          <Tag label={topic} tone="gold" icon="star" />
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Rows', Samples };

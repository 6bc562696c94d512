/*
 * Shows card parts, a post, a message thread, people marks and pieces that sit on a gradient.
 * Everything is static: there is no state, and each handler does nothing. Most texts come from the
 * sample words, often in a role other than their own, such as `topic` serving as a label, a
 * heading and a pill.
 */
import { View } from 'react-native';

import { Button } from '../../buttons/Button';
import { Card } from '../../cards/Card';
import { CardFooterMini } from '../../cards/CardFooterMini';
import { CreatorAvatar, Tick } from '../../people/CreatorAvatar';
import { EventPill } from '../../marks/EventPill';
import { Faces } from '../../people/Faces';
import { Post } from '../../cards/Post';
import { PersonPhoto } from '../../people/PersonPhoto';
import { Text } from '../../text/Text';
import { GlassPill } from '../pieces/buttons/GlassPill';
import { Grad } from '../../pictures/Grad';
import { LiveBadge, LivePhoto } from '../../marks/LiveBadge';
import { Mark } from '../../people/Mark';
import { RoundIcon, SolidIcon } from '../pieces/people/RoundIcon';
import { NewCount } from '../../marks/NewCount';
import { CardLabel } from '../../cards/CardLabel';
import { CardActions, CardBody, CardLegal, CardPrice, CardTitle, FactRows } from '../../cards/nicheCard';
import { SeatsBar } from '../pieces/figures/SeatsBar';
import { SectionHead } from '../../page/SectionHead';
import { SharePill } from '../pieces/buttons/SharePill';
import { useTheme } from '../../theme/useTheme';
import { Bubble, DayLabel, Thread, WhoAmI } from '../../cards/Thread';
import { YoursTag } from '../pieces/marks/YoursTag';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

/**
 * Lives outside the component because it depends on nothing there, so it is the same function on
 * every render.
 */
const nothing = () => undefined;
/**
 * Wraps each name in an object, the shape `Faces` is given. The `more` count is passed separately
 * and isn't worked out from this list.
 */
const people = ['Meera Iyer', 'Rahul Verma', 'Zoya Khan'].map((name) => ({ name }));
/**
 * Shared by the post's author row and the rows of marks; wrapping lets them go onto a second line
 * in a narrow window.
 */
const line = { flexDirection: 'row', flexWrap: 'wrap', gap: 12, alignItems: 'center' } as const;

/**
 * The samples run from section heads through a full list card, a bare card and a thread to the
 * loose marks, and end with the gradient box.
 */
function Samples() {
  // Needed only for the tick's colour and the gradient; the other pieces get no colour from here.
  const { c } = useTheme();
  // `amount` has to agree with the old price and saving written out in the card: ₹1,299 against
  // ₹2,000 is about 35% less. Change one and the others must follow.
  const { title, meta, body, topic, follow, join, amount, name } = useSampleWords();
  // In the list card the inner view adds the padding, and the footer stays outside it. In the last
  // box the gradient comes first so that the pills and icons are drawn over it, and `overflow:
  // 'hidden'` clips it to the rounded corners. Names and times written out here stay the same in
  // both languages.
  return (
    <>
      <SectionHead first title={title} count={12} purpose={meta} action={follow} onAction={nothing} />
      <SectionHead title={topic} manage={{ label: follow, onPress: nothing }} />
      <Card kind="list">
        <View style={{ padding: 16, gap: 12 }}>
          <CardLabel icon="cal" text={topic} extra={name} status={meta} statusUrgent />
          <CardTitle text={title} sub={meta} />
          <CardBody text={body} />
          <CardPrice now={amount} was="₹2,000" saving="−35%" />
          <FactRows
            rows={[
              { label: topic, value: title },
              { label: name, value: meta, urgent: true },
            ]}
          />
          <SeatsBar taken={0.8} label={meta} scarce />
          <CardActions end={<SharePill on="card" onPress={nothing} />}>
            <Button variant="mini" miniTone="p" title={join} full={false} onPress={nothing} />
          </CardActions>
          <CardLegal text={body} />
        </View>
        <CardFooterMini label={follow} onPress={nothing} />
      </Card>
      <Card kind="bare">
        <Post
          who={
            <View style={line}>
              <PersonPhoto name="Meera Iyer" size={40} />
              <View>
                <Text variant="rowTitle">Meera Iyer</Text>
                <Text variant="m">{meta}</Text>
              </View>
            </View>
          }
        >
          <Text>{body}</Text>
          <Button variant="mini" kitIcon="chat" title={follow} onPress={nothing} />
        </Post>
      </Card>
      <Thread>
        <DayLabel text={meta} />
        <WhoAmI name="Meera Iyer">
          <Bubble text={body} time="9:41" />
        </WhoAmI>
        <Bubble me text={title} time="9:42" />
        <EventPill lead={name} text={topic} strong={amount} after={follow} />
        <EventPill text={meta} icon="clock" warn />
      </Thread>
      <View style={line}>
        <CreatorAvatar name="Asha Rao" size={48} ring />
        <Tick color={c.primary} />
        <LivePhoto name="Dev Rao" label="Live" />
        <LiveBadge label="Live" />
        <YoursTag label={topic} />
        <NewCount n={120} />
        <NewCount n={4} muted />
        <NewCount n={4} big />
        <Faces people={people} more={24} />
      </View>
      <View style={{ borderRadius: 24, padding: 16, gap: 12, overflow: 'hidden' }}>
        <Grad colors={c.gradient} />
        <GlassPill label={topic} icon="users" />
        <View style={line}>
          <Mark name={title} />
          <Mark name={name} person />
          <SolidIcon kitIcon="plus" label={join} onPress={nothing} />
          <RoundIcon kitIcon="chat" label={join} onPress={nothing} />
          <SharePill onPress={nothing} />
        </View>
      </View>
    </>
  );
}

/**
 * The title is fixed text, so it doesn't change with the language as the samples do.
 */
export const section: GallerySection = { title: 'Cards', Samples };

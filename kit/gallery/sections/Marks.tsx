/*
 * Draws the kit's small identity pieces in four labelled lines: people, community logos, groups
 * with their kinds, and tiles. Much of it is driven by theme data: NICHE_ORDER, the keys of
 * ART_GRADIENTS and the keys of KIND_HUES are each mapped to marks, so an entry added there shows
 * up here without an edit. The marks written by hand beside those loops add prop combinations that
 * the loops do not reach.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Avatar } from '../../people/Avatar';
import { GroupMark } from '../../people/GroupMark';
import type { GroupKind } from '../../people/groupKindOf';
import { IoMark } from '../../marks/IoMark';
import { KIND_HUES, KindCircle } from '../../icons/KindCircle';
import { KitTile } from '../../cards/KitTile';
import { Logo } from '../../marks/Logo';
import { PersonPhoto, SolidLetterDiscsContext } from '../../people/PersonPhoto';
import { NICHE_ORDER } from '../../theme/niches';
import { ART_GRADIENTS, type TileTone } from '../../theme/tileTones';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';

/**
 * Each name is also its React key, so the list must stay free of duplicates. It mixes full names,
 * a single word and a name in Devanagari script.
 */
const people = ['Meera Iyer', 'Asha', 'Rahul Verma', 'मीरा शर्मा', 'Zoya Khan', 'Dev Rao'];
/**
 * Object.keys is typed as string[], so the cast brings back the tone type. The same list feeds
 * both the group marks and the tiles.
 */
const tones = Object.keys(ART_GRADIENTS) as TileTone[];

/**
 * Wraps a Sample around a row that breaks onto further lines, so a long run of marks stays within
 * the width.
 */
const Line = ({ label, children }: { label: string; children: ReactNode }) => (
  <Sample label={label}>
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 10, alignItems: 'center' }}>{children}</View>
  </Sample>
);

function Samples() {
  // The bare value on the provider means true, and it reaches only the first three people, drawn a
  // second time inside it. Their keys repeat those of the first loop without a clash, because keys
  // need to be unique only among siblings of one list.
  return (
    <>
      <Line label="People">
        {people.map((name) => (
          <PersonPhoto key={name} name={name} />
        ))}
        <PersonPhoto name="Om Puri" soft />
        <SolidLetterDiscsContext.Provider value>
          {people.slice(0, 3).map((name) => (
            <PersonPhoto key={name} name={name} />
          ))}
        </SolidLetterDiscsContext.Provider>
        <Avatar name="Tiny Chefs" primary />
        <Avatar name="Tiny Chefs" hue="orange" niche="cooking" shape="disc" />
        <Avatar name="Tiny Chefs" uri="https://nowhere.invalid/a.png" size={56} />
      </Line>
      <Line label="Communities by niche">
        {NICHE_ORDER.map((niche) => (
          <Logo key={niche} name={niche} niche={niche} />
        ))}
      </Line>
      <Line label="Groups and their kinds">
        {tones.map((tone) => (
          <GroupMark key={tone} name="Morning Yoga" tone={tone} size={40} />
        ))}
        <GroupMark name="News" icon="mega" solid />
        {(Object.keys(KIND_HUES) as GroupKind[]).map((kind) => (
          <KindCircle key={kind} kind={kind} />
        ))}
      </Line>
      <Line label="Tiles">
        {tones.map((tone) => (
          <KitTile key={tone} icon="gift" tone={tone} />
        ))}
        <KitTile icon="moon" art="violet" size={48} />
        <KitTile icon="bag" tone="red" solid round />
        <KitTile icon="bag" tone="red" bare />
        <KitTile letters="A1" />
        <IoMark dir="in" />
        <IoMark dir="out" />
        <IoMark dir="out" icon="refresh" danger />
      </Line>
    </>
  );
}

export const section: GallerySection = { title: 'Marks', Samples };

/*
 * Shows a row of overlapping faces beside one line of text, in a card's body or in its footer. The
 * footer announces itself through HubFooterContext, and HubPeople reads that together with the
 * compact setting to choose the number of faces and the text style. HubProof wraps the same row in
 * a section of its own.
 */
import { createContext, useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { useHubCompact } from '../../frame/hubVariant';
import { HubSection } from '../text/HubSection';
import { useV8Ink } from '../useV8Ink';
import { V8 } from '../V8';

export interface HubPerson {
  name: string;
  avatarKey?: string | null;
}

/** True in the left part of a card's footer. */
export const HubFooterContext = createContext(false);

interface HubProofProps {
  names?: readonly string[];
  /**
   * Wins over names whenever it is given, even as an empty list.
   */
  people?: readonly HubPerson[];
  text: string;
}

/** A few faces and one line about them. */
export function HubPeople({ names = [], people, text, faces }: HubProofProps & { faces?: number }) {
  const { c } = useTheme();
  const { meta } = useV8Ink();
  const compact = useHubCompact();
  const inFooter = useContext(HubFooterContext);
  // A compact footer shows no faces, whatever the caller asks for. Elsewhere the caller's number
  // counts, else 3 in a footer and 4 in the body.
  const most = inFooter && compact ? 0 : (faces ?? (inFooter ? 3 : 4));
  // Blank names go before the cut, so they don't use up a place: with room for 3, an empty name
  // followed by four real ones still gives three faces.
  const shown = (people ?? names.map((name): HubPerson => ({ name })))
    .filter(({ name }) => name)
    .slice(0, most);
  return (
    <View style={styles.row}>
      {shown.length ? (
        <View aria-hidden style={styles.faces}>
          {shown.map(({ name, avatarKey }, at) => (
            <View
              key={`${at} ${name}`}
              style={[styles.face, { borderColor: c.sheet, backgroundColor: c.inset }]}
            >
              {avatarKey ? (
                <PersonPhoto name={name} uri={publicAssetUrl(avatarKey)} size={24} />
              ) : (
                <KitIcon name="user" size={14} color={c.meta} />
              )}
            </View>
          ))}
        </View>
      ) : null}
      <ScaledText numberOfLines={1} style={[inFooter ? V8.foot : V8.proof, styles.text, { color: meta }]}>
        {text}
      </ScaledText>
    </View>
  );
}

/**
 * Sets its own vertical padding, tighter than the section's usual one.
 */
export function HubProof({ names, people, text }: HubProofProps) {
  const compact = useHubCompact();
  return (
    <HubSection style={{ paddingVertical: compact ? 8 : 10 }}>
      <HubPeople names={names} people={people} text={text} />
    </HubSection>
  );
}

/**
 * Each further face adds 28 - 8 = 20, so three span 68. The row's padding is 2 less than the
 * overlap, which puts the first face's border just outside the edge and its 24-wide photo right on
 * it.
 */
const OVERLAP = 8;
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  faces: { flexDirection: 'row', paddingLeft: OVERLAP - 2 },
  face: {
    width: 28,
    height: 28,
    marginLeft: -OVERLAP,
    borderRadius: 14,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1 },
});

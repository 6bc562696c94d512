/*
 * Draws one photo of the review list with its further pictures, tags, caption and likes, and the
 * decisions open to the team. It keeps no state and changes nothing itself: a press goes up
 * through `onOpen` or `onAct`, and the cell looks different once it gets a changed photo. Which
 * buttons appear follows from `isStaff` and `approved` together.
 */
import { StyleSheet, View } from 'react-native';

import type { WallPhoto } from '@/contract/photoWall';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Tag } from '@/kit/marks/Tag';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { AssetImage } from '@/media/show/AssetImage';

import type { PhotoAction } from './useActOnPhoto';

/**
 * `isStaff` governs only the buttons; the held look and the tags show regardless of it. `onOpen`
 * is called from the large picture and from the words under it, but not from the small further
 * pictures.
 */
interface PhotoCellProps {
  photo: WallPhoto;
  selected?: boolean;
  isStaff: boolean;
  onOpen: (photo: WallPhoto) => void;
  onAct: (action: PhotoAction) => void;
}

/** A photo as the team reviews it. */
export function PhotoCell({ photo, selected = false, isStaff, onOpen, onAct }: PhotoCellProps) {
  const { c } = useTheme();
  const { growth, postLines } = useStrings();
  const words = growth.post;
  // Saved answers may not have the further ones yet.
  const { assetId, width, height, furtherIds = [], caption, alias, reactionCount, approved, pick } = photo;
  // An empty caption falls back to the alias as well as a missing one. The text goes into the
  // spoken labels, so that equal buttons in a long list can be told apart by the photo they belong
  // to.
  const about = caption || alias;
  // The held style wraps picture and words but not the buttons, so a waiting photo is dimmed while
  // its decisions stay at full strength. An approved photo has one button that sets or takes back
  // the pick; a waiting one has approve and reject instead, so it cannot be picked from here
  // before it is approved.
  return (
    <View style={[styles.cell, { backgroundColor: selected ? c.primarySoft : c.surface }]}>
      <View style={!approved && styles.held}>
        {assetId ? (
          <AssetImage {...{ assetId, width, height }} shape={SHAPE} onOpen={() => onOpen(photo)} />
        ) : null}
        {furtherIds.length ? (
          <View style={styles.further}>
            {furtherIds.map((id) => (
              <View key={id} style={styles.small}>
                <AssetImage assetId={id} shape={SMALL} />
              </View>
            ))}
          </View>
        ) : null}
        <Press role="button" aria-label={about} onPress={() => onOpen(photo)} style={styles.words}>
          {pick || !approved ? (
            <View style={styles.tags}>
              {pick ? <Tag tone="mint" label={words.pick} /> : null}
              {approved ? null : <Tag tone="line" label={postLines.held} />}
            </View>
          ) : null}
          <Text weight="semibold" numberOfLines={1}>
            {caption ?? ''}
          </Text>
          <Text variant="caption" tone="muted" numberOfLines={1}>
            {`${alias} · ${words.likes(reactionCount)}`}
          </Text>
        </Press>
      </View>
      {isStaff && approved ? (
        <Button
          variant="mini"
          title={pick ? words.unpick : words.markPick}
          aria-label={`${pick ? words.unpick : words.markPick}, ${about}`}
          onPress={() => onAct(pick ? 'unpick' : 'pick')}
        />
      ) : null}
      {isStaff && !approved ? (
        <ButtonRow>
          <Button
            variant="mini"
            miniTone="p"
            title={words.approve}
            aria-label={`${words.approve}, ${about}`}
            onPress={() => onAct('approve')}
          />
          <Button
            variant="mini"
            miniTone="d"
            title={words.reject}
            aria-label={`${words.reject}, ${about}`}
            onPress={() => onAct('reject')}
          />
        </ButtonRow>
      ) : null}
    </View>
  );
}

/**
 * These stand below the component that uses them, which works because they are read only when it
 * renders, after the module has been run.
 */
const SHAPE = { aspect: 4 / 3, radius: 14 };
const SMALL = { aspect: 1, radius: 14 };

/**
 * Three small pictures fit in a row: 3 × 31% is 93%, which leaves 7% for two gaps of 8, enough
 * from a width of about 229 on.
 */
const styles = StyleSheet.create({
  cell: { padding: 10, gap: 10, borderRadius: 22, borderCurve: 'continuous' },
  held: { opacity: 0.7 },
  further: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 8 },
  small: { width: '31%' },
  words: { gap: 2, paddingTop: 8, paddingHorizontal: 4 },
  tags: { flexDirection: 'row', gap: 6, paddingBottom: 4 },
});

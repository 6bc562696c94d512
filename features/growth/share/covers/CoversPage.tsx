/*
 * Lets a community change its cover to a photo from the phone, a drawn design, or a cover used
 * earlier in this visit. Each button hands a wish to one mutation, which turns it into a stored
 * key, uploading if need be, and then saves that key on the community. The keys met on the way are
 * kept in local state, so they can be offered again without another upload; they are gone when the
 * page closes. The drawn designs are also mounted off-screen at full size, since their upload is a
 * capture of that view.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';

import { SaidError } from '@/core/api/SaidError';
import { useErrorText } from '@/core/api/useErrorText';
import { useCommunity } from '@/core/communities/useCommunity';
import { useSaveCommunity } from '@/core/communities/useSaveCommunity';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { isImageFile } from '@/media/uploads/looksLikeImage';
import { pickCoverPhoto } from '@/media/uploads/pickCoverPhoto';
import { startUpload } from '@/media/uploads/startUpload';

import { captureForUpload } from '../card/cardImage';
import { COVER_STYLES, CoverFace, type CoverStyleKey, OffstageCover } from './DrawnCover';

/**
 * Three to one, like the 300 by 100 frame in OffstageCover, so the capture is not stretched.
 */
const OUTPUT = { width: 900, height: 300 };

/** What the person wants as the cover: a photo of the phone, a drawn one, or one that is stored already. */
type Wish = 'photo' | CoverStyleKey | { stored: string };

/** The covers of a community: the one in use, those of this visit, and drawn ones. */
export function CoversPage({ communityId }: { communityId: string }) {
  const explain = useErrorText();
  const { growth, qaMisc } = useStrings();
  const words = growth.covers;
  const community = useCommunity(communityId);
  const save = useSaveCommunity(communityId);
  // One ref for each drawn style. `frames` is looked up by style key, both for the capture and for
  // mounting, so a new style needs its ref here too.
  const saffron = useRef<ViewInstance | null>(null);
  const night = useRef<ViewInstance | null>(null);
  const diya = useRef<ViewInstance | null>(null);
  const frames = { saffron, night, diya };
  // Keys of the drawn covers uploaded in this visit, by style.
  const [drawn, setDrawn] = useState<Partial<Record<CoverStyleKey, string>>>({});
  const [photos, setPhotos] = useState<string[]>([]);
  // Null both while the community loads and when it has no cover.
  const now = community.data?.coverKey ?? null;

  // Gives the stored key for a wish, or null when the person leaves the picker without a photo.
  // The promise settles only after the upload, so the key can be saved on the community straight
  // away.
  async function keyOf(wish: Wish): Promise<string | null> {
    if (typeof wish === 'object') return wish.stored;
    if (wish === 'photo') {
      const photo = await pickCoverPhoto();
      if (!photo) return null;
      // Checked before the upload, so a file that is no image costs no transfer; the error's words
      // reach the person through the mutation's onError.
      if (!(await isImageFile(photo))) throw new SaidError(qaMisc.notAPicture);
      return startUpload(photo, 'cover').done;
    }
    const shot = { ref: frames[wish].current, ...OUTPUT, name: `cover-${wish}` };
    // Capture and upload happen only if this style has no key yet. The key is remembered before
    // the community is saved, so a second try after a failed save goes straight to saving.
    const key = drawn[wish] ?? (await startUpload(await captureForUpload(shot), 'cover').done);
    setDrawn((before) => ({ ...before, [wish]: key }));
    return key;
  }

  const choose = useMutation({
    async mutationFn(wish: Wish) {
      const coverKey = await keyOf(wish);
      // No photo picked, or the cover in use picked again: nothing is saved and no toast appears.
      if (!coverKey || coverKey === now) return;
      // A drawn cover keeps its own card in the grid, so its key stays out of the photos. With A
      // in use and [B] kept, choosing B gives B, A, B, and the set reduces that to [B, A].
      const isDrawn = typeof wish === 'string' && wish !== 'photo';
      // The one that gives way stays in sight, to go back to.
      setPhotos((before) => [...new Set([...(isDrawn ? [] : [coverKey]), ...(now ? [now] : []), ...before])]);
      // The list above is filled before this save. Should it fail, a newly uploaded photo still
      // has its card and can be chosen again without another upload.
      await save.mutateAsync({ coverKey });
      showToast(words.changed, { icon: 'check' });
    },
    onError: (error) => showToast(explain(error), { tone: 'failed' }),
  });

  // The mutation keeps its last variables after it ends, so they count only while it is pending;
  // otherwise a finished card would go on looking busy.
  const wanted = choose.isPending ? choose.variables : null;
  const ofStyles = new Set(Object.values(drawn));
  // The cover in use comes first, and the set drops its second mention. Keys of drawn covers are
  // taken out because their style's card stands for them. A drawn cover from an earlier visit is
  // not in `drawn`, so while in use it shows here as a stored one.
  const stored = [...new Set([...(now ? [now] : []), ...photos])].filter((key) => !ofStyles.has(key));
  // Builds one card of the grid. Wishes are compared as JSON because `{ stored: key }` is a new
  // object at each render and `===` would never match. One pending choice disables the buttons of
  // all cards, so two saves cannot overlap.
  const card = (
    name: string,
    label: string,
    wish: Wish,
    inUse: boolean,
    picture: ReactNode,
    high: number,
  ) => (
    <CoverCard
      key={name}
      label={label}
      high={high}
      inUse={inUse}
      busy={wanted !== null && JSON.stringify(wanted) === JSON.stringify(wish)}
      disabled={choose.isPending}
      onUse={() => choose.mutate(wish)}
    >
      {picture}
    </CoverCard>
  );

  // The off-screen covers stand outside the loading and error branches, so their refs are filled
  // by the time a style can be chosen.
  return (
    <ManagePage
      purpose={words.purpose}
      communityId={communityId}
      footer={
        community.data ? (
          <ActionBar>
            <Button
              kitIcon="image"
              title={words.photo}
              loading={wanted === 'photo'}
              disabled={choose.isPending}
              onPress={() => choose.mutate('photo')}
            />
          </ActionBar>
        ) : null
      }
    >
      {community.data ? (
        <View style={styles.grid}>
          {stored.map((key) =>
            card(
              key,
              key === now ? words.current : words.earlier,
              { stored: key },
              key === now,
              <Img uri={publicAssetUrl(key)} h={96} style={StyleSheet.absoluteFill} />,
              96,
            ),
          )}
          {COVER_STYLES.map((style) => {
            // Known only for a style uploaded in this visit. The face then leaves out its icon, as
            // the check mark of the card lies over the same middle.
            const inUse = !!now && drawn[style.key] === now;
            const picture = <CoverFace style={style} bare={inUse} />;
            return card(style.key, words.styles[style.key], style.key, inUse, picture, 92);
          })}
        </View>
      ) : community.isError ? (
        <ReadFailed error={community.error} onRetry={community.refetch} />
      ) : (
        <SkeletonList count={3} />
      )}
      {COVER_STYLES.map((style) => (
        <OffstageCover key={style.key} style={style} frame={frames[style.key]} />
      ))}
    </ManagePage>
  );
}

interface CoverCardProps {
  label: string;
  high: number;
  inUse: boolean;
  busy: boolean;
  disabled: boolean;
  onUse: () => void;
  children: ReactNode;
}

/**
 * A picture with its name below. The cover in use has a veil with a check mark in place of its
 * button, so it cannot be chosen again from here.
 */
function CoverCard({ label, high, inUse, busy, disabled, onUse, children }: CoverCardProps) {
  const { c } = useTheme();
  const words = useStrings().growth.covers;
  return (
    <View style={[styles.card, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      <View style={{ height: high }}>
        {children}
        {inUse ? (
          <View style={styles.veil}>
            <KitIcon name="check" size={16} stroke={2.6} color="#FFFFFF" />
            <Text style={[typeStyle('type'), styles.mark]}>{words.inUse}</Text>
          </View>
        ) : null}
      </View>
      <View style={styles.row}>
        <Text numberOfLines={1} style={[typeStyle('type'), styles.label, { color: c.ink }]}>
          {label}
        </Text>
        {inUse ? null : (
          <Button
            variant="mini"
            miniTone="soft"
            title={words.use}
            aria-label={words.applyNamed(label)}
            loading={busy}
            disabled={disabled}
            onPress={onUse}
          />
        )}
      </View>
    </View>
  );
}

/**
 * Two cards fit a row as long as the 3% left over covers the gap of 10: at 360 wide, 174.6 twice
 * plus 10 is 359.2. The picture needs a parent with a height because it fills it absolutely.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  card: { width: '48.5%', flexShrink: 1, borderRadius: 16, borderCurve: 'continuous', overflow: 'hidden' },
  veil: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    backgroundColor: 'rgba(0,0,0,0.28)',
  },
  mark: { color: '#FFFFFF' },
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    paddingHorizontal: 12,
  },
  label: { flex: 1, minWidth: 0 },
});

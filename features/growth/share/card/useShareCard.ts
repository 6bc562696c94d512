/*
 * Turns the profile, a subject, a format and a look into everything a share card needs: the face
 * to draw, the scale of its off-screen copy, and a `run` that saves or shares it. The refs and the
 * set in `shot` go to the off-screen card, and `run` later takes the picture from that same view,
 * so the caller has to keep that card mounted. One action runs at a time; `busy` and `done` tell
 * the screen how it stands.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { PixelRatio, type ViewInstance } from 'react-native';

import type { MyProfile, PageCommunity } from '@/contract/profile';
import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { profileQuery } from '@/core/queries/me';
import { showToast } from '@/kit/dialogs/showToast';
import { isHueKey } from '@/kit/theme/hues';
import { type Palette, paletteFor } from '@/kit/theme/palette';
import { useTheme } from '@/kit/theme/useTheme';
import { showSaveDenied } from '@/media/permissions/permissionStore';
import { pageUrlOf } from '@/shell/menu/linkPage';

import {
  type CardFormat,
  type CardLook,
  DESIGN,
  drawingFactor,
  OUTPUT,
  type ShareCardFace,
} from './cardFormats';
import { saveCardImage, shareCardImage } from './cardImage';
import type { CardShot } from './DrawnCard';

type CardAction = 'save' | 'share';
type CardEnd = 'saved' | 'shared' | 'copied' | 'failed';

/**
 * At 50 ms a step this makes at most 120 looks at the set. After that the picture is taken with
 * whatever has come.
 */
const LONGEST_WAIT_MS = 6000;
const STEP_MS = 50;

/** A picture that does not come holds nobody up for ever. */
async function arrived(coming: Set<string>) {
  // The set is changed in place, so each turn reads its present size; with nothing outstanding the
  // loop ends without waiting.
  for (let waited = 0; coming.size > 0 && waited < LONGEST_WAIT_MS; waited += STEP_MS)
    await new Promise((done) => setTimeout(done, STEP_MS));
}

const GROUNDS = { light: ['#FFFFFF', '#EEF1F8'], dark: ['#1B2236', '#0B0F1C'] };

/** The ground of a card; the brand's is the community's own. */
function groundOf(look: CardLook, hue: unknown, c: Palette): readonly string[] {
  // Light and dark ignore the hue. The photo look, and a brand look without a known hue, fall to
  // the gradient of the current theme.
  if (look === 'light' || look === 'dark') return GROUNDS[look];
  return look === 'brand' && isHueKey(hue) ? paletteFor(hue, 'light').gradient : c.gradient;
}

/** The words and pictures of a card. */
export function faceOf(profile: MyProfile | undefined, community: PageCommunity | undefined) {
  // Communities of 120 and 30 members make 150 on the person's own card; somebody in both counts
  // twice. A community's own count wins even when it is 0, because `??` passes over only null and
  // undefined.
  const communities = profile?.communities ?? [];
  const members = communities.reduce((sum, { memberCount }) => sum + memberCount, 0);
  return {
    title: community?.name ?? profile?.displayName ?? '',
    subtitle: (community ? community.description : profile?.bio) ?? '',
    members: community?.memberCount ?? members,
    url: pageUrlOf(community ? community.handle : profile?.handle),
    avatarKey: community?.avatarKey ?? profile?.avatarKey,
    coverKey: community?.coverKey ?? communities.find(({ coverKey }) => coverKey)?.coverKey,
  };
}

/** A card of my page, or of one of my communities: its face, and how it is saved and shared. */
export function useShareCard(subject: string, format: CardFormat, look: CardLook) {
  const { growth, shareKit, states } = useStrings();
  const words = growth.shareCard;
  const { c } = useTheme();
  const { current } = useCurrent();
  const profile = useQuery(profileQuery()).data;
  // The subject "profile" is expected to match no id. Then `community` is undefined, and so is it
  // for an unknown id: both give the person's own card.
  const community = profile?.communities.find(({ id }) => id === subject);
  // The count is split off because the face carries it only as words, in `facts`.
  const { members, ...shown } = faceOf(profile, community);
  const { url, title, avatarKey } = shown;
  const face: ShareCardFace = {
    ...shown,
    format,
    look,
    bg: groundOf(look, community?.theme ?? current?.theme, c),
    facts: `${profile?.verified ? `${words.verified} · ` : ''}${words.members(members)}`,
    join: words.join,
    tile: !!community,
    theme: community?.theme,
  };

  const frame = useRef<ViewInstance | null>(null);
  // One set for the life of the hook, held in state without a setter: changing it draws nothing
  // anew, and `arrived` sees each change.
  const [coming] = useState(() => new Set<string>());
  const shot: CardShot = { frame, coming };
  // A ref changes at once, whereas `busy` reaches the handlers only with the next render.
  const running = useRef(false);
  const [busy, setBusy] = useState<CardAction | null>(null);
  const [done, setDone] = useState<CardEnd | null>(null);

  async function make(action: CardAction, link: string): Promise<CardEnd | null> {
    // The wait comes before the frame is read and captured; the other way round, pictures still
    // loading would be absent from the result.
    await arrived(coming);
    const handle = (community ?? profile)?.handle;
    const picture = { ref: frame.current, ...OUTPUT[format], name: `${handle}-${format}` };
    if (action === 'share') return (await shareCardImage(picture, { url: link, title })) as CardEnd;
    // A refusal ends with null, so no note appears under the card; the dialog offers sharing,
    // which starts a fresh run.
    if ((await saveCardImage(picture)) === 'denied') {
      showSaveDenied({
        instead: { label: states.perm.save.shareInstead, onPress: () => void run('share') },
      });
      return null;
    }
    showToast(shareKit.savedToGallery, { icon: 'check' });
    return 'saved';
  }

  const run = async (action: CardAction) => {
    // The second of two quick taps comes before the buttons are drawn as busy.
    if (!url || running.current) return;
    running.current = true;
    setBusy(action);
    setDone(null);
    // A rejected save or share becomes "failed" here, so the two lines below still run and the
    // buttons come free again.
    setDone(await make(action, url).catch(() => 'failed' as const));
    running.current = false;
    setBusy(null);
  };

  // Saving has no note because a toast has already told of it.
  const notes = { saved: null, shared: words.sharedHint, copied: words.copiedHint, failed: words.failed };
  // For a story on a screen with pixel ratio 3, `k` is 1080 / (270 * 3) = 1.33: the card is laid
  // out 360 wide, which is 1080 device pixels.
  return {
    profile,
    community,
    url,
    title,
    avatarKey,
    face,
    design: DESIGN[format],
    k: drawingFactor(format, PixelRatio.get()),
    shot,
    run,
    busy,
    done,
    note: done && notes[done],
  };
}

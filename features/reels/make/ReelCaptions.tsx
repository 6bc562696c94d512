/*
 * Lets a team choose a reel, then edit its caption lines, look and language next to a playing
 * preview. ReelCaptions chooses between the picker, the editor, the loading rows and the error;
 * Editor copies the reel into its own state and measures it against a `saved` snapshot, which
 * drives both the leave guard and the kept draft. Making captions replaces the lines and updates
 * part of that snapshot, while saving sends lines, style and language together. Both hand the reel
 * that comes back to showReel.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CaptionLanguage } from '@/contract/reelMaking';
import type { CaptionStyle, Reel } from '@/contract/reels';
import { useStrings } from '@/core/locale/useStrings';
import { creatorReelsQuery } from '@/core/queries/reels';
import { sameValue } from '@/core/writes/sameValue';
import { useMutation } from '@/core/writes/useMutation';
import { useOpened } from '@/core/writes/useOpened';
import { VendorNote } from '@/features/live/VendorNote';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { ManagePage } from '@/features/studio/ManagePage';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Icon } from '@/kit/icons/Icon';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { Press } from '@/kit/press/Press';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { radius } from '@/kit/theme/sizes';
import { claimPlayback, releasePlayback } from '@/media/assets/playback';

import { useReelProviders } from '../reelReads';
import { ReelPlayer } from '../ReelPlayer';
import { useReelPlayers } from '../useReelPlayers';
import { askToReplace } from './askToReplace';
import { CaptionsPicker } from './CaptionsPicker';
import { reelClock } from './clipClock';
import { makeCaptions, saveCaptions, showReel } from './reelCalls';

/**
 * The chips stand in this order.
 */
export const CAPTION_STYLES: readonly CaptionStyle[] = [
  'bold_pop',
  'subtitle_bar',
  'word_by_word',
  'minimal',
  'none',
];
const LANGUAGES: readonly CaptionLanguage[] = ['en', 'hi', 'hi-en'];

/** Writes, changes and styles the captions of a reel. */
export function ReelCaptions({ communityId, reelId }: { communityId: string; reelId?: string }) {
  const words = useStrings().reels.captions;
  // The prop only gives the first choice; after that the picker decides.
  const [picked, setPicked] = useState(reelId);
  // AI or a colleague may just have written some: the editor starts from those of now.
  const query = useOpened(creatorReelsQuery(communityId));
  const reel = query.data?.reels.find(({ id }) => id === picked);
  // The picker also appears when the loaded list doesn't hold the chosen id, as with a reel that
  // was removed. While the list is still loading, a chosen id falls through to the loading rows
  // instead.
  if (!picked || (query.data && !reel))
    return <CaptionsPicker communityId={communityId} onPick={setPicked} />;
  // Editor reads the reel into state only when it mounts. The key forces a new mount for another
  // reel, or the lines of the previous one would stay on screen.
  if (reel) return <Editor key={reel.id} reel={reel} />;
  return (
    <ManagePage communityId={communityId} title={words.title}>
      {query.error ? (
        <ReadFailed error={query.error} onRetry={query.refetch} />
      ) : (
        <SkeletonList variant="row" count={4} />
      )}
    </ManagePage>
  );
}

function Editor({ reel }: { reel: Reel }) {
  const client = useQueryClient();
  const { reels, forms } = useStrings();
  const words = reels.captions;
  const provider = useReelProviders(reel.communityId).data?.video;
  // Read once, so a later refresh of the reel doesn't overwrite what is being typed.
  const [lines, setLines] = useState(reel.captionLines);
  // A reel without a style starts with 'bold_pop'. The snapshot below takes the same value, so
  // this default alone doesn't count as an unsaved change.
  const [style, setStyle] = useState<CaptionStyle>(reel.captionStyle ?? 'bold_pop');
  const [language, setLanguage] = useState(reel.captionLanguage);
  const [muted, setMuted] = useState(true);
  // What the platform is known to hold. It starts equal to the fields and moves only when a write
  // succeeds.
  const [saved, setSaved] = useState({ lines, style, language });
  useLeaveGuard(null, { unsaved: true, disabled: sameValue(saved, { lines, style, language }) });
  // `over` records the lines on which the draft was based. A draft typed over lines A is dropped
  // if the reel has lines B when it is opened again, since restoring it would put old text over
  // new captions.
  useKeptForm(`captions.${reel.id}`, { lines, style, language, over: saved.lines }, (kept) => {
    // They were written anew since.
    if (!sameValue(kept.over, saved.lines)) return;
    setLines(kept.lines);
    setStyle(kept.style);
    setLanguage(kept.language);
  });
  const isFocused = useIsFocused();
  // A list of one film, with the reel as the active one only while this page is in front; behind
  // another page the id is null.
  const film = { id: reel.id, url: reel.playback.url };
  const { films } = useReelPlayers([film], 0, isFocused ? reel.id : null, muted);
  // Only one thing is heard at a time.
  useEffect(() => {
    // Playback is claimed only when sound can be heard. If something else claims it, the callback
    // mutes this film; muting, losing focus or leaving the page runs the cleanup, which gives the
    // claim back.
    if (!isFocused || muted) return undefined;
    claimPlayback(reel.id, () => setMuted(true));
    return () => releasePlayback(reel.id);
  }, [reel.id, isFocused, muted]);
  const onError = (error: Error) => reportSaveFailure(error, forms);
  const make = useMutation({
    // Uses the language chosen on the chips, even if it has not been saved yet.
    mutationFn: () => makeCaptions(reel, language),
    onSuccess(next) {
      // The platform keeps the new lines at once; a new look waits for "Save".
      setLines(next.captionLines);
      // Lines and language enter the snapshot, but the style stays as it was. With 'bold_pop'
      // saved and 'minimal' chosen, the snapshot still says 'bold_pop' after making, so the leave
      // guard stays on until the look is saved.
      setSaved((before) => ({ ...before, lines: next.captionLines, language }));
      showReel(client, next);
    },
    onError,
  });
  const save = useMutation({
    mutationFn: (sent: typeof saved) => saveCaptions(reel, sent),
    onSuccess(next, sent) {
      // Takes the values that were sent, not those in the fields now: a word typed while the save
      // was under way still counts as unsaved.
      setSaved(sent);
      showReel(client, next);
      showToast(words.saved, { icon: 'check', tone: 'done' });
    },
    onError,
  });
  // Saving is disabled while captions are being made, because their arrival replaces all lines,
  // and a line whose trimmed text is empty gives the button its reason not to save. The preview
  // lays the unsaved lines and style over the reel, so changes show at once. Making goes through
  // askToReplace, which gets the present lines and the action to run. Only the text of a line can
  // be edited here, so its start time serves as a steady key while someone types.
  return (
    <ManagePage
      communityId={reel.communityId}
      title={words.title}
      footer={
        <ActionBar>
          <Button
            title={words.save}
            disabled={make.isPending}
            whyNot={lines.some(({ text }) => !text.trim()) && words.emptyLine}
            loading={save.isPending}
            onPress={() => save.mutate({ lines, style, language })}
          />
        </ActionBar>
      }
    >
      <Stack>
        <View style={styles.stage}>
          <Press
            feel="none"
            role="button"
            aria-label={muted ? reels.feed.soundOn : reels.feed.soundOff}
            onPress={() => setMuted(!muted)}
            style={styles.preview}
          >
            <View style={styles.window}>
              <ReelPlayer
                reel={{ ...reel, captionLines: lines, captionStyle: style }}
                film={films.get(reel.id)}
              />
            </View>
            <View style={styles.sound}>
              <Icon name={muted ? 'volume-x' : 'volume'} size={18} color="#FFFFFF" />
            </View>
          </Press>
        </View>
        <FormCard>
          <FormRow label={words.title}>
            <ToolChips
              variant="radio"
              options={CAPTION_STYLES.map((key) => ({ key, label: words.styles[key] }))}
              isOn={(key) => key === style}
              onPick={setStyle}
            />
          </FormRow>
          <FormRow label={words.language}>
            <ToolChips
              variant="radio"
              options={LANGUAGES.map((key) => ({ key, label: words.languages[key] }))}
              isOn={(key) => key === language}
              onPick={setLanguage}
            />
          </FormRow>
          <Button
            variant="secondary"
            kitIcon="sparkle"
            title={lines.length ? words.makeAgain : words.make}
            loading={make.isPending}
            onPress={() => askToReplace(lines, words, () => make.mutate())}
          />
        </FormCard>
        {lines.length ? (
          <FormCard>
            {lines.map((line, place) => (
              <FormRow key={line.start} label={`${reelClock(line.start)} – ${reelClock(line.end)}`}>
                <RowInput
                  aria-label={words.line(reelClock(line.start))}
                  value={line.text}
                  onChangeText={(text) =>
                    setLines(lines.map((each, at) => (at === place ? { ...each, text } : each)))
                  }
                  maxLength={200}
                />
              </FormRow>
            ))}
          </FormCard>
        ) : null}
        <VendorNote what="captions" provider={provider} />
      </Stack>
    </ManagePage>
  );
}

/**
 * The window is laid out at 300 by 528 and drawn at half size, which gives exactly the 150 by 264
 * of the preview. A transform doesn't change the layout size, so flexShrink 0 keeps the window
 * from being squeezed, centring lines it up and the hidden overflow cuts off the rest. Change one
 * of these sizes and the others must follow.
 */
const styles = StyleSheet.create({
  stage: { height: 290, alignItems: 'center', justifyContent: 'center' },
  preview: {
    width: 150,
    height: 264,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    overflow: 'hidden',
  },
  sound: { position: 'absolute', top: 10, right: 10, pointerEvents: 'none' },
  // Captions take the size that they have in a phone's window.
  window: { flexShrink: 0, width: 300, height: 528, transform: [{ scale: 0.5 }] },
});

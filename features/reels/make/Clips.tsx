/*
 * Takes a film link, finds clip suggestions in it, lets some be picked and saves them as reels.
 * The find mutation holds the suggestion as its data, and the footer button, the clips and the
 * guide are chosen from that result. The ai prop picks between the AI request, which also reports
 * credits, and the plain one. A save sends the picked clips with the suggestion's id, marks the
 * creator's reel list as stale and returns to the reels page.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ClipPick } from '@/contract/reelMaking';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { creatorReelsQuery } from '@/core/queries/reels';
import { useMutation } from '@/core/writes/useMutation';
import { AiCreditsUsedState } from '@/features/posts/ai/AiCreditsUsedState';
import { AiProEmpty } from '@/features/posts/ai/AiProEmpty';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import { KitIcon } from '@/kit/icons/KitIcon';
import { IoMark } from '@/kit/marks/IoMark';
import { Stack } from '@/kit/page/Stack';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { StepLine } from '@/kit/rows/StepLine';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { useRouterHere } from '@/shell/useRouterHere';

import { type AiCredits, askAiClips, askClips } from './askClips';
import { clipClock } from './clipClock';
import { videoIdOf } from './clipEmbed';
import { ClipPlayer } from './ClipPlayer';
import { saveClips } from './reelCalls';

interface ClipsProps {
  communityId: string;
  /** Asks AI for the moments. */
  ai: boolean;
}

const timesOf = ({ startSeconds, endSeconds }: ClipPick) =>
  `${clipClock(startSeconds)} – ${clipClock(endSeconds)}`;
const lineOf = (clip: ClipPick) => `${clip.title}: ${timesOf(clip)}`;

/** Short reels out of a long public film. */
export function Clips({ communityId, ai }: ClipsProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { aiVideo: words, reels } = useStrings();
  const errorText = useErrorText();
  const [url, setUrl] = useState('');
  // Holds the very objects from find.data, since includes and filter compare by reference; copies
  // of the clips would not match and would show as unpicked.
  const [picked, setPicked] = useState<readonly ClipPick[]>([]);
  // A single clip is held, so starting another turns the former one back into its picture.
  const [playing, setPlaying] = useState<ClipPick | null>(null);
  const [credits, setCredits] = useState<AiCredits | null>(null);
  const find = useMutation({
    mutationFn: () =>
      ai
        ? askAiClips(communityId, url.trim(), setCredits)
        : askClips(communityId, url.trim(), reels.clips.badUrl),
    // A new search drops the picks and the playing clip at once, because they point at objects of
    // the former suggestion.
    onMutate: () => {
      setPicked([]);
      setPlaying(null);
    },
  });
  const suggestion = find.data;
  const save = useMutation({
    mutationFn: async () => {
      // The save button is drawn just when there are clips, so this check mostly narrows the type
      // for suggestion.id. The picks go out in the order they were ticked.
      if (!suggestion) throw new Error('nothing found');
      await saveClips(communityId, suggestion.id, [...picked]);
      return picked.length;
    },
    onSuccess(count) {
      void client.invalidateQueries({ queryKey: creatorReelsQuery(communityId).queryKey });
      showToast(words.saved(count), { icon: 'check', tone: 'done' });
      router.dismissTo({ pathname: '/(app)/community/[id]/reels', params: { id: communityId } });
    },
  });
  const error = find.error ?? save.error;
  const refusal = error instanceof ApiError ? error : null;
  // Two refusals get a view of their own instead of the red note: used-up credits and a missing
  // plan. Both also hide the guide, while another search error leaves it in place beneath the
  // note.
  const isUsedUp = refusal?.code === 'ai.limit_reached';
  const needsPro = refusal?.code === 'plan.pro_required';
  // With A and B picked, pressing A leaves [B], and pressing it again gives [B, A]. A new array is
  // made each time so that React sees the change.
  const toggle = (clip: ClipPick) =>
    setPicked(picked.includes(clip) ? picked.filter((each) => each !== clip) : [...picked, clip]);
  // The save title counts at least 1, so with nothing picked it reads as for one clip while whyNot
  // says what is needed. A suggestion without clips keeps the find button and shows an empty
  // state. Clips are keyed by startSeconds, which relies on no two in a suggestion starting at the
  // same second.
  return (
    <ManagePage
      communityId={communityId}
      title={ai ? words.clips : reels.clips.title}
      purpose={words.clipsPurpose}
      footer={
        <ActionBar>
          {suggestion?.clips.length ? (
            <Button
              title={words.save(Math.max(1, picked.length))}
              whyNot={!picked.length && words.pickOne}
              loading={save.isPending}
              onPress={() => save.mutate()}
            />
          ) : (
            <Button
              kitIcon={ai ? 'sparkle' : 'search'}
              title={words.find}
              whyNot={!url.trim() && words.steps[0]?.[0]}
              loading={find.isPending}
              onPress={() => find.mutate()}
            />
          )}
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.link}>
            <LinkInput
              aria-label={words.link}
              placeholder="https://"
              value={url}
              onChangeText={(text) => {
                setUrl(text);
                // An event that repeats the present text must not throw away the results. A real
                // change must, because videoIdOf reads this same url for the players, and clips
                // from the old link would play in the new film.
                if (text !== url) find.reset();
              }}
            />
          </FormRow>
        </FormCard>
        {isUsedUp ? (
          <AiCreditsUsedState detail={refusal.detail} />
        ) : needsPro ? (
          <AiProEmpty title={words.clips} body={errorText(refusal)} />
        ) : error ? (
          <Note tone="red" kitIcon="alert" text={errorText(error)} />
        ) : null}
        {error && credits && !isUsedUp ? (
          <Text variant="m">{words.used(credits.used, credits.allowance)}</Text>
        ) : null}
        {suggestion?.clips.length === 0 ? (
          <EmptyState kitIcon="video" title={words.nothing} body={words.nothingBody} />
        ) : suggestion ? (
          suggestion.clips.map((clip) => (
            <Clip
              key={clip.startSeconds}
              clip={clip}
              videoId={videoIdOf(url)}
              isPicked={picked.includes(clip)}
              isPlaying={clip === playing}
              onPick={() => toggle(clip)}
              onPlay={() => setPlaying(clip)}
            />
          ))
        ) : isUsedUp || needsPro ? null : (
          <Guide isFinding={find.isPending} />
        )}
      </Stack>
    </ManagePage>
  );
}

/**
 * Stands where the clips will be until a suggestion arrives: the steps on top, and below them what
 * works and what does not.
 */
function Guide({ isFinding }: { isFinding: boolean }) {
  const words = useStrings().aiVideo;
  // While finding, the first step gives way to the link label as done and the finding label as
  // now. With steps A, B, C the line is link done, finding now, B next, C next, since places past
  // the two-entry array are undefined and fall back to 'next'. At rest A is now, and B and C are
  // next, with their meta texts.
  const steps = isFinding
    ? [words.link, words.finding, ...words.steps.slice(1).map(([title]) => title)].map((title, at) => ({
        title: title!,
        state: (['done', 'now'] as const)[at] ?? ('next' as const),
      }))
    : words.steps.map(([title, meta], at) => ({
        title: title!,
        meta,
        state: at === 0 ? ('now' as const) : ('next' as const),
      }));
  return (
    <Stack>
      <Card>
        <StepLine flushEnd steps={steps} />
      </Card>
      <Card kind="list" divided>
        {words.works.map(([heading, meta, ok]) => (
          <Row
            key={heading}
            leading={<IoMark dir={ok ? 'in' : 'out'} icon={ok ? 'check' : 'x'} />}
            title={heading}
            meta={meta}
          />
        ))}
      </Card>
    </Stack>
  );
}

interface ClipItemProps {
  clip: ClipPick;
  videoId?: string;
  isPicked: boolean;
  isPlaying: boolean;
  onPick: () => void;
  onPlay: () => void;
}

/**
 * Two separate targets share the card: the player's own press starts playback, and the row below
 * toggles the pick. The bar with the times is removed during playback, and its pointerEvents
 * setting lets touches through to the view beneath.
 */
function Clip({ clip, videoId, isPicked, isPlaying, onPick, onPlay }: ClipItemProps) {
  const { c } = useTheme();
  const words = useStrings().aiVideo;
  const { title, startSeconds, endSeconds } = clip;
  return (
    <Card kind="bare">
      <View>
        <ClipPlayer
          videoId={videoId}
          start={startSeconds}
          end={endSeconds}
          playing={isPlaying}
          onPlay={onPlay}
          label={words.preview(lineOf(clip))}
        />
        {isPlaying ? null : (
          <View style={styles.bar}>
            <Text style={styles.white}>{timesOf(clip)}</Text>
          </View>
        )}
      </View>
      <Press
        role="checkbox"
        feel="row"
        aria-checked={isPicked}
        aria-label={words.pick(lineOf(clip))}
        onPress={onPick}
        style={styles.pick}
      >
        <Text variant="rowTitle" style={styles.title}>
          {title}
        </Text>
        <View
          style={[
            styles.mark,
            isPicked ? { backgroundColor: c.primarySolid } : { borderWidth: 2, borderColor: c.line },
          ]}
        >
          {isPicked ? <KitIcon name="check" size="s" color="#FFFFFF" /> : null}
        </View>
      </Press>
    </Card>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 12, right: 12, bottom: 10, pointerEvents: 'none' },
  white: { color: '#FFFFFF' },
  pick: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  title: { flex: 1, minWidth: 0 },
  mark: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
});

/*
 * Lets a person pick whose card to make, its format and its look, and shows the result at once.
 * The three choices are local state passed to useShareCard, whose result drives the preview, the
 * share buttons in the footer and the picker of subjects. Until a profile is there the page holds
 * a skeleton or the read error. A subject without a link gets a way to the link page editor in
 * place of preview, choices and buttons.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Segmented } from '@/kit/choices/Segmented';
import { EmptyState } from '@/kit/states/EmptyState';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useQuery } from '@tanstack/react-query';
import { profileQuery } from '@/core/queries/me';
import { ManagePage } from '@/features/studio/ManagePage';
import { EDITOR } from '@/shell/menu/linkPage';

import { CardButtons } from './CardButtons';
import { type CardFormat, type CardLook, FORMATS, LOOKS, MAX_SCALE } from './cardFormats';
import { CardStage } from './CardStage';
import { useShareCard } from './useShareCard';

/**
 * Height limits the tall story, at 460 / 480 = 0.96. For the 230 high linkedin card it would allow
 * 2, so there MAX_SCALE or the width of the screen decides.
 */
const HIGH = 460;

interface ShareCardScreenProps {
  /** "profile", or one of my communities. */
  target?: string;
  /** "me" when the person came from their own page. */
  from?: string;
}

/** A card of my page or a community in every format and look. */
export function ShareCardScreen({ target, from }: ShareCardScreenProps) {
  // The query here serves the error and the retry; the profile itself is taken from useShareCard,
  // which reads the same query.
  const router = useRouter();
  const { growth, linkPage } = useStrings();
  const words = growth.shareCard;
  const read = useQuery(profileQuery());
  // `||` also turns an empty target into the person's own page. The target only sets the start: a
  // later change of the prop does not move the choice.
  const [subject, setSubject] = useState(target || 'profile');
  const [format, setFormat] = useState<CardFormat>('story');
  const [look, setLook] = useState<CardLook>('brand');
  const card = useShareCard(subject, format, look);
  const communities = card.profile?.communities ?? [];
  // Both returns below spread these props, so the heading stays the same when the skeleton gives
  // way to the card.
  const page = {
    title: words.title,
    purpose: words.purpose,
    ...(from === 'me' && { subtitle: linkPage.you }),
  };
  // The error counts only while there is no profile. If a later refresh fails, the card already
  // shown stays.
  if (!card.profile) {
    return (
      <ManagePage {...page}>
        {read.isError ? <ReadFailed error={read.error} onRetry={read.refetch} /> : <SkeletonList count={4} />}
      </ManagePage>
    );
  }
  // The picker of subjects stands outside the check for a link, so a person who chose a community
  // without one can still switch back. Its value comes from the community found, not from
  // `subject`: an unknown id shows as "profile", which is also the card that is drawn then.
  return (
    <ManagePage
      {...page}
      footer={
        card.url ? (
          <ActionBar>
            <CardButtons card={card} />
          </ActionBar>
        ) : null
      }
    >
      <View style={styles.page}>
        {communities.length > 0 ? (
          <Segmented
            label={words.whose}
            value={card.community?.id ?? 'profile'}
            onChange={setSubject}
            options={[
              { key: 'profile', label: words.me },
              ...communities.map(({ id, name }) => ({ key: id, label: name })),
            ]}
          />
        ) : null}
        {card.url ? (
          <>
            <CardStage card={card} high={HIGH} most={MAX_SCALE} />
            <Choice title={words.format}>
              <Segmented
                label={words.format}
                value={format}
                onChange={setFormat}
                options={FORMATS.map((key) => ({ key, label: words.formats[key] }))}
              />
            </Choice>
            <Choice title={words.look}>
              <Segmented
                label={words.look}
                value={look}
                onChange={setLook}
                options={LOOKS.map((key) => ({ key, label: words.looks[key] }))}
              />
            </Choice>
          </>
        ) : (
          <EmptyState
            kitIcon="link"
            title={words.noHandle}
            action={words.toPage}
            onAction={() => router.push(EDITOR)}
          />
        )}
      </View>
    </ManagePage>
  );
}

function Choice({ title, children }: { title: string; children: React.ReactNode }) {
  const { c } = useTheme();
  return (
    <View style={styles.choice}>
      <Text style={[typeStyle('type'), { color: c.meta }]}>{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, marginTop: 4 },
  choice: { gap: 8 },
});

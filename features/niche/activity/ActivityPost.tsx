/*
 * Draws the full page of one activity: cover and introduction, materials, steps, a safety note and
 * a bar for saving it or marking it as done. The post is read first and then parsed into content,
 * and until both exist the page shows a skeleton or a failure under the same top bar. The bar at
 * the bottom has its own queries and is mounted together with the content, so they do not start
 * for a post that cannot be shown.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { openComments } from '@/features/posts/comments/openComments';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { StepLine } from '@/kit/rows/StepLine';
import { ReadFailed } from '@/kit/states/ReadFailed';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { goBack } from '@/shell/goBack';
import { isMissing } from '@/shell/LoadFailed';

import { useKindPost } from '../useKindPost';
import { useSavePost } from '../useSavePost';
import { type ActivityContent, activityContent } from './activityContent';
import { useActivityLog } from './useActivityLog';

interface ActivityPostProps {
  communityId: string;
  communityName: string;
  cover?: string | null;
  /**
   * Takes the title because it is known only here, after parsing, while the caller knows the
   * community and its address.
   */
  share: (title: string) => void;
  groupId?: string;
  messageId: string;
}

export function ActivityPost({
  communityId,
  communityName,
  cover,
  share,
  groupId,
  messageId,
}: ActivityPostProps) {
  const router = useRouter();
  const { nicheB } = useStrings();
  const words = nicheB.activity;
  const { data, error, isPending, refetch } = useKindPost(communityId, groupId, messageId);
  // If the error says that the post is gone, data left from an earlier read is ignored too. With
  // other errors that data stays on the page.
  const post = isMissing(error) ? undefined : data;
  const content = post && activityContent(post, nicheB);
  // Built before the checks below, so going back works while the post loads or after it has
  // failed. The share button waits for the content, whose title it needs.
  const bar = (
    <SubTop
      title={content?.title ?? words.title}
      subtitle={words.crumb(communityName)}
      onBack={() => goBack(router)}
      right={
        content && <TopButton kitIcon="shareArrow" label={words.share} onPress={() => share(content.title)} />
      }
    />
  );
  // Also catches a post that was read but holds no activity content; it is no longer pending, so
  // it ends in the failure state with a retry.
  if (!post || !content)
    return (
      <Screen bar={bar}>
        {isPending ? <SkeletonList count={3} /> : <ReadFailed error={error} onRetry={refetch} />}
      </Screen>
    );
  // Materials and steps disappear together with their labels when they are empty. Materials are
  // keyed by position, since two may have the same name, and their tiles alternate: positions 0
  // and 2 get the box, 1 and 3 the palette. Every step is passed as 'next', so none looks
  // finished. The comments open with the post's own groupId because the prop is optional.
  return (
    <Screen bar={bar} footer={<DoneBar communityId={communityId} messageId={messageId} />}>
      <Intro cover={cover} content={content} />
      {content.materials.length ? (
        <>
          <SectionLabel text={nicheB.p25.youNeed} />
          <Card kind="list">
            {content.materials.map(({ name, note }, at) => (
              <Row
                wrap
                key={at}
                title={name}
                meta={note}
                leading={at % 2 ? <KitTile icon="palette" tone="pink" /> : <KitTile icon="box" tone="gold" />}
              />
            ))}
          </Card>
        </>
      ) : null}
      {content.steps.length ? (
        <>
          <SectionLabel text={words.steps} />
          <Card>
            <StepLine flushEnd steps={content.steps.map((step) => ({ ...step, state: 'next' }))} />
          </Card>
        </>
      ) : null}
      <View style={styles.end}>
        <Note kitIcon="shield" text={content.safety} />
        <Button
          variant="mini"
          full={false}
          kitIcon="chat"
          title={words.openPost}
          onPress={() => openComments({ communityId, groupId: post.groupId, post })}
        />
      </View>
    </Screen>
  );
}

/**
 * The padded box is left out when there are neither tags nor text, which would otherwise leave an
 * empty strip under the cover. Paragraphs become one text joined by line breaks.
 */
function Intro({ cover, content: { tags, intro } }: { cover?: string | null; content: ActivityContent }) {
  const { c } = useTheme();
  // Stands in for the cover and shares its style, so the card keeps its height without a picture.
  const blank = <View style={[styles.cover, { backgroundColor: c.primarySoft }]} />;
  return (
    <Card kind="bare" style={styles.intro}>
      <Img uri={cover} w={720} h={120} contentFit="cover" style={styles.cover} fallback={blank} />
      {tags.length || intro.length ? (
        <View style={styles.words}>
          {tags.length ? (
            <View style={styles.tags}>
              {tags.map((tag, at) => (
                <Tag key={at} label={tag} tone="soft" />
              ))}
            </View>
          ) : null}
          {intro.length ? (
            <Text style={[typeStyle('body'), { color: c.ink }]}>{intro.join('\n')}</Text>
          ) : null}
        </View>
      ) : null}
    </Card>
  );
}

/**
 * Holds two independent actions. Saving goes one way: after a success the button stays disabled
 * for as long as that result is kept. Marking as done can be undone.
 */
function DoneBar({ communityId, messageId }: { communityId: string; messageId: string }) {
  const { activity: words, p25 } = useStrings().nicheB;
  const save = useSavePost(messageId);
  const { log, toggle } = useActivityLog(communityId, messageId);
  // A log that is not there yet counts as not done. The button sends the state that is wanted, not
  // a flip: from false it sends true, and from true it sends false.
  const done = log?.done ?? false;
  return (
    <ActionBar>
      <ButtonRow>
        <Button
          variant="secondary"
          kitIcon="bookmark"
          title={save.isSuccess ? words.saved : words.save}
          disabled={save.isPending || save.isSuccess}
          onPress={() => save.mutate()}
        />
        <Button
          variant={done ? 'secondary' : 'primary'}
          kitIcon="check"
          title={done ? p25.didIt : p25.weDidIt}
          loading={toggle.isPending}
          onPress={() => toggle.mutate(!done)}
        />
      </ButtonRow>
    </ActionBar>
  );
}

/**
 * The cover's height equals the `h` passed to the picture, so change both together. The hidden
 * overflow on `intro` cuts the cover to the card's corners.
 */
const styles = StyleSheet.create({
  intro: { marginTop: 12, overflow: 'hidden' },
  cover: { width: '100%', height: 120 },
  words: { padding: 14, gap: 10 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  end: { marginTop: 14, gap: 14 },
});

/*
 * Looks up what a typed or pasted text stands for and offers to open it. The field's text becomes
 * the question after a pause, or at once on submit or paste, and the question is the query's key.
 * Below the field appears a skeleton, a match, a note that nothing was found or an error, but only
 * while the answer belongs to what the field shows.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { type Href, useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { pasteText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Logo } from '@/kit/marks/Logo';
import { Note } from '@/kit/cards/Note';
import { Row } from '@/kit/rows/Row';
import { SkeletonRows } from '@/kit/states/SkeletonRows';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { TextField } from '@/kit/fields/TextField';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { SubPage } from '@/shell/SubPage';

import { findPasted, type PasteMatch } from './findPasted';

const TYPING_MS = 500;

/** Takes people to what a link, a code or a handle stands for. */
export function PasteLink() {
  const router = useRouter();
  const { pasteLink, shell } = useStrings();
  const explain = useErrorText();
  const [text, setText] = useState('');
  // What was last looked up, trimmed. It lags behind the field while somebody types.
  const [asked, setAsked] = useState('');
  // Each change cancels the timer before it, so a lookup starts only once the text has rested for
  // 500 ms.
  useEffect(() => {
    const timer = setTimeout(() => setAsked(text.trim()), TYPING_MS);
    return () => clearTimeout(timer);
  }, [text]);
  // An empty question skips the query. The same text asked again within a minute is answered from
  // the cache, and a failure shows at once because nothing is retried.
  const match = useQuery({
    queryKey: ['paste-link', asked],
    queryFn: asked ? () => findPasted(asked, shell.onboard.creatorMembers) : skipToken,
    retry: false,
    staleTime: 60_000,
    meta: { persist: false },
  });
  // Setting both values skips the pause. The timer that follows sets the same question again,
  // which changes nothing.
  const paste = async () => {
    const copied = (await pasteText()).trim();
    setText(copied);
    setAsked(copied);
  };
  // Hides an old answer as soon as the text differs: with "abc" asked and "abcd" typed nothing
  // shows, while "abc " still counts as the same.
  const isCurrent = asked !== '' && asked === text.trim();
  return (
    <SubPage title={pasteLink.title} purpose={pasteLink.purpose}>
      <View style={styles.body}>
        <TextField
          aria-label={pasteLink.field}
          placeholder={pasteLink.placeholder}
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => setAsked(text.trim())}
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus
          inputMode="url"
          trailing={
            <Button variant="mini" miniTone="soft" title={pasteLink.paste} onPress={() => void paste()} />
          }
        />
        {isCurrent && match.isLoading ? (
          <Card kind="list">
            <SkeletonRows count={1} />
          </Card>
        ) : null}
        {isCurrent && match.data ? <Match match={match.data} /> : null}
        {isCurrent && match.data === null ? (
          <Note tone="meta" kitIcon="info" text={pasteLink.notFound} />
        ) : null}
        {isCurrent && match.error ? <Note tone="red" kitIcon="info" text={explain(match.error)} /> : null}
        <Button
          variant="quiet"
          kitIcon="qr"
          title={pasteLink.scanTitle}
          onPress={() => router.replace('/(app)/scan-join' as Href)}
        />
      </View>
    </SubPage>
  );
}

/**
 * Row and button open the same page. It is pushed, so going back returns here, whereas the scan
 * button above replaces this page.
 */
function Match({ match }: { match: PasteMatch }) {
  const router = useRouter();
  const { go } = useStrings().pasteLink;
  const { name, meta, logo, verified, theme, href } = match;
  const open = () => router.push(href as Href);
  return (
    <View style={styles.match}>
      <Card kind="list">
        <Row
          leading={<Logo uri={logo} name={name} of={{ theme }} size={46} />}
          title={
            <View style={styles.name}>
              <Text numberOfLines={1} style={[typeStyle('row'), styles.shrink]}>
                {name}
              </Text>
              {verified ? <VerifiedTick /> : null}
            </View>
          }
          meta={meta}
          chevron
          accessibilityLabel={name}
          onPress={open}
        />
      </Card>
      <Button title={go} onPress={open} />
    </View>
  );
}

/**
 * Shrinking lets a long name be cut off within the row, so the tick after it keeps its place.
 */
const styles = StyleSheet.create({
  body: { gap: 16 },
  match: { gap: 12 },
  name: { flexDirection: 'row', alignItems: 'center' },
  shrink: { flexShrink: 1 },
});

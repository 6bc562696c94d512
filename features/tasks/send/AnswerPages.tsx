/*
 * Draws the photographed pages of an answer with the buttons that add, remove and retry them. It
 * keeps no state: pages, problem and actions all come in `answer`, which the caller gets from
 * `useAnswerPages`, and presses go straight back to it. A tile spins while its page has neither an
 * asset id nor a failure, and shows an alert once it failed. A problem appears below the card
 * together with its retry button.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { MOST_PAGES, type useAnswerPages } from './useAnswerPages';

/** The photos of an answer on paper: more can be taken, and each can go. */
export function AnswerPages({ answer }: { answer: ReturnType<typeof useAnswerPages> }) {
  const { c } = useTheme();
  const {
    common,
    nicheB: { task: words },
  } = useStrings();
  // Tiles are keyed and removed by `key`, not by place. When page 1 of 3 goes, the other two tiles
  // stay mounted and are merely renumbered 1 and 2, because the number is worked out as `at + 1`.
  const { pages } = answer;
  // At `MOST_PAGES` both adding buttons go, and they return once a page is removed. With no pages,
  // help text stands in for the tiles and the camera button has its first wording.
  return (
    <>
      <Card style={styles.card}>
        {pages.length > 0 ? (
          <View style={styles.pages}>
            {pages.map(({ key, photo, assetId, failed }, at) => (
              <View key={key} style={[styles.page, { backgroundColor: c.inset }]}>
                <Img uri={photo.uri} w={84} h={108} style={StyleSheet.absoluteFill} />
                {failed ? <KitIcon name="alert" size={28} color={c.danger} /> : null}
                {assetId || failed ? null : <ActivityIndicator color={c.primary} />}
                <Text style={[typeStyle('micro'), styles.word]}>{words.page(at + 1)}</Text>
                <Press
                  role="button"
                  aria-label={`${words.remove} ${words.page(at + 1)}`}
                  hitSlop={8}
                  onPress={() => answer.remove(key)}
                  style={styles.remove}
                >
                  <KitIcon name="x" size={14} color="#FFFFFF" />
                </Press>
              </View>
            ))}
          </View>
        ) : (
          <Text style={[typeStyle('body'), { color: c.ink2 }]}>{words.pagesHelp}</Text>
        )}
        {pages.length < MOST_PAGES ? (
          <ButtonRow>
            <Button
              variant="secondary"
              kitIcon="camera"
              title={pages.length > 0 ? words.addPage : words.fromCamera}
              onPress={() => void answer.shoot()}
            />
            <Button
              variant="secondary"
              kitIcon="image"
              title={words.photoMeta}
              onPress={() => void answer.choose()}
            />
          </ButtonRow>
        ) : null}
      </Card>
      {answer.problem ? <Note kitIcon="alert" tone="red" text={answer.problem} /> : null}
      {answer.problem ? (
        <Button variant="secondary" kitIcon="refresh" title={common.retry} onPress={answer.again} />
      ) : null}
    </>
  );
}

/**
 * A tile measures 84 by 108, as do the `w` and `h` given to `Img`, so the two must change
 * together. `overflow: 'hidden'` clips the photo and the strip with the page number to the rounded
 * corners. White on half-clear black is fixed here, not themed, because it has to be readable over
 * a photo.
 */
const styles = StyleSheet.create({
  card: { gap: 14 },
  pages: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  page: {
    width: 84,
    height: 108,
    borderRadius: 12,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  word: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: 4,
    textAlign: 'center',
    color: '#FFFFFF',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  remove: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
});

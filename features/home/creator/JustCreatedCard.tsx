import { useFocusEffect } from 'expo-router';
import { use, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { WEB_URL } from '@/core/api/webUrl';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { openShare } from '@/features/share/openShare';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { TabScrollContext } from '@/shell/tabPage/TabScroll';
import { type JustCreated, useJustCreated } from '@/shell/useJustCreated';

/** Home opens where it was left, which may be far below a new community. */
function useTopOnce() {
  const scroller = use(TabScrollContext);
  useFocusEffect(() => {
    if (!useJustCreated.getState().isNew) return;
    useJustCreated.setState({ isNew: false });
    scroller?.current?.scrollTo({ y: 0, animated: false });
  });
}

function Created({ card: { id, name, handle } }: { card: JustCreated }) {
  const { c } = useTheme();
  const { shareNL, today, uiKit } = useStrings();
  const words = today.justCreated;
  const router = useWarmRouter();
  useTopOnce();
  const dismiss = useJustCreated((store) => store.dismiss);
  const share = async () => {
    const outcome = await openShare({
      card: { handle },
      kind: shareNL.kinds.community,
      title: name,
      message: shareNL.communityMessage(name),
      url: `${WEB_URL.replace(/\/$/, '')}/${handle}`,
    });
    if (outcome === 'copied') showToast(words.linkCopied, { icon: 'link' });
  };
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <View style={[styles.tick, { backgroundColor: c.primarySoft }]}>
          <KitIcon name="check" size="s" color={c.primaryStrong} />
        </View>
        <View style={styles.words}>
          <Text weight="bold" style={styles.title}>
            {words.title(name)}
          </Text>
          <Text tone="meta" style={styles.line}>
            {words.body}
          </Text>
        </View>
      </View>
      <View style={styles.actions}>
        <Button
          variant="mini"
          miniTone="p"
          kitIcon="shareArrow"
          title={words.share}
          onPress={() => void share().catch(() => showToast(words.shareFailed))}
        />
        <Button
          variant="mini"
          title={words.firstPost}
          onPress={() => router.push(`/(app)/community/${id}/new-post`)}
        />
      </View>
      <View style={styles.close}>
        <TopButton inset kitIcon="x" size={32} label={uiKit.close} onPress={() => void dismiss(id)} />
      </View>
    </Card>
  );
}

/** Greets a new community. The phone remembers it, so it shows only to the one who runs it. */
export function JustCreatedCard() {
  const card = useJustCreated((store) => store.card);
  const load = useJustCreated((store) => store.load);
  const isMine = useMay(card?.id)('creator');
  useEffect(() => void load(), [load]);
  return card && isMine ? <Created card={card} /> : null;
}

const styles = StyleSheet.create({
  card: { borderRadius: 22, marginBottom: 16 },
  top: { flexDirection: 'row', gap: 12, paddingRight: 32 },
  tick: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, gap: 2 },
  title: { fontSize: 17, lineHeight: 22 },
  line: { fontSize: 14, lineHeight: 20 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  close: { position: 'absolute', top: 10, right: 10 },
});

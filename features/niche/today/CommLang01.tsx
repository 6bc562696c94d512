import { Image, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { WordTabs } from '@/kit/choices/WordTabs';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { Logo } from '@/kit/marks/Logo';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface WordProps extends DesignButtons<'onHearIt' | 'onUseItInASentence'> {
  imageLangLogo2?: string | null;
  /** The line above the word. */
  span: string;
  wordText: string;
  meaningText: string;
}

interface CommLang01Props extends WordProps, Pick<RowCallbacks, 'onOpen' | 'onAction'> {
  name: string;
  about?: string;
  onBack: () => void;
  onHeaderSearch: () => void;
  onHeaderShare: () => void;
  tab: number;
  onTab: (tab: number) => void;
  rows1: readonly RowItem[];
}

/** The page of a community that learns a language. */
export const CommLang01 = (props: CommLang01Props) => (
  <View style={styles.page}>
    <CommLang01Block1 {...props} />
    <CommLang01Card {...props} />
    <CommLang01Tabs {...props} />
    <CommLang01Card2 {...props} />
    <CommLang01Card3 {...props} />
  </View>
);

function CommLang01Block1({ onBack, onHeaderSearch, onHeaderShare }: CommLang01Props) {
  const texts = useStrings().convTodayCards.commLang01;
  return (
    <View style={styles.row}>
      <TopButton kitIcon="back" label={texts.labelBack} onPress={onBack} />
      <View style={styles.fill} />
      <TopButton kitIcon="search" label={texts.labelSearch} onPress={onHeaderSearch} />
      <TopButton kitIcon="shareArrow" label={texts.labelShare} onPress={onHeaderShare} />
    </View>
  );
}

function CommLang01Card({ name, about, imageLangLogo2 }: CommLang01Props) {
  const { c } = useTheme();
  return (
    <Card style={[styles.row, { gap: 12 }]}>
      <Logo name={name} uri={imageLangLogo2} size={48} />
      <View style={styles.fill}>
        <Text style={typeStyle('title')}>{name}</Text>
        {about ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{about}</Text> : null}
      </View>
    </Card>
  );
}

function CommLang01Tabs({ tab, onTab }: CommLang01Props) {
  const { tabChats, tabBookBuy, tabReels, tabAbout } = useStrings().convTodayCards.commLang01;
  const tabs = [tabChats, tabBookBuy, tabReels, tabAbout].map((label, at) => ({ key: String(at), label }));
  return <WordTabs tabs={tabs} value={String(tab)} onChange={(key) => onTab(Number(key))} />;
}

/** The word of the day. */
export function CommLang01Card2(props: WordProps) {
  const { imageLangLogo2: uri, span, wordText, meaningText } = props;
  const { c } = useTheme();
  const texts = useStrings().convTodayCards.commLang01;
  return (
    <Card style={styles.word}>
      <View style={[styles.row, { gap: 6 }]}>
        {uri ? <Image source={{ uri }} resizeMode="cover" style={styles.logo} /> : null}
        <Text style={[typeStyle('kick'), { color: c.accentInk }]}>{span}</Text>
      </View>
      <Text role="heading" style={[typeStyle('title'), { color: c.ink, marginTop: 6 }]}>
        {wordText}
      </Text>
      {meaningText ? <Text style={[typeStyle('meta'), { color: c.meta }]}>{meaningText}</Text> : null}
      <View style={[styles.row, styles.buttons]}>
        <Button
          variant="mini"
          miniTone="soft"
          kitIcon="playfill"
          title={texts.actionHearIt}
          {...buttonOf(props, 'onHearIt')}
        />
        <Button
          variant="mini"
          miniTone="soft"
          title={texts.actionUseItIn}
          {...buttonOf(props, 'onUseItInASentence')}
        />
      </View>
    </Card>
  );
}

const CommLang01Card3 = ({ rows1, onOpen, onAction }: CommLang01Props) => (
  <DesignRows rows={rows1} onOpen={onOpen} onAction={onAction} />
);

const styles = StyleSheet.create({
  page: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1, minWidth: 0 },
  word: { padding: 14, gap: 2 },
  logo: { width: 18, height: 18, borderRadius: 5 },
  buttons: { flexWrap: 'wrap', marginTop: 10 },
});

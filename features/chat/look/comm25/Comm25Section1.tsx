import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { InCardContext } from '@/kit/contexts';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { GroupTypeLine } from '@/kit/rows/GroupTypeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

import { useRaised } from '../useRaised';
import type { Comm25Record } from './Comm25Record';

/** A post that waits for its time, as only the team sees it. */
export function Comm25Section1(props: Comm25Record) {
  const { first = true, note, imageAstroCreator2, h2 = '', type = '', body2, buttons } = props;
  const { edit = '', postNow = '', cancel = '', onEdit, onPostNow, onCancel } = props;
  const { c } = useTheme();
  const words = useStrings().convGroupFeed.comm25;
  const mini = { variant: 'mini', full: false } as const;
  return (
    <View>
      {first ? <SectionLabel text={words.sectionOnlyYouSee} /> : null}
      {first && note ? <Text style={[styles.note, { color: c.meta }]}>{note}</Text> : null}
      <View style={[styles.card, useRaised(18)]}>
        <InCardContext value>
          <View style={styles.head}>
            <CreatorAvatar name={h2} uri={imageAstroCreator2} size={40} />
            <View style={styles.words}>
              <Text numberOfLines={1} style={[styles.name, { color: c.ink }]}>
                {h2}
              </Text>
              <GroupTypeLine text={type} tone="accent" icon="clock" />
            </View>
          </View>
          <Text style={[typeStyle('body'), { color: c.meta }]}>{body2}</Text>
          <View style={styles.buttons}>
            <Button
              {...mini}
              title={edit}
              miniTone="soft"
              kitIcon="edit"
              onPress={onEdit}
              {...buttons?.onEdit}
            />
            <Button {...mini} title={postNow} miniTone="soft" onPress={onPostNow} {...buttons?.onPostNow} />
            <Button {...mini} title={cancel} miniTone="w" onPress={onCancel} {...buttons?.onCancel} />
          </View>
        </InCardContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { ...typeStyle('meta'), marginHorizontal: 12, marginBottom: 12 },
  card: { padding: 14, gap: 10 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 11 },
  words: { flex: 1 },
  name: { ...typeStyle('body'), fontFamily: font.rn.bold },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 2 },
});

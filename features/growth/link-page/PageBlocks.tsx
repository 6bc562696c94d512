/*
 * Draws the list of page blocks in the person's own order, each row with a switch and a tap that
 * opens it. The component keeps no state: rows are computed from the profile on each render, and
 * changes leave through the callbacks, so a switch only flips once the profile comes back changed.
 * Names and summaries come from blockWords, which PagePreview shares for its offers line.
 * Switching goes through one function, because the featured block has to have something in it
 * before it can be turned on.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { creatorRecordLine } from '@/auth/community/creatorRecordLine';
import type { MyProfile, PageBlockKey } from '@/contract/profile';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Toggle } from '@/kit/choices/Toggle';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { blockWords } from './blockWords';
import type { Arrangement } from './useSavePage';

interface PageBlocksProps {
  p: MyProfile;
  /**
   * Gets just what changed: a switch sends the one key it belongs to, not the whole show map.
   */
  onSave: (change: Arrangement) => void;
  onAddLink: () => void;
  onOpen: (key: PageBlockKey) => void;
  /**
   * Without a title the purpose stands alone as small text instead of under a heading.
   */
  title?: string;
  purpose?: string;
  /** With a row about the person. */
  about?: boolean;
}

/** What stands on the page, in its order, each with its switch. */
export function PageBlocks(props: PageBlocksProps) {
  const { p, onSave, onAddLink, onOpen, title, purpose, about = true } = props;
  const { c } = useTheme();
  const router = useRouter();
  const strings = useStrings();
  const words = strings.manageTab.linkPage;
  const explained = purpose ?? words.blocksPurpose;
  // A null record lets the row about the person fall back to the first of bio and displayName that
  // is not blank, and to an empty line when both are.
  const record = creatorRecordLine(strings, p.tagline ?? null, p.experienceYears ?? null);
  const turn = (key: PageBlockKey, on: boolean) => {
    // Turning on an absent featured item opens its editor and saves nothing, so the switch stays
    // off. Turning it off, or switching another block, saves directly.
    if (on && key === 'featured' && !p.featured) onOpen(key);
    else onSave({ show: { [key]: on } });
  };
  return (
    <View>
      {title ? (
        <SectionLabel first text={title} sub={explained} />
      ) : (
        <Text style={[typeStyle('meta'), styles.purpose, { color: c.meta }]}>{explained}</Text>
      )}
      <Card kind="list" divided>
        {about ? (
          <Row
            title={words.blockAbout}
            meta={record ?? [p.bio, p.displayName].find((text) => text?.trim()) ?? ''}
            right={
              <Button
                variant="mini"
                title={words.edit}
                aria-label={`${words.edit}: ${words.blockAbout}`}
                onPress={() => router.push(toHref('/(app)/profile'))}
              />
            }
          />
        ) : null}
        {p.order.map((key) => {
          const { title: name, meta } = blockWords(strings, key, p);
          // A stored true is not enough for featured: with p.featured undefined the switch shows
          // off, in line with turn, which then opens the editor.
          const isOn = Boolean(p.show[key]) && (key !== 'featured' || p.featured !== undefined);
          return (
            <Row
              key={key}
              wrap
              title={name}
              meta={meta}
              onPress={() => onOpen(key)}
              right={
                <View style={styles.end}>
                  {key === 'links' ? (
                    <Button
                      variant="mini"
                      title={words.add}
                      aria-label={strings.linkPage.addLink}
                      onPress={onAddLink}
                    />
                  ) : null}
                  <Toggle value={isOn} accessibilityLabel={name} onValueChange={(on) => turn(key, on)} />
                </View>
              }
            />
          );
        })}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  purpose: { marginBottom: 10 },
  end: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});

/*
 * Shows titles at two levels: screen titles with an accent, and the title, subtitle and list rows
 * of a sheet. The sheet parts are placed in ordinary cards, with PopupContext set to 'sheet'
 * around them, so anything inside that reads the context gets the value it would be given for a
 * sheet although none is open. No state is kept, and closing or picking a row has no effect.
 */
import { View } from 'react-native';

import { Card } from '../../cards/Card';
import { PopupContext } from '../../contexts';
import { DialogBold } from '../../dialogs/DialogBold';
import { ScreenTitle } from '../../top/ScreenTitle';
import { SheetList } from '../../sheet/SheetList';
import { SheetSub } from '../../sheet/SheetSub';
import { SheetTitle } from '../../sheet/SheetTitle';
import { Text } from '../../text/Text';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';
import { useSampleWords } from '../sampleWords';

function Samples() {
  const words = useSampleWords();
  // Given to the close control and to each list row, including the disabled one.
  const nothing = () => undefined;
  // The second list marks the row at index 1, which is follow, as picked. That mark is fixed and
  // does not move on a press. Its rows use their label as key, so topic, follow and name must
  // differ. The first card sets its gap to 0, leaving the spacing to the title, subtitle and list
  // themselves.
  return (
    <>
      <Sample label="Screen titles">
        <ScreenTitle text="Community settings" accent="settings" />
        <ScreenTitle text="Your ticket" accent="ticket" tone="blue" />
        <ScreenTitle text={words.long} accent="trial" />
        <ScreenTitle text={words.long} oneLine={false} size={28} />
        <ScreenTitle text={words.title} greeting size={30} fit={340} accent="Asha" />
      </Sample>
      <PopupContext.Provider value="sheet">
        <Card style={{ gap: 0 }}>
          <SheetTitle title={words.title} onClose={nothing} />
          <SheetSub text={words.body} />
          <SheetList
            items={[
              { key: 'a', label: words.follow, icon: 'plus', onPress: nothing },
              { key: 'b', label: words.title, meta: words.meta, icon: 'cal', tone: 'teal', onPress: nothing },
              { key: 'c', label: words.topic, icon: 'lock', disabled: true, onPress: nothing },
              { key: 'd', label: words.long, icon: 'trash', danger: true, onPress: nothing },
            ]}
          />
        </Card>
        <Card>
          <SheetList
            items={[words.topic, words.follow, words.name].map((label, at) => ({
              key: label,
              label,
              picked: at === 1,
              onPress: nothing,
            }))}
          />
          <View>
            <Text variant="purpose">
              {words.meta}. <DialogBold>{words.amount}</DialogBold>
            </Text>
          </View>
        </Card>
      </PopupContext.Provider>
    </>
  );
}

export const section: GallerySection = { title: 'Titles', Samples };

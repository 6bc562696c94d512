/*
 * Draws the selfie step of verification as a column of blocks: header, heading, purpose line,
 * picture with tips, a row for continuing on a computer, and the action bar. `ManageSafe12` hands
 * the same props to the blocks that take any, and each is exported so that it can also be placed
 * alone. Nothing here keeps state: wording comes from the strings, data from the props, and
 * presses go out through callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { KitIcon } from '@/kit/icons/KitIcon';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface SelfieTip {
  /**
   * Without it the tip's position serves as the React key, so tips that may be reordered or
   * removed should bring their own.
   */
  key?: string;
  i: string;
}

/**
 * One type serves all the blocks, which is why everything declared here is optional; a block reads
 * only the few props it needs.
 */
export interface ManageSafe12Props extends DesignButtons<'onTakeSelfie'> {
  subPart?: string;
  onBack?: () => void;
  /** No room above the purpose line. */
  flush?: boolean;
  /**
   * Null, undefined and an empty string all leave the picture out, and the card then starts with
   * the tips.
   */
  imageAstroCreator?: string | null;
  mItems?: readonly SelfieTip[];
  /**
   * Receives the tip and its position counted from 0. Leaving it out turns the tips into plain
   * text.
   */
  onPressM?: (tip: SelfieTip, at: number) => void;
  onRowRow1?: () => void;
  onActionRow1?: () => void;
}

/**
 * A hook, so it may only be called while a component renders; some blocks below call it right
 * inside their JSX.
 */
const useWords = () => useStrings().convMeB.manageSafe12;

export function ManageSafe12Header({ subPart, onBack }: ManageSafe12Props) {
  const { titleVerification, subSafety0 } = useWords();
  return <SubTop title={titleVerification} subtitle={fmt(subSafety0, subPart)} onBack={onBack} />;
}

export const ManageSafe12Block4 = () => (
  <Text role="heading" weight="bold" style={styles.title}>
    {useWords().t20TakeASelfie}
  </Text>
);

export const ManageSafe12Purpose = ({ flush }: ManageSafe12Props) => (
  <View style={{ marginTop: flush ? 0 : 6 }}>
    <PurposeLine text={useWords().purposeWeMatchIt} />
  </View>
);
// Hands over the component itself, once, when the module loads.
purposeBlock(ManageSafe12Purpose);

interface MItemProps {
  it: SelfieTip;
  ev: { onPress?: () => void };
}

export function ManageSafe12MItem({ it, ev }: MItemProps) {
  const { c } = useTheme();
  // Built before the branch so that a tip looks the same whether or not it can be pressed.
  const words = (
    <>
      <KitIcon name="check" size="xs" color={c.meta} />
      <Text numberOfLines={1} weight="medium" style={[styles.tip, { color: c.meta }]}>
        {` ${it.i}`}
      </Text>
    </>
  );
  // Without a handler the tip is a plain view, so assistive technology is not told of a button
  // that does nothing.
  if (!ev.onPress) return <View style={styles.tipBox}>{words}</View>;
  return (
    <Press role="button" onPress={ev.onPress} style={styles.tipBox}>
      {words}
    </Press>
  );
}

/**
 * A missing `onPressM` is passed on as undefined and not wrapped in a function; a wrapper would
 * make `ManageSafe12MItem` draw every tip as a button. The picture's 168 by 168 matches
 * `styles.face`, so the two have to change together.
 */
export function ManageSafe12Card({ imageAstroCreator, mItems = [], onPressM }: ManageSafe12Props) {
  const { c } = useTheme();
  return (
    <View style={[styles.card, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      {imageAstroCreator ? <Img uri={imageAstroCreator} w={168} h={168} style={styles.face} /> : null}
      <View style={styles.tips}>
        {mItems.map((it, at) => (
          <ManageSafe12MItem
            key={it.key ?? at}
            it={it}
            ev={{ onPress: onPressM && (() => onPressM(it, at)) }}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The row and the small button in it have separate callbacks, so a caller that wants both to do
 * the same must pass both.
 */
export function ManageSafe12Card2({ onRowRow1, onActionRow1 }: ManageSafe12Props) {
  const { row1OnAComputer, row1MetaFinishItOn, actionShowCode } = useWords();
  return (
    <Card kind="list">
      <Row
        leading={<KitTile icon="devices" tone="blue" size={36} />}
        title={row1OnAComputer}
        meta={row1MetaFinishItOn}
        right={
          <Button variant="mini" miniTone="soft" on="card" title={actionShowCode} onPress={onActionRow1} />
        }
        onPress={onRowRow1}
      />
    </Card>
  );
}

/**
 * The spread comes after the title, so whatever `buttonOf` returns under the same name takes
 * precedence.
 */
export const ManageSafe12ActionBar = (props: ManageSafe12Props) => (
  <ActionBar>
    <ButtonRow>
      <Button
        kitIcon="camera"
        kitIconSize="s"
        title={useWords().actionTakeSelfie}
        {...buttonOf(props, 'onTakeSelfie')}
      />
    </ButtonRow>
  </ActionBar>
);

/** A creator's selfie. */
export const ManageSafe12 = (props: ManageSafe12Props) => (
  <>
    <ManageSafe12Header {...props} />
    <ManageSafe12Block4 />
    <ManageSafe12Purpose {...props} />
    <ManageSafe12Card {...props} />
    <ManageSafe12Card2 {...props} />
    <ManageSafe12ActionBar {...props} />
  </>
);

/**
 * Has no picture and no callbacks, so it shows the card with tips alone, as plain text keyed 0, 1
 * and 2.
 */
export const manageSafe12Demo: ManageSafe12Props = {
  subPart: 'Riverside Runners',
  mItems: [{ i: 'Good light' }, { i: 'No sunglasses' }, { i: 'Only you' }],
};

/**
 * Both `tipBox` and `tip` may shrink; together with the one-line limit, that cuts a long tip short
 * instead of letting it push past the card.
 */
const styles = StyleSheet.create({
  title: { marginTop: 4, fontSize: fs.title, lineHeight: lh.title, letterSpacing: -0.2 },
  card: { padding: 14, borderRadius: 18, borderCurve: 'continuous' },
  face: { width: 168, height: 168, borderRadius: 50, marginTop: 4, marginBottom: 12, alignSelf: 'center' },
  tips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 14 },
  tipBox: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  tip: { flexShrink: 1, fontSize: fs.meta, lineHeight: lh.meta, textAlign: 'center' },
});

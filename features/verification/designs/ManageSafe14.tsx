/*
 * Draws the step in which a creator puts a code on a social profile and sends it for review. From
 * top to bottom it shows the code with a copy button, a row for the profile, a labelled row for a
 * SEBI registration number, and the send button. The blocks hold no state and have no text inputs:
 * the rows show values from the props and report presses, so editing, copying and sending are up
 * to whoever passes the callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * `DesignButtons` adds the props for the two buttons, which `buttonOf` later picks out by the
 * names 'onCopy' and 'onSendForReview'.
 */
export interface ManageSafe14Props extends DesignButtons<'onCopy' | 'onSendForReview'> {
  subPart?: string;
  onBack?: () => void;
  /** No room above the purpose line. */
  flush?: boolean;
  /** The code. */
  grow?: string;
  /**
   * Display text only. A press on the row calls the edit callback below, and a changed value has
   * to come back in through this prop.
   */
  profileWithTheCodeValue?: string;
  onEditProfileWithTheCode?: () => void;
  sEBIRegistrationNumberValue?: string;
  onEditSEBIRegistrationNumber?: () => void;
}

/**
 * Calls a hook, so it belongs inside a rendering component and not at module level.
 */
const useWords = () => useStrings().convMeB.manageSafe14;

/**
 * `subPart` is formatted into the translated subtitle, so its place in the sentence is decided by
 * the string of each language.
 */
export function ManageSafe14Header({ subPart, onBack }: ManageSafe14Props) {
  const { titleVerification, subSafety0 } = useWords();
  return <SubTop title={titleVerification} subtitle={fmt(subSafety0, subPart)} onBack={onBack} />;
}

export const ManageSafe14Purpose = ({ flush }: ManageSafe14Props) => (
  <View style={{ marginTop: flush ? 0 : 6 }}>
    <PurposeLine text={useWords().purposePutThisCode} />
  </View>
);
// Mirrors the call in the selfie design: the component is handed over at module load, before
// anything renders.
purposeBlock(ManageSafe14Purpose);

/**
 * Takes the props whole because `buttonOf` needs the object to look up 'onCopy'. The card does not
 * touch the clipboard itself; the code is selectable, so it can also be copied by hand.
 */
export function ManageSafe14Card(props: ManageSafe14Props) {
  const { c } = useTheme();
  const { kickYourCode, actionCopy } = useWords();
  return (
    <View style={[styles.card, { backgroundColor: c.sheet, boxShadow: c.shadow.soft }]}>
      <Text weight="extrabold" style={[styles.kicker, { color: c.primary }]}>
        {kickYourCode}
      </Text>
      <View style={styles.line}>
        <Text selectable weight="bold" style={[styles.code, { color: c.ink }]}>
          {props.grow}
        </Text>
        <Button variant="mini" miniTone="soft" title={actionCopy} {...buttonOf(props, 'onCopy')} />
      </View>
    </View>
  );
}

/**
 * This row always has `focus` set, unlike the one in `ManageSafe14Form2`. The chevron is switched
 * off in both, although a press on either row calls its edit callback.
 */
export function ManageSafe14Form(props: ManageSafe14Props) {
  const { labelProfileWithThe, helpInstagramYouTubeOr } = useWords();
  return (
    <FormCard>
      <FormRow
        focus
        chevron={false}
        label={labelProfileWithThe}
        value={props.profileWithTheCodeValue}
        hint={helpInstagramYouTubeOr}
        onPress={props.onEditProfileWithTheCode}
      />
    </FormCard>
  );
}

/**
 * Takes no props and labels the form that follows, so the two belong next to each other when the
 * blocks are placed one by one.
 */
export const ManageSafe14Block7 = () => <SectionLabel text={useWords().stepForFinanceCreatoSectionS} />;

/**
 * Kept in a card of its own, apart from the profile row, so that the section label can stand
 * between them.
 */
export function ManageSafe14Form2(props: ManageSafe14Props) {
  const { labelSEBIRegistrationNumber, helpResearchAnalystsAnd } = useWords();
  return (
    <FormCard>
      <FormRow
        chevron={false}
        label={labelSEBIRegistrationNumber}
        value={props.sEBIRegistrationNumberValue}
        hint={helpResearchAnalystsAnd}
        onPress={props.onEditSEBIRegistrationNumber}
      />
    </FormCard>
  );
}

/**
 * This block does not look at the profile or the registration number; a caller that requires them
 * has to check before it acts on the press.
 */
export const ManageSafe14ActionBar = (props: ManageSafe14Props) => (
  <ActionBar>
    <ButtonRow>
      <Button title={useWords().actionSendForReview} {...buttonOf(props, 'onSendForReview')} />
    </ButtonRow>
  </ActionBar>
);

/** A creator's social profile, which carries their code. */
export const ManageSafe14 = (props: ManageSafe14Props) => (
  <>
    <ManageSafe14Header {...props} />
    <ManageSafe14Purpose {...props} />
    <ManageSafe14Card {...props} />
    <ManageSafe14Form {...props} />
    <ManageSafe14Block7 />
    <ManageSafe14Form2 {...props} />
    <ManageSafe14ActionBar {...props} />
  </>
);

/**
 * Fills in the texts but no callbacks, so the rows get no press handler.
 */
export const manageSafe14Demo: ManageSafe14Props = {
  subPart: 'Ledger',
  grow: 'zm-4821',
  profileWithTheCodeValue: 'instagram.com/vikram.reads.charts',
  sEBIRegistrationNumberValue: 'INH000012345',
};

/**
 * `code` takes the room left beside the copy button, and `minWidth: 0` lets it shrink below its
 * text width, so a long code wraps instead of pushing the button out.
 */
const styles = StyleSheet.create({
  card: { padding: 14, borderRadius: 18, borderCurve: 'continuous' },
  kicker: { fontSize: fs.caption, lineHeight: lh.caption, letterSpacing: 0.69 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 8 },
  code: { flex: 1, minWidth: 0, fontSize: fs.title, lineHeight: lh.title, letterSpacing: 1.2 },
});

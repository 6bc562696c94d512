/*
 * Lays out the page shown when a person may not open a shared item: a header with a logo, a locked
 * state with two actions, and a note. Share19 spreads one props object into the header and the
 * locked state. The reason comes in as emptyBody, while the title and button labels are fixed
 * texts.
 */
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyState } from '@/kit/states/EmptyState';
import { Logo } from '@/kit/marks/Logo';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Note } from '@/kit/cards/Note';
import { SubTop } from '@/kit/top/SubTop';

export interface Share19Props {
  logoName: string;
  logoUri?: string | null;
  title: string;
  sub: string;
  onBack: () => void;
  /** Why the link does not open for this person. */
  emptyBody: string;
  /**
   * Runs for the button labelled emptyActionReadWhy, and onEmptySecondary for the one labelled
   * emptyActionAskForA. Both are required, so neither button is left without a handler.
   */
  onEmptyAction: () => void;
  onEmptySecondary: () => void;
}

const useTexts = () => useStrings().convDiscover.share19;

/**
 * Logo gets the name besides the uri, because the uri may be null or left out.
 */
export const Share19Header = ({ logoName, logoUri, title, sub, onBack }: Share19Props) => (
  <SubTop
    maxWidth={ONE_COLUMN_MAX}
    leading={<Logo name={logoName} uri={logoUri} size={34} />}
    title={title}
    subtitle={sub}
    onBack={onBack}
  />
);

export function Share19Empty({ emptyBody, onEmptyAction, onEmptySecondary }: Share19Props) {
  const texts = useTexts();
  return (
    <EmptyState
      kitIcon="lock"
      icon="bell"
      title={texts.emptyTitleYouCanTOpen}
      body={emptyBody}
      action={texts.emptyActionReadWhy}
      actionVariant="secondary"
      onAction={onEmptyAction}
      secondary={texts.emptyActionAskForA}
      onSecondary={onEmptySecondary}
    />
  );
}

export const Share19Note = () => <Note kitIcon="shield" text={useTexts().noteAReviewGoes} />;

/** The page of a shared thing that this person may not open. */
export const Share19 = (props: Share19Props) => (
  <View>
    <Share19Header {...props} />
    <Share19Empty {...props} />
    <Share19Note />
  </View>
);

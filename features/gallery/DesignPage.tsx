import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { Sample } from '@/kit/gallery/Sample';

interface DesignPageProps {
  label: string;
  /** The room that its action bar takes. */
  bar?: number;
  children: ReactNode;
}

/** A whole design among others, with its bar at its own foot. */
export const DesignPage = ({ label, bar = 0, children }: DesignPageProps) => (
  <Sample label={label}>
    <View style={{ gap: 10, paddingBottom: bar }}>{children}</View>
  </Sample>
);

interface DialogPageProps extends Omit<DesignPageProps, 'children'> {
  draw: (dialog: { dialogOpen: boolean; onCloseDialog: () => void }) => ReactNode;
}

/** A design whose dialog waits for a press. */
export function DialogPage({ draw, ...page }: DialogPageProps) {
  const [dialogOpen, setOpen] = useState(false);
  return (
    <DesignPage {...page}>
      {draw({ dialogOpen, onCloseDialog: () => setOpen(false) })}
      <Button variant="secondary" title={page.label} onPress={() => setOpen(true)} />
    </DesignPage>
  );
}

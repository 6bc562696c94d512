/*
 * Draws a sheet with two buttons and reports the choice through a single callback, true to go on
 * and false to stop. It neither asks for the permission nor closes itself: whoever renders it must
 * take it away once the answer is in. `kind` picks the icon and the texts.
 */
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { useTheme } from '@/kit/theme/useTheme';

interface ExplainerProps {
  kind: 'camera' | 'mic';
  onAnswer: (goOn: boolean) => void;
}

/** Says what the camera or the microphone is for, before the phone asks. */
export function Explainer({ kind, onAnswer }: ExplainerProps) {
  const { c } = useTheme();
  const { perm } = useStrings().states;
  // Closing the sheet counts as a no, just like the button, so the caller is not left waiting for
  // an answer.
  const refuse = () => onAnswer(false);
  // Read for both kinds but used for the camera alone; the microphone's sheet has no list of
  // promises.
  const { camera } = perm;
  return (
    <Sheet
      open
      onClose={refuse}
      footer={
        <ButtonRow>
          <Button title={perm.notNow} variant="secondary" onPress={refuse} />
          <Button title={perm.continue} onPress={() => onAnswer(true)} />
        </ButtonRow>
      }
    >
      <EmptyState bare kitIcon={kind} title={perm[kind].title} body={perm[kind].body} />
      {kind === 'camera' ? (
        <Card kind="list" divided>
          <Row
            wrap
            leading={<KitIcon name="check" color={c.primaryStrong} />}
            title={camera.seeFirst}
            meta={camera.seeFirstMeta}
          />
          <Row
            wrap
            leading={<KitIcon name="lock" color={c.primaryStrong} />}
            title={camera.never}
            meta={camera.neverMeta}
          />
        </Card>
      ) : null}
    </Sheet>
  );
}

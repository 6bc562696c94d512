import { Button } from '@/kit/buttons/Button';
import { Dialog } from '@/kit/dialogs/Dialog';

interface UpdateDialogProps {
  title: string;
  body: string;
  update: string;
  later: string;
  onUpdate: () => void;
  onLater: () => void;
}

export const UpdateDialog = ({ title, body, update, later, onUpdate, onLater }: UpdateDialogProps) => (
  <Dialog title={title} body={body}>
    <Button title={update} onPress={onUpdate} />
    <Button title={later} variant="quiet" onPress={onLater} />
  </Dialog>
);

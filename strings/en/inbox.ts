import { aids } from './inbox/aids';
import { requests } from './inbox/requests';

export const inbox = {
  ...requests,
  aids,
  attachment: 'Attachment',
};

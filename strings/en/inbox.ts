import { requests } from './inbox/requests';

export const inbox = {
  ...requests,
  attachment: 'Attachment',
};

import type { inbox as en } from '../en/inbox';
import type { HindiOf } from '../HindiOf';
import { aids } from './inbox/aids';
import { requests } from './inbox/requests';

export const inbox: HindiOf<typeof en> = {
  ...requests,
  aids,
  attachment: 'अटैचमेंट',
};

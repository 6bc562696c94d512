import { manageSell16 } from './convEventsManage/manageSell16';
import { manageSell17 } from './convEventsManage/manageSell17';

export const convEventsManage = {
  manageSell16,
  manageSell17,
};

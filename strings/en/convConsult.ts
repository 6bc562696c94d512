import { chat } from './convConsult/chat';
export const convConsult = { chat };

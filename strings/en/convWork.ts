import { buyMto12 } from './convWork/buyMto12';

export const convWork = { buyMto12 };

export { TabsFrame as default } from '@/shell/tabs/TabsFrame';

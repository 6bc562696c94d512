/*
 * Draws three message tool pages from demo data, each in a box 720 high.
 */
import { View } from 'react-native';

import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { Chats14, chats14Demo } from '../../inbox/tools/replies/Chats14';
import { Chats09, chats09Demo } from '../../inbox/tools/settings/Chats09';
import { ManageSet06, manageSet06Demo } from '../pieces/chat/ManageSet06';

/**
 * Each key is both the visible label and the React key, and the pages appear in the order written
 * here. The elements are created once, when the module loads.
 */
const PAGES = {
  'Message settings': <Chats09 {...chats09Demo} />,
  'Answers to common questions': <Chats14 {...chats14Demo} />,
  'Chat storage': <ManageSet06 {...manageSet06Demo} />,
};

const Samples = () =>
  Object.entries(PAGES).map(([label, page]) => (
    <Sample key={label} label={label}>
      <View style={{ height: 720 }}>{page}</View>
    </Sample>
  ));

export const section: GallerySection = { title: 'InboxTools', Samples };

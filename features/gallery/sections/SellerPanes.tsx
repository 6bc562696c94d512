/*
 * Shows the market admin embedded at the size of a wide window, inside a wrapper that takes its
 * content as a function.
 */
import { ScrollView, View } from 'react-native';

import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { MarketAdmin } from '../../market-manage/frame/MarketAdmin';
import { FromRiverside } from '../FromRiverside';

/**
 * The fixed 920 by 720 box keeps the wide layout on a narrow screen, where the horizontal scroll
 * reaches the rest.
 */
const Samples = () => (
  <FromRiverside>
    {() => (
      <Sample label="The seller's market in a wide window, for Riverside's team">
        <ScrollView horizontal>
          <View style={{ width: 920, height: 720 }}>
            <MarketAdmin embedded />
          </View>
        </ScrollView>
      </Sample>
    )}
  </FromRiverside>
);

export const section: GallerySection = { title: 'SellerPanes', Samples };

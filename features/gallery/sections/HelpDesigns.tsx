/*
 * Draws a grievance page and a member help page from their demo data. Each sits in a box of fixed
 * height, 760 and 680, so that a full page fits within the scrolling gallery.
 */
import { View } from 'react-native';

import { MeSet18, meSet18Demo } from '@/features/help/grievance/MeSet18';
import { ManageSafe22, manageSafe22Demo } from '@/features/help/support/ManageSafe22';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

const Samples = () => (
  <>
    <Sample label="Grievance officer">
      <View style={{ height: 760 }}>
        <MeSet18 {...meSet18Demo} />
      </View>
    </Sample>
    <Sample label="Help for members">
      <View style={{ height: 680 }}>
        <ManageSafe22 {...manageSafe22Demo} />
      </View>
    </Sample>
  </>
);

export const section: GallerySection = { title: 'HelpDesigns', Samples };

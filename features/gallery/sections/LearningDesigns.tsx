import { BuyCook02, buyCook02Demo } from '@/features/recipes/designs/BuyCook02';
import { BuyCook05, buyCook05Demo } from '@/features/recipes/designs/BuyCook05';
import { BuyDiet06, buyDiet06Demo } from '@/features/recipes/designs/BuyDiet06';
import { ManageSell48, manageSell48Demo } from '@/features/tasks/review/ManageSell48';
import { BuyTest04, buyTest04Demo } from '@/features/tests/designs/BuyTest04';
import { BuyTest08, buyTest08Demo } from '../pieces/tests/BuyTest08';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

const nothing = () => undefined;
const page = { onBack: nothing, onOpen: nothing, onAction: nothing, onChip: nothing };

const Samples = () => (
  <>
    <Sample label="Diet recipes">
      <BuyDiet06 {...buyDiet06Demo} {...page} />
    </Sample>
    <Sample label="Recipes">
      <BuyCook02 {...buyCook02Demo} {...page} />
    </Sample>
    <Sample label="Shopping list">
      <BuyCook05 {...buyCook05Demo} {...page} />
    </Sample>
    <Sample label="Sent work">
      <ManageSell48 {...manageSell48Demo} {...page} />
    </Sample>
    <Sample label="Ranks">
      <BuyTest04 {...buyTest04Demo} {...page} />
    </Sample>
    <Sample label="Practice">
      <BuyTest08 {...buyTest08Demo} {...page} />
    </Sample>
  </>
);

export const section: GallerySection = { title: 'LearningDesigns', Samples };

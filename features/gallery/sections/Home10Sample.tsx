/*
 * Draws the page for finding communities from five fixed rows, with handlers that do nothing.
 */
import { Home10, type Home10Item, type Home10Props } from '@/features/discover/Home10';
import type { GallerySection } from '@/kit/gallery/GallerySection';

/**
 * The name also serves as the row's key, so two samples must not share one. The button is primary
 * only for the exact label "Join", so the "Open" row gets the plain look. Rows count as verified
 * unless false is passed.
 */
const sample = (text: string, meta: string, label: string, verified = true): Home10Item => ({
  key: text,
  text,
  meta,
  verified,
  lead: { k: 'logo', name: text },
  action: { label, primary: label === 'Join' },
});

const home10Demo: Home10Props = {
  chip: 1,
  chipCounts: [null, 24, 18, 9, null],
  rows1: [
    sample('Sunrise Yoga', 'Asha Rao · 1,204 members', 'Open'),
    sample('Strong at Home with a kettlebell and nothing else', 'Vikram Nair · 860 members', 'Join'),
    sample('Ten Thousand Steps', 'Farah Ali · 412 members', 'Join'),
    sample('Pedal Pune', 'Omkar Joshi · 96 members', 'Join', false),
    sample('Swim Better', 'Leela Das · 58 members', 'Join'),
  ],
};

const nothing = () => undefined;

export const section: GallerySection = {
  title: 'Find communities',
  Samples: () => <Home10 {...home10Demo} onBack={nothing} onHeaderSearch={nothing} onOpen={nothing} />,
};

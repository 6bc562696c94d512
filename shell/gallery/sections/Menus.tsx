/*
 * Shows the ways to create something and the account menu. The button sets `open` and CreateMenu's
 * onClose clears it, while `picked` goes down to CreateInRow and comes back through onPick. The
 * account menu is drawn with its help row marked as open.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';

import { CreateBar } from '../../create/CreateBar';
import { CreateInRow } from '../../create/CreateInRow';
import { CreateMenu } from '../../create/CreateMenu';
import { ProfileMenu } from '../pieces/menu/ProfileMenu';
import { sampleCommunities } from '../sampleCommunities';

function Samples() {
  const words = useSampleWords();
  const [open, setOpen] = useState(false);
  // Starts as the id of the first sample community. It is a plain string, so a new id in
  // sampleCommunities has to be carried over here by hand.
  const [picked, setPicked] = useState('riverside');
  return (
    <>
      <Sample label="Create">
        <CreateInRow communities={sampleCommunities} picked={picked} onPick={setPicked} />
        <Button title={words.topic} testID="open-create" onPress={() => setOpen(true)} />
        <CreateMenu
          open={open}
          onClose={() => setOpen(false)}
          communityId="riverside"
          communityName="Riverside Runners"
        />
        <CreateBar title={words.join} onPress={() => undefined} />
      </Sample>
      <Sample label="Account menu">
        <View style={{ marginHorizontal: -16 }}>
          <ProfileMenu active="help" />
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Menus', Samples };

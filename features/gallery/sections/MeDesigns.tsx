import { View } from 'react-native';

import { MeSet07 } from '@/features/me/account/MeSet07';
import { MeSet22 } from '@/features/me/account/MeSet22';
import { MeSet14 } from '@/features/me/deletion/MeSet14';
import { MeSet21 } from '@/features/me/deletion/MeSet21';
import { MeBehind } from '../pieces/me/MeBehind';
import { ProfileCard } from '../pieces/me/ProfileCard';
import { SettingsPane } from '../pieces/me/SettingsPane';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { DesignPage } from '../DesignPage';

const nothing = () => undefined;
const tile = (icon: 'mobile' | 'globe' | 'card' | 'box' | 'file' | 'user') =>
  ({ k: 'tile', icon, tone: 'blue' }) as const;

const Samples = () => (
  <>
    <Sample label="A person">
      <ProfileCard
        name="Meera Joshi"
        verified
        line="Maths teacher by day, runner by dawn"
        stats={[
          { label: 'Communities', value: '2' },
          { label: 'Orders', value: '14' },
        ]}
      />
    </Sample>
    <DesignPage label="Where I am signed in">
      <MeSet07
        subPart="Privacy"
        purposePart="2"
        hPart="2 of 2"
        rows1={[
          {
            text: 'This phone',
            meta: 'Redmi Note 13 · Pune',
            lead: tile('mobile'),
            ends: [{ k: 'tag-green', text: 'Here' }],
          },
          {
            text: 'A browser',
            meta: 'Chrome on Windows · yesterday',
            lead: tile('globe'),
            action: { label: 'Sign out' },
          },
        ]}
        onBack={nothing}
        onAction={nothing}
      />
    </DesignPage>
    <DesignPage label="Delete account" bar={110}>
      <MeSet14
        subPart="Account"
        purposePart="30"
        steps={[
          { title: 'Today: you are signed out', state: 'now' },
          { title: '30 days to change your mind', state: 'next' },
        ]}
        whatGoesTitle="What goes, and what stays"
        whatGoes={[{ text: 'Posts and messages', lead: { k: 'io', icon: 'x', dir: 'out' } }]}
        onBack={nothing}
      />
    </DesignPage>
    <DesignPage label="What comes first">
      <MeSet21
        subPart="Privacy"
        t17="Two things have to be finished first"
        spanPart="1 of 3"
        rows1={[
          {
            text: '10K squad',
            meta: '₹299 a month',
            lead: tile('card'),
            action: { label: 'Cancel', primary: true },
          },
          { text: 'Portrait in oil', meta: '₹2,400 held', lead: tile('box'), action: { label: 'Open' } },
        ]}
        onBack={nothing}
      />
    </DesignPage>
    <DesignPage label="My data">
      <MeSet22
        subPart="Settings"
        rows1={[{ text: 'Your profile', meta: 'Name, phone, email', lead: tile('user') }]}
        steps={[{ title: 'You ask for a copy', state: 'now' }]}
        rows2={[{ text: 'Copy of 5 Mar', meta: '2 MB', lead: tile('file'), action: { label: 'Save again' } }]}
        onBack={nothing}
      />
    </DesignPage>
    <Sample label="The settings as a pane">
      <SettingsPane />
    </Sample>
    <Sample label="The Me tab behind a window">
      <View style={{ height: 720 }}>
        <MeBehind />
      </View>
    </Sample>
  </>
);

export const section: GallerySection = { title: 'MeDesigns', Samples };

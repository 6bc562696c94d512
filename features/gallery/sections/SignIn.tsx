/*
 * Shows the pieces seen before signing in and a certificate page filled with sample words. The
 * certificate is not looked up anywhere: its texts are passed in as props.
 */
import { View } from 'react-native';

import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { useSampleWords } from '@/kit/gallery/sampleWords';

import { AuthOr } from '../pieces/auth/AuthOr';
import { BuyLearn15 } from '../pieces/auth/BuyLearn15';
import { LanguagePills } from '../pieces/auth/LanguagePills';

const nothing = () => undefined;

/**
 * The certificate's number stands both at the end of the sub line and in certificateId, so a
 * change to one needs the same change to the other. The sample name serves as both learner and
 * teacher.
 */
function Samples() {
  const { name, title, topic, meta } = useSampleWords();
  return (
    <>
      <Sample label="Before one has signed in">
        <LanguagePills />
        <AuthOr />
      </Sample>
      <Sample label="A certificate that anyone can check">
        <View style={{ gap: 12 }}>
          <BuyLearn15
            sub="zelmora.app/cert/RR-2041"
            givenTo={{ value: name }}
            course={{ value: title }}
            teacher={{ label: topic, value: name }}
            finished={{ value: meta }}
            certificateId={{ value: 'RR-2041' }}
            onSeeTheCourse={nothing}
            onShare={nothing}
          />
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'SignIn', Samples };

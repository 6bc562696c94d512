import { useContext } from 'react';

import { PostPageContext } from '@/kit/cards/nichePost';

import { structuredBody } from '../adapters/adapterBodies';
import { lateBody } from '../lateBody';
import type { PostBodyProps } from '../PostBody';

const OwnSign = lateBody(
  async () => (await import('@/features/niche/horoscope/HoroscopePost')).HoroscopePost,
);

/** In a list the reader's own sign; on the post's page all twelve, at full length. */
export const HoroscopeBody = (props: PostBodyProps) =>
  useContext(PostPageContext) ? <structuredBody.Body {...props} /> : <OwnSign {...props} />;

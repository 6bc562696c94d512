/*
 * Fills the shared post card with the author's photo, cut to a circle by a radius of half its
 * 40-point side.
 */
import { Img } from '@/kit/pictures/Img';

import { PostOfDialog } from '../PostOfDialog';
import type { DialogA04Record } from './DialogA04Record';

/**
 * Without a photo, or with an empty address, the face is null and no Img is mounted.
 */
export const DialogA04Card = ({ authorPhoto, h, m, body }: DialogA04Record) => (
  <PostOfDialog
    face={
      authorPhoto ? (
        <Img uri={authorPhoto} w={40} h={40} contentFit="cover" style={{ borderRadius: 20 }} />
      ) : null
    }
    {...{ h, m, body }}
  />
);

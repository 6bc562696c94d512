import { ZoomView } from '@/device/ZoomView';
import { Img } from '@/kit/pictures/Img';

import { closeImage } from './openImage';

interface ZoomPageProps {
  uri: string;
  width: number;
  height: number;
}

export const ZoomPage = ({ uri, width, height }: ZoomPageProps) => (
  <ZoomView width={width} height={height} onFlingDown={closeImage}>
    <Img uri={uri} w={width} contentFit="contain" style={{ width, height, backgroundColor: 'transparent' }} />
  </ZoomView>
);

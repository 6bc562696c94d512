import { ZoomView } from '@/device/pictures/ZoomView';
import { Img } from '@/kit/pictures/Img';

import { closeImage } from './openImage';

interface ZoomPageProps {
  uri: string;
  width: number;
  height: number;
  onZoom: (isEnlarged: boolean) => void;
}

export const ZoomPage = ({ uri, width, height, onZoom }: ZoomPageProps) => (
  <ZoomView width={width} height={height} onFlingDown={closeImage} onZoom={onZoom}>
    <Img uri={uri} w={width} contentFit="contain" style={{ width, height, backgroundColor: 'transparent' }} />
  </ZoomView>
);

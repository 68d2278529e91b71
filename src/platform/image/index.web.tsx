import { Image, type ImageProps } from 'expo-image';

import { useShownAddress } from '../files/shownAddress';
import type { ForgetPictures, ImageView as ImageViewType, PreloadPictures } from './types';

export const ImageView: ImageViewType = ({ source, ...rest }) => {
  const uri = addressOf(source);
  const shownUri = useShownAddress(uri);
  // Without `alt`, a screen reader would read out the picture's address.
  return <Image alt="" {...rest} source={shownUri === uri ? source : shownUri} />;
};

export const preloadPictures: PreloadPictures = (uris) => {
  for (const uri of uris) new window.Image().src = uri;
};

/** A page can't empty the browser's cache. */
export const forgetPictures: ForgetPictures = async () => {};

function addressOf(source: ImageProps['source']): string | undefined {
  if (typeof source === 'string') return source;
  return source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;
}

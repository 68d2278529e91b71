import { Image, type ImageProps } from 'expo-image';

import { useShownAddress } from '../files/shownAddress';
import type { ForgetPictures, ImageView as View, LoadAhead } from './types';

export const ImageView: View = ({ source, ...rest }) => {
  const uri = addressOf(source);
  const shown = useShownAddress(uri);
  // A picture without words is for the eyes: a browser would read its address out.
  return <Image alt="" {...rest} source={shown === uri ? source : shown} />;
};

export const loadAhead: LoadAhead = (uris) => {
  for (const uri of uris) new window.Image().src = uri;
};

/** A browser's cache is its own. */
export const forgetPictures: ForgetPictures = async () => {};

function addressOf(source: ImageProps['source']): string | undefined {
  if (typeof source === 'string') return source;
  return source && typeof source === 'object' && 'uri' in source ? source.uri : undefined;
}

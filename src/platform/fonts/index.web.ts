import { Asset } from 'expo-asset';

import { appFonts } from './appFonts';

export const fonts = appFonts(async (name, file) => {
  const face = new FontFace(name, `url(${Asset.fromModule(file).uri})`);
  document.fonts.add(face);
  await face.load();
});

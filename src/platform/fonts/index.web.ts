import { Asset } from 'expo-asset';

import { appFonts } from './appFonts';

/** The font's own lines, moved down by a tenth: its letters stand in the middle then. */
const lines = { ascentOverride: '74.3%', descentOverride: '25.7%' };

export const fonts = appFonts(async (name, file) => {
  const face = new FontFace(name, `url(${Asset.fromModule(file).uri})`, lines);
  document.fonts.add(face);
  await face.load();
});

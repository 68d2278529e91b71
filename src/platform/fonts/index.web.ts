import { Asset } from 'expo-asset';

import { appFonts } from './appFonts';

/** The font's own metrics, moved by a tenth so that letters stand in the middle of their line. */
const metrics = { ascentOverride: '74.3%', descentOverride: '25.7%' };

export const fonts = appFonts(async (name, file) => {
  const face = new FontFace(name, `url(${Asset.fromModule(file).uri})`, metrics);
  document.fonts.add(face);
  await face.load();
});

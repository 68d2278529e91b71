/*
 * Loads the app's fonts through `expo-font`, skipping those that are already loaded.
 */
import { isLoaded, loadAsync } from 'expo-font';

import { appFonts } from './appFonts';

export const fonts = appFonts(async (name, file) => isLoaded(name) || loadAsync({ [name]: file }));

import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAndroidStyles,
  withMainActivity,
  withMainApplication,
  type ConfigPlugin,
} from 'expo/config-plugins';

const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;
const { assignStylesValue, getAppThemeGroup, getStyleParent } = AndroidConfig.Styles;

/**
 * Adds to the generated Android project what `app.config.ts` can't express. Generating it again replaces each
 * piece. The build stops if a piece's place in the file is missing.
 */
const androidProject: ConfigPlugin = (config) => {
  config = withAndroidStyles(config, (file) => {
    const parent = getAppThemeGroup();
    if (!getStyleParent(file.modResults, parent))
      throw new Error(`No ${parent.name} in styles.xml`);
    const item = { ...WHOLE_WORDS, parent, add: true };
    file.modResults = assignStylesValue(file.modResults, item);
    return file;
  });
  config = withAndroidManifest(config, (file) => {
    Object.assign(getMainApplicationOrThrow(file.modResults).$, HTTPS_ALONE);
    Object.assign(getMainActivityOrThrow(file.modResults).$, OWN_WINDOW);
    return file;
  });
  config = withMainActivity(config, (file) => {
    const { contents } = file.modResults;
    file.modResults.contents = withPiece(withPiece(contents, LIFTED_FINGER), OLD_LINK);
    return file;
  });
  return withMainApplication(config, (file) => {
    file.modResults.contents = withPiece(file.modResults.contents, NETWORK);
    return file;
  });
};

export default androidProject;

/**
 * React Native measures a text by the widths of its letters. From Android 15 on lines are broken by the
 * letters' ink, which is wider in Arabic: the last word would wrap to a line that has no room.
 */
const WHOLE_WORDS = { name: 'android:useBoundsForWidth', value: 'false' };

/** Android 7 and 8 would allow http in a release, too. Debug builds allow it by themselves. */
const HTTPS_ALONE = { 'android:usesCleartextTraffic': 'false' } as const;

/** Up to Android 10 another app could put its own page over this one and ask for the password. */
const OWN_WINDOW = { 'android:taskAffinity': '' } as const;

/** Android's scrolling can throw an error when one of two fingers lifts from a list that has changed. */
const LIFTED_FINGER = {
  tag: 'lifted-finger',
  anchor: /^class MainActivity\b/,
  offset: 1,
  newSrc: `
  override fun dispatchTouchEvent(event: android.view.MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (failure: IllegalArgumentException) {
      if (failure.message?.contains("pointerIndex") != true) throw failure
      true
    }`,
};

/** Without this a recreated or reopened activity would open its old link or notification again. */
const OLD_LINK = {
  tag: 'old-link',
  anchor: /^  override fun onCreate\(savedInstanceState: Bundle\?\)/,
  offset: 1,
  newSrc: `
    val fromHistory = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent?.flags ?: 0) and fromHistory != 0) {
      setIntent(android.content.Intent(android.content.Intent.ACTION_MAIN))
    }`,
};

/**
 * The ping detects dead connections, on which all requests would wait. A shorter interval would cut off slow
 * uploads. There is no cache: private replies would stay on the phone after the sign-out.
 */
const NETWORK = {
  tag: 'network',
  anchor: /^ *loadReactNative\(this\)/,
  offset: 0,
  newSrc: `
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .pingInterval(60, java.util.concurrent.TimeUnit.SECONDS)
        .build()
    }`,
};

const withPiece = (src: string, piece: Omit<Piece, 'src' | 'comment'>) =>
  CodeGenerator.mergeContents({ src, comment: '//', ...piece }).contents;

type Piece = Parameters<typeof CodeGenerator.mergeContents>[0];

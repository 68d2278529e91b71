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
 * Puts into the generated Android project what `app.config.ts` has no words for. A piece replaces its
 * older self, and one that no longer finds its place stops the build.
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
 * The toolkit measures a text by its letters' widths. From Android 15 on a line is broken by their ink,
 * which in Arabic reaches further: the last word would go to a line that has no room.
 */
const WHOLE_WORDS = { name: 'android:useBoundsForWidth', value: 'false' };

/** Android 7 and 8 would let a release speak http, too. A debug build says otherwise for itself. */
const HTTPS_ALONE = { 'android:usesCleartextTraffic': 'false' } as const;

/** Up to Android 10 another app could lay a page of its own over this one, and ask for the password. */
const OWN_WINDOW = { 'android:taskAffinity': '' } as const;

/**
 * Android's own scrolling may throw when one of two fingers lifts from a list that has changed under
 * them.
 */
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

/** A window that the phone builds anew would open its old link, or the page of its old notice, again. */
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
 * A connection that has died in silence is found out, or every request would wait on it; more often
 * than this, slow uploads would be taken for dead. And no reply is kept on the phone: what is private
 * would outlast the sign-out.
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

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
 * Changes the generated Android project where `app.config.ts` has no setting for it. Each inserted piece has
 * a tag, by which it is replaced when the project is generated again.
 */
const androidProject: ConfigPlugin = (config) => {
  config = withAndroidStyles(config, (file) => {
    const parent = getAppThemeGroup();
    if (!getStyleParent(file.modResults, parent))
      throw new Error(`No ${parent.name} in styles.xml`);
    const item = { ...WRAP_BY_MEASURED_WIDTH, parent, add: true };
    file.modResults = assignStylesValue(file.modResults, item);
    return file;
  });
  config = withAndroidManifest(config, (file) => {
    Object.assign(getMainApplicationOrThrow(file.modResults).$, HTTPS_ONLY);
    Object.assign(getMainActivityOrThrow(file.modResults).$, NO_SHARED_TASK);
    return file;
  });
  config = withMainActivity(config, (file) => {
    const { contents } = file.modResults;
    file.modResults.contents = withPiece(withPiece(contents, SCROLL_ERROR), OLD_LINK);
    return file;
  });
  return withMainApplication(config, (file) => {
    file.modResults.contents = withPiece(file.modResults.contents, NETWORK);
    return file;
  });
};

export default androidProject;

/**
 * From Android 15 on, text wraps by its drawn width. In Arabic this is larger than the width that React
 * Native measures, so the last word would wrap onto a line that has no room.
 */
const WRAP_BY_MEASURED_WIDTH = { name: 'android:useBoundsForWidth', value: 'false' };

/** Without this, Android 7 and 8 allow http in release builds. Debug builds override it. */
const HTTPS_ONLY = { 'android:usesCleartextTraffic': 'false' } as const;

/** Up to Android 10, another app could otherwise show its page inside this one and ask for the password. */
const NO_SHARED_TASK = { 'android:taskAffinity': '' } as const;

/** Android's scroll views can throw when one of two fingers leaves a list that has changed. */
const SCROLL_ERROR = {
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

/** Without this, a recreated or reopened activity would open its old link or notification again. */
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
 * The ping detects dead connections, which would otherwise block all requests. A shorter interval would cut
 * off slow uploads. The client has no cache: private replies would stay on the phone after signing out.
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

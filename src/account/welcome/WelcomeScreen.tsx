/*
 * Lays out the intro: a dark brand area with the locale chooser and a picture, and below it a
 * panel with the ways to continue. Signing in by phone and registering push the same route, the
 * latter with a flow parameter, so people can come back. Browsing as a guest finishes the intro
 * and replaces the page. The picture and the provider buttons can each render nothing, and the
 * rest then moves together.
 */
import { useRouter } from 'expo-router';
import Armchair from 'lucide-react-native/icons/armchair';
import Car from 'lucide-react-native/icons/car';
import Heart from 'lucide-react-native/icons/heart';
import Sparkles from 'lucide-react-native/icons/sparkles';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/controls/Button';
import { ScreenStatusBar } from '@/kit/frames/ScreenStatusBar';
import type { Glyph } from '@/kit/look/Icon';
import { BrandMark, Logo } from '@/kit/look/marks';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { TAGLINE } from '@/kit/look/tagline';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { useShortScreen } from '@/kit/look/useShortScreen';
import { translate } from '@/locale/translate';

import { TextLink } from '../signIn/TextLink';
import { SocialSignIn } from '../social/SocialSignIn';
import { WelcomeLocaleChooser } from './WelcomeLocaleChooser';

/** The first screen after the app was installed. */
export function WelcomeScreen() {
  const router = useRouter();
  const finishIntro = useSession((session) => session.finishIntro);
  // The top inset pads the page, but the bottom one is a spacer inside the panel, so the panel's
  // background reaches the edge of the screen.
  const { top, bottom } = useSafeAreaInsets();

  async function browse() {
    // The route changes only after this has resolved; if it rejects, people stay on the welcome
    // page.
    await finishIntro();
    // Replacing the route leaves no welcome page to go back to.
    router.replace('/');
  }

  // The headline breaks after its first comma, Arabic or Latin: the pattern keeps the comma as $1,
  // turns the space behind it into a line break and, without the g flag, stops there. "Buy, sell,
  // trade" would become "Buy," above "sell, trade". A tagline without a comma stays as it is.
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <ScreenStatusBar style="light" />
      <Scroll contentContainerStyle={[ui.column, styles.content]}>
        <Box style={styles.brand}>
          <Box style={ui.between}>
            <Logo light />
            <Text size={13} color="#fff" style={styles.faint}>
              بيع واشترِ بثقة
            </Text>
          </Box>
          <WelcomeLocaleChooser />
          <Illustration />
          <Text
            accessibilityRole="header"
            size={32}
            weight="black"
            color="#fff"
            style={styles.headline}
          >
            {translate(TAGLINE).replace(/([،,]) /, '$1\n')}
          </Text>
          <Text size={16} color="#fff" style={styles.faint}>
            بيع، اشتري، واتفق بسهولة مع ناس قريبة منك.
          </Text>
        </Box>
        <Box style={styles.panel}>
          <Button title="ابدأ برقم الهاتف" onPress={() => router.push('/auth')} />
          <Tap
            accessibilityRole="link"
            onPress={() => router.push({ pathname: '/auth', params: { flow: 'register' } })}
            style={styles.link}
          >
            <Text size={15}>جديد على تافريو؟</Text>
            <Text size={15} weight="bold" color={colors.navy}>
              إنشاء حساب
            </Text>
          </Tap>
          <TextLink title="تصفّح كضيف" onPress={() => void browse()} />
          {/* Last on the page: the buttons appear late, and would move what is below them. */}
          <SocialSignIn />
          <View style={{ height: bottom }} />
        </Box>
      </Scroll>
    </View>
  );
}

/** Hidden on short screens, where it would push the link for guests out of sight. */
function Illustration() {
  // The hook may stand in the condition because nothing returns before it, so it runs on each
  // render.
  if (useShortScreen()) return null;
  // The rings are positioned absolutely and take no space, so the parent centers them and the logo
  // on the same point. The outer ring fills the height of 170, and the inner one leaves 20 on each
  // side. The cards come last, so they are drawn over the logo.
  return (
    <Box style={styles.picture}>
      <Box style={[styles.ring, { width: 170, height: 170 }]} />
      <Box style={[styles.ring, { width: 130, height: 130 }]} />
      <BrandMark light size={105} />
      <SloganCard start={Car} text="فرص تستاهل" end={Sparkles} style={styles.topCard} />
      <SloganCard start={Armchair} text="كل اللي تحتاجه" end={Heart} style={styles.bottomCard} />
    </Box>
  );
}

interface SloganCardProps {
  start: Glyph;
  text: string;
  end: Glyph;
  /**
   * Comes after the shared card style, so it adds the corner and the tilt and would win over equal
   * keys.
   */
  style: object;
}

/**
 * JSX takes lowercase tags for built-in elements, so both glyphs get capitalized names here.
 */
function SloganCard({ start: StartIcon, text, end: EndIcon, style }: SloganCardProps) {
  return (
    <Box style={[styles.card, style]}>
      <StartIcon size={19} color={NAVY} />
      <Text size={13} weight="bold" color={NAVY}>
        {text}
      </Text>
      <EndIcon size={15} color="#13B79B" />
    </Box>
  );
}

/** The text and icon color on the white cards, which stay white in dark mode. */
const NAVY = '#122C46';

/**
 * The cards use start and end instead of left and right, so they change sides with the layout
 * direction. The content and the panel both grow, so on a tall screen the panel fills the space
 * that is left, while longer content still scrolls.
 */
const styles = {
  page: { flex: 1, backgroundColor: colors.primary },
  content: { flexGrow: 1 },
  brand: { padding: 20, paddingTop: 14, gap: 12 },
  headline: { lineHeight: 42 },
  faint: { opacity: 0.85 },
  picture: { height: 170, alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    borderRadius: 999,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.16)',
  },
  card: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    // A border in the color of the background separates a card from the logo behind it: both are white.
    borderWidth: 4,
    borderColor: colors.primary,
    borderRadius: 18,
    paddingHorizontal: 12,
    paddingVertical: 9,
    backgroundColor: '#fff',
  },
  topCard: { top: 0, start: -4, transform: [{ rotate: '-8deg' }] },
  bottomCard: { bottom: -2, end: -4, transform: [{ rotate: '6deg' }] },
  panel: {
    flexGrow: 1,
    padding: 20,
    paddingTop: 24,
    gap: 8,
    borderTopStartRadius: 28,
    borderTopEndRadius: 28,
    backgroundColor: colors.bg,
  },
  link: { flexDirection: 'row', justifyContent: 'center', gap: 5 },
} as const;

/*
 * Draws a fixed introduction card: a caption with a mark, a heading, a sentence, two short
 * promises and a panel with two suggested steps. HubHero takes no props and holds no state, and
 * nothing in it reacts to a press. It hands texts and icon components to Benefit and NextStep,
 * which only lay them out. The styles and colours stand below the components, which works because
 * they are read at render, after the module has loaded.
 */
import Check from 'lucide-react-native/icons/check';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import Search from 'lucide-react-native/icons/search';

import { Icon, type Glyph } from '@/kit/look/Icon';
import { ServicesMark } from '@/kit/look/marks';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

/** The introduction at the top of the services page. */
export function HubHero() {
  // A screen reader announces the first heading line as a header; the second line is plain text to
  // it.
  return (
    <Box style={styles.card}>
      <Box style={ui.row}>
        <ServicesMark filled size={24} color={WHITE} />
        <Text size={13} color={PALE}>
          مساحة الخدمات والأدوات
        </Text>
      </Box>
      <Box>
        <Text accessibilityRole="header" weight="black" size={26} color={WHITE}>
          خدمات تافريو.
        </Text>
        <Text weight="bold" size={19} color={WHITE}>
          كل اللي يكمّل خطوتك.
        </Text>
      </Box>
      <Text color={PALE}>
        من اختيارك الأول لحد إتمامه. أدوات للشراء والبيع، وخدمات لبيتك وشغلك، في مكان واحد.
      </Text>
      <Box style={styles.promises}>
        <Benefit text="اختيارات أوضح" />
        <Benefit text="خطوات مرتّبة" />
      </Box>
      <Box style={styles.panel}>
        <Text weight="bold" color={WHITE}>
          خطوتك الجاية
        </Text>
        <Box style={styles.steps}>
          <NextStep icon={Search} title="اكتشف المناسب" text="فرص ومتاجر وخدمات" />
          <NextStep icon={ClipboardCheck} title="قارن وجهّز قرارك" text="تفاصيل أوضح، أسئلة جاهزة" />
        </Box>
      </Box>
    </Box>
  );
}

function Benefit({ text }: { text: string }) {
  return (
    <Box style={styles.promise}>
      <Icon of={Check} size={16} color={PALE} />
      <Text size={13} weight="medium" color={WHITE}>
        {text}
      </Text>
    </Box>
  );
}

/**
 * `icon` is the component itself, so Icon can set its size and colour here. The tick opposite it
 * is fixed and doesn't mean that the step was done.
 */
function NextStep({ icon, title, text }: { icon: Glyph; title: string; text: string }) {
  return (
    <Box style={styles.step}>
      <Box style={ui.between}>
        <Icon of={icon} size={18} color={WHITE} />
        <Icon of={Check} size={16} color={PALE} />
      </Box>
      <Text size={13} weight="bold" color={WHITE}>
        {title}
      </Text>
      <Text size={12} color={PALE}>
        {text}
      </Text>
    </Box>
  );
}

// The card has the same colours in dark mode.
const WHITE = '#fff';
const PALE = '#CDEEE7';

/**
 * `as const` keeps values such as 'row' as literal types, which style types require. `flex: 1`
 * splits the row equally between the two steps, while the promises keep their own width and wrap.
 * The panel is white at 10% opacity, so the card's colour shows through.
 */
const styles = {
  card: { gap: 10, padding: 16, borderRadius: radius.surface, backgroundColor: colors.primary },
  promises: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  promise: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  panel: { gap: 8, padding: 12, borderRadius: 14, backgroundColor: 'rgba(255, 255, 255, 0.1)' },
  steps: { flexDirection: 'row', gap: 16 },
  step: { flex: 1, gap: 2 },
} as const;

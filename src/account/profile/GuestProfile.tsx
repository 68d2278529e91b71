/*
 * Greets visitors who aren't signed in with a coloured band, a short list of what an account
 * offers, and two ways on: signing in or registering. It holds no state and loads nothing; both
 * buttons only navigate.
 */
import { useRouter } from 'expo-router';
import Heart from 'lucide-react-native/icons/heart';
import Megaphone from 'lucide-react-native/icons/megaphone';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import UserRound from 'lucide-react-native/icons/user-round';

import { Button } from '@/kit/controls/Button';
import { card, IconTile } from '@/kit/controls/menu';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

/**
 * The titles also serve as React keys in the list below, so they must differ from each other.
 */
const ADVANTAGES = [
  { icon: Megaphone, title: 'انشر إعلاناتك وتابع أداءها' },
  { icon: Heart, title: 'احفظ الإعلانات وعمليات البحث' },
  { icon: MessageCircle, title: 'تواصل مع البائعين بأمان' },
];

/** Shows guests the advantages of an account, and how to get one. */
export function GuestProfile() {
  // Both buttons push the same `/auth` route, and only the `flow` parameter tells registering from
  // signing in. Pushing keeps this page underneath, so going back returns to it.
  const router = useRouter();
  return (
    <Box style={[card, styles.card]}>
      <Box style={styles.band}>
        <Box style={styles.disc}>
          <Icon of={UserRound} size={30} color="#fff" />
        </Box>
        <Text weight="bold" size={19} color="#fff" style={styles.centred}>
          أهلًا بك في تافريو
        </Text>
        <Text size={13} color="#fff" style={styles.centred}>
          سجّل دخولك للوصول إلى حسابك وإعلاناتك ورسائلك.
        </Text>
      </Box>
      <Box style={styles.body}>
        {ADVANTAGES.map(({ icon, title }) => (
          <Box key={title} style={styles.reason}>
            <IconTile Icon={icon} tone="mint" size={36} />
            <Text weight="medium" style={styles.words}>
              {title}
            </Text>
          </Box>
        ))}
        <Button title="تسجيل الدخول" onPress={() => router.push('/auth')} />
        <Tap
          accessibilityLabel="إنشاء حساب جديد"
          onPress={() => router.push({ pathname: '/auth', params: { flow: 'register' } })}
          style={styles.register}
        >
          <Text weight="bold" color={colors.navy}>
            إنشاء حساب جديد
          </Text>
        </Tap>
      </Box>
    </Box>
  );
}

/**
 * The hidden overflow clips the coloured band to the outline of the card, whose shared style comes
 * first in the array and is extended by this one. The disc is a circle because its radius of 30 is
 * half its 60-point side, and its fill is white at about 15% opacity (hex 26 is 38 of 255), which
 * lets the band show through.
 */
const styles = {
  card: { overflow: 'hidden' },
  band: { alignItems: 'center', gap: 6, padding: 18, backgroundColor: colors.primary },
  disc: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#ffffff26',
  },
  centred: { textAlign: 'center' },
  body: { padding: 16, paddingBottom: 8, gap: 12 },
  reason: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  register: { alignItems: 'center' },
} as const;

import { Tabs } from 'expo-router';
import House from 'lucide-react-native/icons/house';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import SquarePlus from 'lucide-react-native/icons/square-plus';
import UserRound from 'lucide-react-native/icons/user-round';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon, type Glyph } from '@/kit/Icon';
import { compactStyle } from '@/kit/scale';
import { bgTone, colors, fonts } from '@/kit/theme';
import { usePreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';

import { guarded } from './ScreenGuard';
import { useUnreadBadge } from './useUnreadBadge';

export const tabSettings = { initialRouteName: 'index' };

const TABS: { name: string; title: string; glyph: Glyph }[] = [
  { name: 'index', title: 'الرئيسية', glyph: House },
  { name: 'categories', title: 'الفئات', glyph: LayoutGrid },
  { name: 'publish', title: 'إعلان', glyph: SquarePlus },
  { name: 'inbox', title: 'الرسائل', glyph: MessageCircle },
  { name: 'profile', title: 'حسابي', glyph: UserRound },
];

export function TabsLayout() {
  usePreferences((preferences) => preferences.language);
  const { bottom } = useSafeAreaInsets();
  const unread = useUnreadBadge();

  return (
    <Tabs
      backBehavior="history"
      screenLayout={guarded}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: colors.navy,
        tabBarInactiveTintColor: colors.ink2,
        tabBarLabelStyle: compactStyle({ fontFamily: fonts.medium, fontSize: 11 }),
        tabBarItemStyle: compactStyle({ paddingBottom: 4 }),
        tabBarStyle: compactStyle({
          height: 66 + bottom,
          paddingTop: 8,
          paddingBottom: bottom,
          backgroundColor: bgTone('#fff'),
          borderTopColor: bgTone('#F0F2F5'),
        }),
        sceneStyle: { backgroundColor: bgTone('#fff') },
      }}
    >
      {TABS.map(({ name, title, glyph }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{
            title: translate(title),
            tabBarBadge: name === 'inbox' ? unread : undefined,
            tabBarIcon: ({ color, size }) => (
              <Icon of={glyph} size={size} color={color as string} />
            ),
          }}
        />
      ))}
      <Tabs.Screen name="my-ads" options={{ href: null, title: translate('إعلاناتي') }} />
    </Tabs>
  );
}

/*
 * Stacks the introduction, the cards for the first services, the searchable list and a help box.
 * One `open` function serves them: NewTools and ServiceList call it with a service's path, the
 * help buttons with fixed paths, so navigation stays in this component.
 */
import { useRouter, type Href } from 'expo-router';
import MessageCircle from 'lucide-react-native/icons/message-circle';

import { Button } from '@/kit/controls/Button';
import { IconTile } from '@/kit/controls/menu';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';

import { HubHero } from './HubHero';
import { NewTools } from './NewTools';
import { ServiceList } from './ServiceList';

export function ServicesHub() {
  const router = useRouter();
  // The cast lets a plain string pass as an Href. The compiler therefore doesn't check that a
  // service's path names an existing route.
  const open = (path: string) => router.push(path as Href);
  return (
    <>
      <HubHero />
      <NewTools onOpen={open} />
      <ServiceList onOpen={open} />
      <Box style={styles.help}>
        <IconTile Icon={MessageCircle} tone="mint" size={48} />
        <Text weight="bold" size={17}>
          محتاج تعرف تبدأ منين؟
        </Text>
        <Text color={colors.ink2}>دليل المساعدة يوضّح لك الخطوة المناسبة.</Text>
        <Box style={styles.buttons}>
          <Button title="مركز المساعدة" onPress={() => open('/support')} />
          <Button outline title="دليل التعامل الآمن" onPress={() => open('/safety')} />
        </Box>
      </Box>
    </>
  );
}

/**
 * `alignSelf: 'stretch'` exempts the buttons from the centring of the box, so they take its full
 * width.
 */
const styles = {
  help: {
    alignItems: 'center',
    gap: 10,
    padding: 20,
    borderRadius: radius.surface,
    backgroundColor: colors.lightSoft,
  },
  buttons: { alignSelf: 'stretch', gap: 10, marginTop: 6 },
} as const;

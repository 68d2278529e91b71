import { router } from 'expo-router';
import Hammer from 'lucide-react-native/icons/hammer';

import { Button } from '@/kit/Button';
import { Icon } from '@/kit/Icon';
import { Box } from '@/kit/primitives';
import { Screen } from '@/kit/Screen';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';

/** An honest page for what isn't built yet. */
export function Coming({ title }: { title: string }) {
  return (
    <Screen title={title}>
      <Box style={{ alignItems: 'center', gap: 14, paddingTop: 64, paddingHorizontal: 12 }}>
        <Box
          style={{
            width: 96,
            height: 96,
            borderRadius: 48,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: colors.light,
          }}
        >
          <Icon of={Hammer} size={40} color={colors.navy} />
        </Box>
        <Text size={20} weight="bold" style={{ textAlign: 'center' }}>
          نعمل على هذه الصفحة
        </Text>
        <Text color={colors.ink2} style={{ textAlign: 'center' }}>
          ستجدها هنا في تحديث قادم. بقية التطبيق يعمل كالمعتاد.
        </Text>
      </Box>
      <Button title="العودة للرئيسية" outline onPress={() => router.dismissTo('/')} />
    </Screen>
  );
}

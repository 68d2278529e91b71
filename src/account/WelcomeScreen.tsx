/*
 * Greets the user, offers the choice of language and leads on to browsing or to signing in.
 * Browsing first records the end of the intro in the session and then replaces this screen;
 * signing in is pushed on top, so the user can come back.
 */
import { router } from 'expo-router';

import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/Button';
import { Choices } from '@/kit/Choice';
import { notifyError } from '@/kit/errors';
import { Logo } from '@/kit/marks';
import { Box } from '@/kit/primitives';
import { Screen } from '@/kit/Screen';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';

import { LANGUAGES, useLanguage } from './language';

/** The first screen of a new phone. */
export function WelcomeScreen() {
  const finishIntro = useSession((session) => session.finishIntro);
  const { language, choose } = useLanguage();

  async function browse() {
    try {
      // Must finish before the navigation: if it fails, the user stays here with an error message
      // and can press again.
      await finishIntro();
      router.replace('/');
    } catch (failure) {
      // The button gets browse directly, with no useAction around it, so failures have to be
      // caught here.
      notifyError(failure);
    }
  }

  return (
    <Screen
      title=""
      back={false}
      footer={
        <>
          <Button title="ابدأ التصفح" onPress={browse} />
          <Button title="تسجيل الدخول" outline onPress={() => router.push('/auth')} />
        </>
      }
    >
      <Box style={{ alignItems: 'center', gap: 20, paddingTop: 72 }}>
        <Logo size={52} />
        <Text size={24} weight="bold" style={{ textAlign: 'center' }}>
          كل ما تبحث عنه قريب منك
        </Text>
        <Text size={16} color={colors.ink2} style={{ textAlign: 'center' }}>
          تصفّح الإعلانات، وتواصل مع البائع مباشرة، وبِع ما لا تحتاجه.
        </Text>
      </Box>
      <Box style={{ alignItems: 'center', paddingTop: 24 }}>
        <Choices items={LANGUAGES} value={language} onChange={choose} />
      </Box>
    </Screen>
  );
}

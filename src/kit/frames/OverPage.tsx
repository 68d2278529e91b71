import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useReducedMotion } from '../look/motion';
import { ui } from '../look/ui';
import { PageModal } from './PageModal';
import { Screen } from './Screen';
import { HasTabBarContext } from './tabBar';
import { useSidePadding } from './useSidePadding';

interface OverPageProps {
  title: string;
  /** Also called by Android's back button. */
  onClose: () => void;
  action?: ReactNode;
  children: ReactNode;
}

/** A full-screen modal that looks like a page. Its children have to scroll by themselves. */
export function OverPage({ title, onClose, action, children }: OverPageProps) {
  const reducedMotion = useReducedMotion();
  return (
    <PageModal
      animationType={reducedMotion ? 'none' : 'slide'}
      onRequestClose={onClose}
      statusBarTranslucent
      navigationBarTranslucent
    >
      {/* The modal also covers the tab bar, so the page itself leaves room for the navigation bar. */}
      <HasTabBarContext value={false}>
        <View style={[ui.page, useSidePadding()]}>
          <Screen title={title} scroll={false} onBack={onClose} action={action}>
            {children}
          </Screen>
        </View>
      </HasTabBarContext>
    </PageModal>
  );
}

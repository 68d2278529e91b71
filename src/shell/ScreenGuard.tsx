import { Component, type ReactNode } from 'react';

import { isClosedPreviewRoute } from '@/core/build';
import { ErrorState } from '@/kit/data/states';
import { Screen } from '@/kit/frames/Screen';
import { HasTabBarContext } from '@/kit/frames/tabBar';

interface Props {
  children: ReactNode;
}

/** An error boundary around each screen: if a screen can't be rendered, the rest of the app stays. */
export class ScreenGuard extends Component<Props, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <Screen title="">
        <ErrorState
          error="تعذّر عرض هذه الصفحة. حاول مجددًا بعد قليل."
          retry={() => this.setState({ failed: false })}
        />
      </Screen>
    );
  }
}

/** Renders no closed route: its screen could act on the link before `useRedirects` leads home. */
export const guardedScreen = ({ route, children }: Props & { route: { name: string } }) => (
  <ScreenGuard>{isClosedPreviewRoute(route.name) ? null : children}</ScreenGuard>
);

export const guardedTab = ({ children }: Props) => (
  <HasTabBarContext value>
    <ScreenGuard>{children}</ScreenGuard>
  </HasTabBarContext>
);

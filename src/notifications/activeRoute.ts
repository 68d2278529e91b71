import type { NoticeBehavior } from '@/platform/notifications/types';

let activeRoute: string | undefined;

export function setActiveRoute(route: string): void {
  activeRoute = route;
}

export const getActiveRoute = () => activeRoute;

/** Notifications of the conversation on screen get no banner and no sound. */
export function foregroundRule({ route, silent }: Record<string, unknown>): NoticeBehavior {
  const onScreen = typeof route === 'string' && route.startsWith('/chat/') && route === activeRoute;
  return { show: !onScreen, sound: !onScreen && silent !== true };
}

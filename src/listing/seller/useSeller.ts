import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readSellerProfile, type SellerProfile } from '@/core/wire/seller';
import type { SessionUser } from '@/core/wire/user';
import { useResource } from '@/kit/data/useResource';
import { dateText } from '@/lib/dates';
import { numberOf } from '@/lib/digits';
import { appLocale } from '@/locale/translate';

import { tabOf, viewOf, type SellerTab } from './model';
import { useSellerActions, type SellerActions } from './useSellerActions';

/** State of a loaded seller's page. All its parts get it as the prop `page`. */
export interface SellerPageState extends ReturnType<typeof viewOf> {
  profile: SellerProfile;
  seller: number;
  user: SessionUser | null;
  /** True if the page belongs to the viewer. */
  isOwn: boolean;
  /** Month and year in which the account was opened. */
  sinceText: string;
  tab: SellerTab;
  setTab: (tab: SellerTab) => void;
  menu: boolean;
  setMenu: (open: boolean) => void;
  /** The error of the last load, while older data is still shown. */
  error: string;
  reload: () => Promise<void>;
  followBusy: boolean;
  messaging: boolean;
  actions: SellerActions;
}

/** `id` comes from the route. Without one, the page is the viewer's own. */
export function useSeller(id: string | undefined, routeTab: string | undefined) {
  const user = useSession((session) => session.user);
  const seller = id === undefined ? (user?.id ?? NaN) : numberOf(id);
  const valid = Number.isFinite(seller);
  const isOwn = seller === user?.id;

  const { data, setData, error, missing, reload } = useResource(async () => {
    if (!valid) throw new Error('الملف غير متاح.');
    return readSellerProfile(await Api.sellerProfile(seller));
  }, [seller]);
  const [tab, setTab] = useState(() => tabOf(routeTab));
  const [menu, setMenu] = useState(false);
  const { actionsOn, ...busy } = useSellerActions({ seller, isOwn, setData });

  const view = data && viewOf(data);
  const page: SellerPageState | null = view && {
    ...view,
    ...busy,
    profile: data,
    seller,
    user,
    isOwn,
    sinceText: dateText(data.since, appLocale(), { month: 'long', year: 'numeric' }),
    tab,
    setTab,
    menu,
    setMenu,
    error,
    reload,
    actions: actionsOn(data, view),
  };
  return { page, valid, error, missing, reload };
}

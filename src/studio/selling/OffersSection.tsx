/*
 * Lists the store's offers, each with a summary of its extras, its current and coming flash deals,
 * and buttons that open forms. `OfferTools` ties the saving callbacks to one offer, so the forms
 * return just their fields. Most forms are built inside `edit`, from the store that it hands over
 * and not from the rendered one. `Deal` shows one flash deal and can stop it.
 */
import Boxes from 'lucide-react-native/icons/boxes';

import { money } from '@/core/amounts';
import { mayActFor, STOCK_ROLES } from '@/core/companies';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { FlashDealView, OfferExtras } from '@/core/wire/studio/commerce';
import type { StudioState } from '@/core/wire/studio/document';
import { CardList } from '@/kit/content/CardList';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Empty } from '@/kit/data/states';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';
import { Countdown } from '@/shop/deals/Countdown';

import { fullTitle } from '../studio';
import { branchStockForm, dealForm, extrasForm, fitForm, samplesForm } from './offerForms';
import { useSelling } from './selling';
import { SettingBox } from './SettingBox';

/** The store's offers, with their extra services, flash deals and branch stock. */
export function OffersSection() {
  const { offers } = useSelling();
  return (
    <CardList
      items={offers}
      keyOf={({ id }) => id}
      empty={<Empty glyph={Boxes} title="لا توجد عروض لهذا المتجر." />}
    >
      {(offer) => <OfferTools offer={offer} />}
    </CardList>
  );
}

function OfferTools({ offer }: { offer: CatalogOffer }) {
  const { myId, state, now, company, runsStore, busy, open, edit, send } = useSelling();
  const { id, price, currency, stock } = offer;
  // Takes the state as an argument, so that it serves both the rendered summary and the store
  // given by `edit`. An offer without extras gives an empty object.
  const extrasIn = ({ commerce }: StudioState) => commerce?.meta[id] ?? {};
  // The fit form offers just the charts that this member may act for with a stock role.
  const charts = (state.commerce?.charts ?? []).filter((chart) =>
    mayActFor(state.companies, chart, myId, STOCK_ROLES),
  );
  // Keeps deals that haven't ended, including those that haven't started. With `now` at 100, a
  // deal ending at 100 is already left out.
  const deals = (state.commerce?.deals ?? []).filter(
    (deal) => deal.offer === id && deal.active && deal.ends > state.now,
  );
  // Without a company or branches the list is empty, and the button for branch stock disappears.
  const branches = company?.branches ?? [];
  // Shared by three forms. A form passes its own fields, and the offer's id is added here.
  const save = (fields: object) => send('shop.meta.save', { offer: id, ...fields });
  const saveDeal = (fields: object) => send('shop.deal.save', { offer: id, ...fields });
  // Wraps the amounts in `stock`, because the form yields them as a bare object.
  const saveStock = (branchStock: object) =>
    send('shop.branch.stock', { offer: id, stock: branchStock });

  return (
    <SettingBox
      userContent
      title={fullTitle(offer)}
      lines={[`${money(price, currency)} · مخزون ${stock}`, extrasText(extrasIn(state))]}
      busy={busy}
      buttons={[
        runsStore && { title: 'عرض برق', onPress: () => open(dealForm(offer, now(), saveDeal)) },
        {
          title: 'الإضافات والاشتراك',
          // Reads the extras from the `store` argument. Using the rendered ones could put older
          // values into the form and save them over newer ones.
          onPress: () => edit((store) => extrasForm(extrasIn(store.state), save)),
        },
        {
          title: 'الأبعاد والتوافق والمقاس',
          onPress: () => edit((store) => fitForm(extrasIn(store.state), charts, save)),
        },
        {
          title: 'العينات وسعر المجموعة',
          onPress: () => edit((store) => samplesForm(extrasIn(store.state), save)),
        },
        branches.length > 0 && {
          title: 'مخزون الفروع',
          onPress: () =>
            // 0 makes `edit` load the stock again before each save, since goods may be sold at any moment.
            edit(
              (store) =>
                branchStockForm(
                  store.company?.branches,
                  extrasIn(store.state).branchStock,
                  saveStock,
                ),
              0,
            ),
        },
      ]}
    >
      {deals.map((deal) => (
        <Deal key={deal.id} deal={deal} currency={currency} />
      ))}
    </SettingBox>
  );
}

function Deal({ deal, currency }: { deal: FlashDealView; currency: string }) {
  const { runsStore, change, busyWith } = useSelling();
  // A null `remaining` leaves out the remaining part of the text, whereas 0 is still shown.
  // `starts` goes to the countdown only while the deal isn't live yet.
  const { id, price, sold, remaining, live, starts, ends } = deal;
  return (
    <Box style={styles.deal}>
      <Text color={colors.red}>
        {remaining === null
          ? `عرض برق ${money(price, currency)} · مبيع ${sold}`
          : `عرض برق ${money(price, currency)} · مبيع ${sold} / متبقي ${remaining}`}
      </Text>
      <Box style={styles.row}>
        <Countdown compact ends={ends} {...(!live && { starts })} />
        {runsStore ? (
          <SmallButton
            danger
            title="إيقاف العرض"
            busy={busyWith(id)}
            onPress={() => change('shop.deal.stop', { id }, id)}
          />
        ) : null}
      </Box>
    </Box>
  );
}

/**
 * Sums up the extras in one line for the offer's box, with a fixed text when there are none.
 */
function extrasText(extras: OfferExtras): string {
  const { install, haul, subscribe, bulky, dims, compat, sample, group } = extras;
  // Parts that don't apply become false or undefined. The checks against undefined keep a value of
  // 0 visible, which a plain truth test would drop. Fees and the group price are divided by 100,
  // so an `install` of 2500 reads 25; `subscribe` is a percentage and is shown as it is.
  const facts = [
    install !== undefined && `تركيب ${install / 100}`,
    haul !== undefined && `رفع قديم ${haul / 100}`,
    subscribe !== undefined && `اشتراك ${subscribe}%`,
    bulky && 'قطعة كبيرة',
    dims && `${dims.w}×${dims.d}×${dims.h} سم`,
    compat && counted(compat.length, 'جهاز متوافق'),
    sample && `عينات ${sample.colors.length}`,
    group && `مجموعة ${group.price / 100}`,
  ];
  // An empty line means that no extra is set.
  return joined(facts) || 'لا إعدادات إضافية';
}

const styles = {
  deal: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
} as const;

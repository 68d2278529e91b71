/*
 * Turns the short entries of `COMPANIES` and `GOODS` into complete records and appends them to the
 * studio lists in the state. Companies go first, because each offer then looks up its seller's
 * company; in the opposite order, offers would have no company and show the seller's own name.
 * Past orders refer to the offer ids made here, so the catalogue must be seeded before them.
 */
import { regions } from '@/locale/markets';

import { sellerName } from '../../records';
import type { Account, State } from '../../state';
import type { ShopDatabase } from '../../studio/database';
import { personIn, pictureOf, type PersonKey } from '../people';
import { SHOPS } from '../shops';
import { COMPANIES } from './companies';
import { GOODS } from './goods';

/**
 * In pounds, like the prices in `GOODS`; it is multiplied by 100 together with them.
 */
const SHOP_SHIPPING = 60;

/** Seeds the companies, products and offers of the catalogue. */
export function seedCatalogue(state: State): void {
  const { studio } = state;
  const personOf = (key: string) => personIn(state, key as PersonKey);
  const picture = (text: string, luck: number) => (text ? pictureOf(text, luck) : '');

  for (const [key, text] of Object.entries(COMPANIES)) {
    const owner = personOf(key);
    // Takes out what needs conversion, so that `told` holds only fields that can be copied as they
    // are.
    const { branches, staff = {}, former = {}, invited = {}, logo, cover, ...told } = text;
    const page = SHOPS[key as PersonKey];
    const member =
      (active: boolean) =>
      ([person, role]: [string, string]) => ({
        user: personOf(person).id,
        name: personOf(person).name,
        role,
        active,
      });
    // The order of the spreads sets priority: defaults first, then `told`, then the converted
    // fields, which `told` can't replace.
    const company = {
      // The owner's id, by which a seller's page finds the company.
      id: String(owner.id),
      owner: owner.id,
      name: owner.businessName ?? '',
      currency: 'EGP',
      approvalLimit: 0,
      description: page?.description ?? '',
      hours: page?.hours ?? '',
      returns: page?.company?.returns ?? '',
      holidayUntil: '',
      ...told,
      logo: picture(logo ?? page?.company?.logo ?? '', owner.id),
      cover: picture(cover ?? page?.company?.cover ?? '', owner.id),
      branches: branches.map(([name, address, area, radius = 10], at) => ({
        id: `${owner.id}-${at + 1}`,
        name,
        address,
        area,
        radius,
      })),
      members: [
        { user: owner.id, name: owner.name, role: 'owner', active: true },
        ...Object.entries(staff).map(member(true)),
        ...Object.entries(former).map(member(false)),
      ],
    };
    studio.companies.push(company);
    // Invited people go to a separate list and are not members of the company.
    for (const [person, role] of Object.entries(invited)) {
      studio.invitations.push({
        id: `invite-${company.id}-${person}`,
        company: company.id,
        user: personOf(person).id,
        role,
      });
    }
  }

  for (const { owner, offers, specs = {}, ...model } of GOODS) {
    const id = model.model.toLowerCase().replaceAll(' ', '-');
    const writer = personOf(owner ?? offers[0]!.by).id;
    studio.products.push({ ...model, id, owner: writer, specs });
    // `price` and `shipping` must stay out of `told`: it is spread last and would put the
    // unconverted amounts back.
    offers.forEach(({ by, personal, picture: drawing, price, shipping, ...told }, at) => {
      const seller = personOf(by);
      const company = personal ? undefined : companyOf(studio, seller);
      // Amounts are stored in hundredths. The cost is 82 percent of the price, rounded to a whole
      // unit first: a price of 699 gives 573.18, then 573, stored as 57,300.
      studio.offers.push({
        id: `${id}-${at + 1}`,
        product: id,
        seller: seller.id,
        sellerName: company?.name ?? sellerName(seller),
        ...(company && { company: company.id }),
        title: model.title,
        image: pictureOf(drawing, id.length * 31 + at),
        variant: '',
        sku: `${model.model.replaceAll(' ', '').slice(0, 8).toUpperCase()}-${at + 1}`,
        condition: 'new',
        country: seller.market,
        currency: regions[seller.market].currency,
        price: price * 100,
        cost: Math.round(price * 0.82) * 100,
        shipping: (shipping ?? (seller.market === 'EG' ? SHOP_SHIPPING : 15)) * 100,
        stock: 1,
        lowStock: 2,
        deliveryDays: 3,
        defects: '',
        warranty: 'ضمان المحل سنة، لا يشمل الكسر والمياه',
        tiers: [],
        fulfillment: 'seller',
        active: true,
        ...told,
      });
    });
  }
}

/**
 * Compares owners only, and returns undefined for members without a company of their own.
 */
const companyOf = ({ companies }: ShopDatabase, { id }: Account) =>
  companies.find(({ owner }) => owner === id);

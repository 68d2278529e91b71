/*
 * Fills the shop database with companies, their members and invitations, and then with products
 * and the offers for them. Companies come first because an offer takes its company's id and name
 * from the seller's entry. Defaults fill in what the seed data leaves out. Prices are written in
 * whole currency units and stored in hundredths.
 */
import { regions } from '@/locale/markets';

import { sellerName } from '../../records';
import type { Account, State } from '../../state';
import type { ShopDatabase } from '../../studio/database';
import { accountOfPerson, pictureOf, type PersonKey } from '../people';
import { SHOPS } from '../shops';
import { COMPANIES } from './companies';
import { GOODS } from './goods';

/** Seeds the companies, products and offers of the catalogue. */
export function seedCatalogue(state: State): void {
  const { studio } = state;
  const accountOf = (person: string) => accountOfPerson(state, person as PersonKey);
  // Without a drawing the picture stays an empty string, so no address is made for an image that
  // doesn't exist.
  const picture = (drawing: string, variant: number) =>
    drawing ? pictureOf(drawing, variant) : '';

  for (const [person, seeded] of Object.entries(COMPANIES)) {
    const owner = accountOf(person);
    // The people, branches and pictures are taken out because they are converted below. The
    // remaining `details` are copied as they are and override the defaults before them.
    const { branches, staff = {}, former = {}, invited = {}, logo, cover, ...details } = seeded;
    const shop = SHOPS[person as PersonKey];
    // Former employees stay in the member list with `active` false, so their names and roles are
    // kept.
    const memberOf = (employee: string, role: string, active: boolean) => {
      const { id, name } = accountOf(employee);
      return { user: id, name, role, active };
    };
    const company = {
      // The owner's id, by which a seller's page finds the company.
      id: String(owner.id),
      owner: owner.id,
      name: owner.businessName ?? '',
      currency: 'EGP',
      approvalLimit: 0,
      description: shop?.description ?? '',
      hours: shop?.hours ?? '',
      returns: shop?.company?.returns ?? '',
      holidayUntil: '',
      ...details,
      logo: picture(logo ?? shop?.company?.logo ?? '', owner.id),
      cover: picture(cover ?? shop?.company?.cover ?? '', owner.id),
      branches: branches.map(([name, address, area, radius = 10], index) => ({
        id: `${owner.id}-${index + 1}`,
        name,
        address,
        area,
        radius,
      })),
      members: [
        { user: owner.id, name: owner.name, role: 'owner', active: true },
        ...Object.entries(staff).map(([employee, role]) => memberOf(employee, role, true)),
        ...Object.entries(former).map(([employee, role]) => memberOf(employee, role, false)),
      ],
    };
    studio.companies.push(company);
    // Invited people get an invitation only. They aren't members of the company yet.
    for (const [guest, role] of Object.entries(invited)) {
      studio.invitations.push({
        id: `invite-${company.id}-${guest}`,
        company: company.id,
        user: accountOf(guest).id,
        role,
      });
    }
  }

  for (const { owner, offers, specs = {}, ...product } of GOODS) {
    // The model becomes the id: "A B 3" gives `a-b-3`, and its first offer is `a-b-3-1`. Chats and
    // group purchases refer to offers by such ids, so renaming a model or reordering its offers
    // breaks those references.
    const id = product.model.toLowerCase().replaceAll(' ', '-');
    // Without an explicit owner, the product belongs to the seller of its first offer, so such a
    // product needs at least one.
    studio.products.push({ ...product, id, owner: accountOf(owner ?? offers[0]!.by).id, specs });
    // `price` and `shipping` are taken out of `details`, which is spread last. Otherwise the
    // unconverted amounts would replace those in hundredths.
    offers.forEach(({ by, personal, picture: drawing, price, shipping, ...details }, index) => {
      const seller = accountOf(by);
      // A personal offer is sold under the member's own name, even if the member owns a company.
      const company = personal ? undefined : companyOf(studio, seller);
      // In whole units of the seller's currency: 60 is stored as 6,000. An explicit shipping price
      // of 0 is kept, because `??` replaces only null and undefined.
      const usualShipping = seller.market === 'EG' ? 60 : 15;
      studio.offers.push({
        id: `${id}-${index + 1}`,
        product: id,
        seller: seller.id,
        sellerName: company?.name ?? sellerName(seller),
        ...(company && { company: company.id }),
        title: product.title,
        image: pictureOf(drawing, id.length * 31 + index),
        variant: '',
        sku: `${product.model.replaceAll(' ', '').slice(0, 8).toUpperCase()}-${index + 1}`,
        condition: 'new',
        country: seller.market,
        currency: regions[seller.market].currency,
        price: price * 100,
        cost: Math.round(price * 0.82) * 100,
        shipping: (shipping ?? usualShipping) * 100,
        stock: 1,
        lowStock: 2,
        deliveryDays: 3,
        defects: '',
        warranty: 'ضمان المحل سنة، لا يشمل الكسر والمياه',
        tiers: [],
        fulfillment: 'seller',
        active: true,
        ...details,
      });
    });
  }
}

/**
 * Finds only the owner's company. An employee who sells something gets undefined.
 */
const companyOf = ({ companies }: ShopDatabase, { id }: Account) =>
  companies.find(({ owner }) => owner === id);

/*
 * Handles the public questions and answers about products, which live in the shared
 * `studio.questions` list. The actions change that list and notify the other side, while `of`
 * reads it for the product page and `forStore` for the seller's desk. Whether an author is a
 * seller or a buyer isn't stored but worked out from offers and orders on each read, so it can
 * change after the answer was written. Texts pass through `publicText` before they are stored or
 * sent in a notice.
 */
import { mayActFor, SALES_ROLES } from '@/core/companies';
import type { ShopQuestion } from '@/core/wire/shop/product';
import type { SellerDesk } from '@/core/wire/shop/sellerDesk';
import { asciiDigits } from '@/lib/digits';

import { iso, refuse, text } from '../http';
import { notify } from '../notices';
import { publicName } from '../records';
import type { Account, State } from '../state';
import type { ShopDatabase } from '../studio/database';
import type { ShopActions } from './commerce';
import { hasBought } from './purchases';

/**
 * Accounts are stored by id, and `of` looks up their public names when it's read.
 */
export interface StoredQuestion {
  id: string;
  product: string;
  asker: number;
  body: string;
  /** ISO time. */
  at: string;
  answers: { id: string; author: number; body: string }[];
  /** The accounts that reported the question. */
  reports: number[];
}

export function productQuestions(state: State) {
  // The id comes straight from the request, so it may be of any type. A value that isn't a string
  // equals no stored id and ends in the 404.
  const findQuestion = (id: unknown) =>
    state.studio.questions.find((question) => question.id === id) ??
    refuse(404, 'لم يعد هذا السؤال موجودًا.');

  const actions = {
    'qa.ask'(me, { product: productId, body: input }) {
      const { products, offers, questions } = state.studio;
      const product =
        products.find(({ id }) => id === productId) ?? refuse(404, 'المنتج غير موجود.');
      // The check must come first, because `isSame` compares the cleaned text with stored ones.
      const body = publicText(input, 8);
      const isSame = (question: StoredQuestion) =>
        question.asker === me.id && question.product === product.id && question.body === body;
      // A repeated request must not add the question twice.
      if (questions.some(isSame)) return {};
      // New questions go to the front, and the readers below keep this order, so shoppers see the
      // newest first.
      questions.unshift({
        id: crypto.randomUUID(),
        product: product.id,
        asker: me.id,
        body,
        at: iso(state.now()),
        answers: [],
        reports: [],
      });
      const productOffers = offers.filter((offer) => offer.product === product.id);
      // The set gives a seller with several offers of the product a single notice. Askers who sell
      // the product themselves get none.
      for (const sellerId of new Set(productOffers.map((offer) => offer.seller))) {
        if (sellerId === me.id) continue;
        notify(state, sellerId, {
          title: 'سؤال عن منتجك',
          body: `${product.title} · ${body}`,
          route: `/shop/${product.id}`,
          kind: 'business',
          tab: 'business',
          from: me.id,
        });
      }
      return {};
    },
    'qa.answer'(me, { question: id, body: input }) {
      const question = findQuestion(id);
      const body = publicText(input, 2);
      // A repeated answer is accepted silently, which also prevents a second notice to the asker.
      if (question.answers.some((answer) => answer.author === me.id && answer.body === body))
        return {};
      question.answers.push({ id: crypto.randomUUID(), author: me.id, body });
      if (question.asker !== me.id) {
        notify(state, question.asker, {
          title: 'وصلت إجابة عن سؤالك',
          body,
          route: `/shop/${question.product}`,
          kind: 'orders',
          tab: 'orders',
          from: me.id,
        });
      }
      return {};
    },
    'qa.report'(me, { id }) {
      // `reports` is the stored array itself, so the push below changes the question. An account
      // is added once, however often it reports.
      const { asker, reports } = findQuestion(id);
      if (asker === me.id) refuse(400, 'لا يمكنك الإبلاغ عن سؤالك.');
      if (!reports.includes(me.id)) reports.push(me.id);
      return {};
    },
    'qa.delete'(me, { id }) {
      const { questions } = state.studio;
      const index = questions.findIndex((question) => question.id === id);
      // A question that is already gone counts as deleted, so a repeated request succeeds instead
      // of getting a 404.
      if (index < 0) return {};
      if (questions[index]!.asker !== me.id) refuse(403, 'لا يمكنك حذف سؤال غيرك.');
      questions.splice(index, 1);
      return {};
    },
  } satisfies ShopActions;

  return {
    actions,
    // Lists questions on products that this account may sell. Only an answer from someone who may
    // sell the product makes a question answered, so a reply from another shopper leaves it open.
    forStore: (me: Account): SellerDesk['questions'] =>
      state.studio.questions
        .filter(({ product }) => sells(state.studio, product, me.id))
        .map(({ id, product, body, answers }) => ({
          id,
          title: state.studio.products.find((entry) => entry.id === product)?.title ?? '',
          body,
          answered: answers.some(({ author }) => sells(state.studio, product, author)),
        })),
    // For guests `viewer?.id` is undefined, which equals no asker, so `mine` is false.
    of: (productId: string, viewer: Account | null): ShopQuestion[] =>
      state.studio.questions
        .filter((question) => question.product === productId)
        .map(({ id, body, asker, at, answers }) => ({
          id,
          body,
          name: publicName(state, asker),
          at,
          mine: asker === viewer?.id,
          answers: answers.map((answer) => ({
            id: answer.id,
            body: answer.body,
            name: publicName(state, answer.author),
            seller: sells(state.studio, productId, answer.author),
            buyer: hasBought(state.studio, answer.author, productId),
          })),
        })),
  };
}

/**
 * True if the account may act in a sales role for at least one offer of the product.
 */
const sells = ({ offers, companies }: ShopDatabase, productId: string, accountId: number) =>
  offers.some(
    (offer) => offer.product === productId && mayActFor(companies, offer, accountId, SALES_ROLES),
  );

/** Refuses phone numbers and links in public texts: people would use them to trade outside the shop. */
function publicText(input: unknown, minLength: number): string {
  const body = text(input);
  // Both limits are inclusive: a question may have 8 to 500 characters, and an answer 2 to 500.
  if (body.length < minLength || body.length > 500)
    refuse(400, `اكتب من ${minLength} إلى 500 حرف.`);
  // Looks for eight digits with nothing but spaces or hyphens between them. "1234-5678" is
  // refused, while "123 4567" has seven and passes. Arabic digits are converted first, as `\d`
  // matches only 0 to 9.
  const hasNumber = /(\d[\s-]*){8,}/.test(asciiDigits(body));
  if (hasNumber || /https?:|www\.|\.com\b/i.test(body)) {
    refuse(400, 'اكتب دون أرقام هواتف أو روابط.');
  }
  return body;
}

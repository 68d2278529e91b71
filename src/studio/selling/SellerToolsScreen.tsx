/*
 * Shows the seller tools for one store at a time, either the member's own account or a company
 * where the member has a stock role. `SellerTools` loads the studio document and the seller desk,
 * works out the chosen store from the document and hands both to the sections through
 * `SellingContext`. Sections change data through the functions in `shared`: `send` and `change` go
 * to the studio document, `sendAnswer` and `answer` to the commerce API, followed by a reload of
 * the desk. Messages and the open form are drawn here, below the section.
 */
import { useState } from 'react';

import { commerce } from '@/core/commerceApi';
import { companyItems, holdsRole, MANAGER_ROLES, STOCK_ROLES } from '@/core/companies';
import { studio } from '@/core/documents';
import { readSellerDesk, type SellerDesk } from '@/core/wire/shop/sellerDesk';
import type { StudioState } from '@/core/wire/studio/document';
import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { tabsOf } from '@/kit/controls/Tabs';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useDocument } from '@/kit/data/useDocument';
import { useQuietResource } from '@/kit/data/useResource';
import { makeEdit, useFormOver } from '@/kit/forms/FormOver';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Footer } from '@/kit/frames/Screen';
import { useSection } from '@/kit/frames/useSection';
import { Box } from '@/kit/look/primitives';
import { ui } from '@/kit/look/ui';
import { sellerKey } from '@/shop/rules/stores';

import { SECTIONS, type SectionKey } from './sections';
import { SellingContext, type Selling, type Store } from './selling';

/** The settings of a store, and the questions and requests of its shoppers. */
export function SellerToolsScreen() {
  return (
    <MemberScreen title="أدوات البائع" scroll={false}>
      {(me) => <SellerTools myId={me.id} />}
    </MemberScreen>
  );
}

function SellerTools({ myId }: { myId: number }) {
  const { document, send, getRecent, age } = useDocument(studio);
  const desk = useQuietResource(() => commerce.seller().then(readSellerDesk));
  const [section, setSection] = useSection(SECTIONS, 'rules');
  const [storeId, setStoreId] = useState(OWN_ACCOUNT);
  const form = useFormOver();
  const { run, busy, busyWith, error, notice } = useAction();

  // The reload is awaited, so the caller stays pending until the desk shows the result. If `act`
  // fails, the desk is not reloaded.
  const sendAnswer: Selling['sendAnswer'] = async (action, fields) => {
    await commerce.act(action, fields);
    await desk.reload();
  };
  // Works out the chosen store again from a recent document, since the one on the screen may be
  // out of date when a change is sent.
  const newestStore = async (youngerThan?: number) =>
    storeIn(await getRecent(youngerThan), myId, storeId);
  // Runs an empty task just to show the notice, for requests that were not themselves sent through
  // `run`.
  const showSaved = () => void run(() => undefined, 'تم الحفظ.');
  const shared = {
    myId,
    desk: desk.data,
    busy,
    busyWith,
    // A failure rejects the returned promise, so a form can show it and stay open for another try.
    // `change` and `answer` return nothing and leave errors to `run`.
    send: (action, fields) => send(action, fields).then(showSaved),
    sendAnswer: (action, fields) => sendAnswer(action, fields).then(showSaved),
    change: (action, fields, key = action) => {
      const task = async () => {
        // Fields given as a function are computed inside the task from the newest store, so a list
        // is extended from its current entries and not from those last drawn.
        const newFields = typeof fields === 'function' ? fields(await newestStore(0)) : fields;
        await send(action, newFields);
      };
      void run(key, task, 'تم الحفظ.');
    },
    // The id is the key of the running action here, so `fields` must contain one.
    answer: (action, fields) => void run(fields.id, () => sendAnswer(action, fields), 'تم.'),
    open: (next) => form.open({ ...next, action: 'حفظ' }),
  } satisfies Partial<Selling>;

  // The section is drawn with a key made of its name and the store's id. Choosing another store
  // therefore mounts it afresh, and no local state passes from one store to the next.
  const { Section } = SECTIONS[section];
  return (
    <Loaded of={document}>
      {(state) => {
        const storeItems = storeItemsOf(state, myId);
        const store = storeIn(state, myId, storeId);
        const edit = makeEdit(shared.open, store, newestStore);
        // The server's time when it replied plus the age of that reply: 10:00 and twenty minutes
        // give 10:20. It is a function so that the time is read at the press, not at the last
        // render.
        const now = () => Date.parse(state.now) + age();
        return (
          <SellingContext value={{ ...shared, ...store, edit, now }}>
            <Box style={[ui.column, styles.top]}>
              {storeItems.length > 1 ? (
                <Picker label="المتجر" value={storeId} items={storeItems} onChange={setStoreId} />
              ) : null}
              <Choices
                oneLine
                toEdges
                value={section}
                items={tabsOf(SECTIONS, waitingCounts(desk.data))}
                onChange={setSection}
              />
            </Box>
            {storeItems.some(({ value }) => value === storeId) ? (
              <Section key={`${section} ${storeId}`} />
            ) : (
              // No other store is shown instead, because the next press would change that one by mistake.
              <Empty
                title="المتجر غير موجود."
                action={<Button title="حسابي الشخصي" onPress={() => setStoreId(OWN_ACCOUNT)} />}
              />
            )}
            <Footer>{error || notice ? <Feedback error={error} notice={notice} /> : null}</Footer>
            {form.element}
          </SellingContext>
        );
      }}
    </Loaded>
  );
}

/**
 * A stock role is enough to see a company here; `runsStore` asks for a manager role as well.
 */
const companiesOf = ({ companies }: StudioState, myId: number) =>
  companies.filter(({ id }) => holdsRole(companies, id, myId, STOCK_ROLES));

/** Stands for the member's own account in the list of stores. No company has this id. */
const OWN_ACCOUNT = 'own';

const storeItemsOf = (state: StudioState, myId: number) => [
  { value: OWN_ACCOUNT, label: 'حسابي الشخصي' },
  ...companyItems(companiesOf(state, myId)),
];

/**
 * An id that is not in the member's list finds no company, and then `key` and `runsStore` are
 * those of the own account. That is why `SellerTools` looks for the id among `storeItems` before
 * it draws a section.
 */
function storeIn(state: StudioState, myId: number, storeId: string): Store {
  const company = companiesOf(state, myId).find(({ id }) => id === storeId);
  // The rules of a company are filed under its owner, who need not be the member using the screen.
  const key = sellerKey(company?.owner ?? myId, company?.id);
  return {
    state,
    company,
    runsStore: !company || holdsRole(state.companies, company.id, myId, MANAGER_ROLES),
    offers: state.inventory.filter((offer) => (offer.company ?? OWN_ACCOUNT) === storeId),
    rules: state.commerce?.rules.find((rules) => rules.key === key),
  };
}

/**
 * Counts what still waits for the seller: unanswered questions and samples not yet sent or
 * declined. Without a desk both counts are 0.
 */
const waitingCounts = (desk: SellerDesk | null): Partial<Record<SectionKey, number>> => ({
  questions: desk?.questions.filter(({ answered }) => !answered).length ?? 0,
  samples: desk?.samples.filter(({ status }) => status === 'requested').length ?? 0,
});

const styles = {
  top: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: 4, gap: 10 },
} as const;

/*
 * Shows one server-described page in a list and carries out what its elements ask for.
 * `useAdminPage` supplies the document and the ways to load or post, and `usePageForms` holds the
 * forms and the typed values. Elements reach `openLink` and `submit` through `AdminContext`. A
 * submitted form is checked for missing fields, then either becomes a search path or is confirmed,
 * posted and followed by a message. Its id counts as busy until any reload has finished.
 */
import { useFocusEffect, useRouter } from 'expo-router';
import { useRef, useState, type ReactNode } from 'react';
import { FlatList, type ScrollView } from 'react-native';
import { useStore } from 'zustand';

import { API_URL } from '@/core/settings';
import type { AdminDocument, AdminElement } from '@/core/wire/staffPage';
import { notifyError } from '@/kit/data/errors';
import { createScrollListeners, ScrollListenersContext } from '@/kit/data/lazy';
import { runOrReload } from '@/kit/data/runOrReload';
import { Loading } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { KeepVisibleContext } from '@/kit/forms/keepVisible';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Alert, confirm } from '@/kit/frames/Alert';
import { useKeyboardScroll } from '@/kit/frames/keyboardScroll';
import { Screen } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { compactStyle } from '@/kit/look/scale';
import { ui } from '@/kit/look/ui';
import { dismissOnDrag } from '@/platform/keyboardDismiss';
import { links } from '@/platform/links';

import { BackToAppButton } from '../BackToAppButton';
import { refreshAdminNav } from '../nav';
import { useTemporaryState } from '../useTemporaryState';
import { AdminNode } from './AdminNode';
import { AdminContext, BusyForms, clearTyped, usePageForms } from './context';
import { missingFieldLabel, searchPath, valuesToSend, type PressedButton } from './forms';
import { PageHeader } from './PageHeader';
import { pageRoute, targetOf } from './target';
import { Toast, type ToastMessage } from './Toast';
import { useAdminPage } from './useAdminPage';

interface AdminPageProps {
  /**
   * The page to start with. A search or a replacing link can later change the path without a new
   * screen.
   */
  path: string;
  /** Whether the page is a tab of the staff area, with a button that leads back to the app. */
  tab?: boolean;
  /** Content that the app adds above the server's. */
  extra?: ReactNode;
  /**
   * Wins over the title in the server's document.
   */
  title?: string;
}

/** A page of the staff area. The server describes its content, links and forms. */
export function AdminPage({ path: firstPath, tab = false, extra, title }: AdminPageProps) {
  const router = useRouter();
  const { path, page, error, reload, goTo, post } = useAdminPage(firstPath);
  const pageForms = usePageForms(page);
  const { run, busy, busyWith } = useAction();
  // Text typed into a search form doesn't count as unsaved, because losing it costs nothing. A
  // form id that the model doesn't know does count.
  const hasInput = useStore(pageForms.typedValues, (values) =>
    [...values.keys()].some((formId) => pageForms.model.forms.get(formId)?.method !== 'get'),
  );
  useUnsaved(hasInput && !busy);
  const [toast, showToast] = useTemporaryState<ToastMessage>(TOAST_MS);
  const [refreshing, setRefreshing] = useState(false);
  const scroll = useRef<ScrollView | null>(null);
  const { keepVisible, onScroll, onLayout } = useKeyboardScroll(scroll);
  // Passing the function to `useState` creates the listeners once, so they stay the same object
  // across renders.
  const [scrollListeners] = useState(createScrollListeners);

  // The braces-free `void` matters: an effect's return value is taken as its cleanup, so a promise
  // must not be returned.
  useFocusEffect(() => void refreshAdminNav());

  // `targetOf` sorts the address into kinds. 'here' loads in this screen, while 'page' and
  // 'listing' push a new one. A 'web' target is a path on the server and needs `API_URL` in front,
  // and the remaining kind has a complete address.
  function openLink(href: string, replace?: boolean) {
    const target = targetOf(href, path, replace);
    if (!target) return;
    if (target.to === 'here') return goTo(target.path);
    if (target.to === 'page') return router.push(pageRoute(target.path));
    if (target.to === 'listing') return router.push(`/listing/${target.id}`);
    const address = target.to === 'web' ? API_URL + target.path : target.address;
    links
      .open(address)
      .catch(() => Alert.alert('تعذّر فتح الرابط', 'لا يوجد تطبيق على جهازك يفتح هذا الرابط.'));
  }

  async function submit(formId: string, button?: PressedButton) {
    // An element outside any form has the id '', which ends here without an effect.
    const form = formId && pageForms.model.forms.get(formId);
    if (!form) return;
    const values = pageForms.typedValues.getState();
    const missingLabel = missingFieldLabel(pageForms.model, values, formId);
    if (missingLabel) return Alert.alert('أكمل الحقول', `«${missingLabel}» مطلوب.`);

    // The pressed button is passed along because its own name and value may belong to the values
    // sent.
    const fields = valuesToSend(pageForms.model, values, formId, button);
    // A search changes nothing on the server, so it skips the confirmation and the busy state and
    // just opens the resulting path.
    if (form.method === 'get') return goTo(searchPath(form, fields, path));

    // A form with a trigger was opened by a press of its own, so a dangerous button in it needs no
    // second question. A `confirm` text from the server is asked in either case.
    const isDangerous = button?.tone === 'danger' && !form.trigger;
    if (form.confirm || isDangerous) {
      const action = button?.x || 'تأكيد';
      const question = form.confirm || 'هل تريد تنفيذ هذا الإجراء؟';
      if (!(await confirm(action, question, { action, danger: true }))) return;
    }
    // The form's id is the key of the busy state, so the form's own buttons and fields can look it
    // up through `BusyForms`.
    await run(formId, async () => {
      try {
        // Clearing is handed to `post` as a callback and not done up front, because typed text has
        // to survive a refused request.
        const send = () => post(Object.fromEntries(fields), () => clearTyped(pageForms));
        const { reply, reloaded } = await runOrReload(send, reload);
        showReply(reply);
        void refreshAdminNav();
        // The form stays busy until the page has reloaded: a second press would send it again.
        await reloaded;
      } catch (failure) {
        notifyError(failure, FAILED);
      }
    });
  }

  /** Shows the result of a form. */
  function showReply({ redirect, error, flash, status = 0 }: AdminDocument) {
    // The flash decides if there is one, and the status counts only without it. Status 422 with an
    // 'ok' flash is a success; status 500 alone is a failure.
    const failed = flash ? flash.tone === 'error' : status >= 400;
    if (redirect) showToast({ tone: 'ok', text: SUCCESS });
    else if (error) Alert.alert(FAILED, error);
    else if (failed) Alert.alert(FAILED, flash?.text || 'حاول مرة أخرى.');
    else showToast({ tone: flash?.tone ?? 'ok', text: flash?.text || SUCCESS });
  }

  // The flag belongs to the pull gesture alone, so a reload after a form doesn't show the list's
  // spinner.
  async function refresh() {
    setRefreshing(true);
    await reload();
    setRefreshing(false);
  }

  // Until the first document arrives, the title is a placeholder, the list is empty and its footer
  // shows the loading state, unless there is an error.
  const document = page?.document;
  return (
    <Screen
      scroll={false}
      back={!tab}
      title={title ?? document?.title ?? (tab ? 'لوحة التحكم' : '…')}
      action={tab ? <BackToAppButton /> : null}
    >
      <AdminContext value={{ openLink, submit, reload, pageForms }}>
        <BusyForms value={busyWith}>
          <ScrollListenersContext value={scrollListeners}>
            <KeepVisibleContext value={keepVisible}>
              <FlatList
                ref={(list) =>
                  void (scroll.current = list?.getScrollResponder() as ScrollView | null)
                }
                data={document?.nodes ?? []}
                keyExtractor={(_node, index) => String(index)}
                renderItem={drawNode}
                initialNumToRender={12}
                windowSize={9}
                removeClippedSubviews={false}
                style={styles.list}
                contentContainerStyle={styles.content}
                keyboardShouldPersistTaps="handled"
                keyboardDismissMode={dismissOnDrag}
                scrollEventThrottle={16}
                onScroll={(event) => {
                  // Both need each scroll event: the first for keeping a field clear of the
                  // keyboard, the second for the listeners given through the context. These are
                  // also notified when the content changes size, since elements can then move
                  // without a scroll.
                  onScroll(event);
                  scrollListeners.notify();
                }}
                onContentSizeChange={scrollListeners.notify}
                onLayout={onLayout}
                refreshing={refreshing}
                onRefresh={() => void refresh()}
                ListHeaderComponent={
                  <PageHeader document={document} error={error} retry={reload} extra={extra} />
                }
                ListFooterComponent={document || error ? null : <Loading />}
              />
            </KeepVisibleContext>
          </ScrollListenersContext>
        </BusyForms>
      </AdminContext>
      <Toast message={toast} hide={() => showToast(null)} />
    </Screen>
  );
}

const TOAST_MS = 5000;
const SUCCESS = 'تم.';
const FAILED = 'تعذّر تنفيذ الطلب';

/**
 * Defined outside the component so that the list gets the same function on each render. The empty
 * `form` says that no form surrounds a top-level element.
 */
const drawNode = ({ item }: { item: AdminElement }) => (
  <Box style={styles.row}>
    <AdminNode n={item} form="" />
  </Box>
);

/**
 * The bottom padding under each row makes the gaps, because list rows are drawn separately.
 */
const styles = {
  list: { flex: 1 },
  content: compactStyle([ui.column, { padding: 16, paddingBottom: 32 }]),
  row: { paddingBottom: 12 },
} as const;

/*
 * Puts a conversation together: the loaded thread, the messages on their way out, the saved draft,
 * and the panels and sheets around them. useThread supplies the messages and refresh, which live
 * updates, panels, the message list and audio sending use to load the newest state. Text goes from
 * the input into the draft, from there into the outbox, and shows as outgoing in the list. Only
 * the panel, the sheet and the enlarged photo are state of the screen itself. The text is read by
 * Composer through its own hook.
 */
import { useIsFocused, useRouter } from 'expo-router';
import { useState, type ComponentProps } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { useUnfinished } from '@/core/unfinished';
import { DataBanner } from '@/kit/data/DataBanner';
import { AuthGate, ErrorState, Loading } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { ScreenStatusBar } from '@/kit/frames/ScreenStatusBar';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { ChatComposer } from '../composer/ChatComposer';
import { ChatPanel, type Panel } from '../composer/ChatPanel';
import { draftOf, useDraft } from '../useDraft';
import { ChatHeader } from './ChatHeader';
import { ChatSheets, type OpenSheet } from './ChatSheets';
import { useLiveChat, useTypingPing } from './liveChat';
import { MessageList } from './MessageList';
import { otherSide } from './model';
import { PhotoViewer } from './PhotoViewer';
import { pickChatPhoto } from './pickChatPhoto';
import { useOutbox } from './useOutbox';
import { useThread } from './useThread';

/** The conversation of a buyer and a seller about a listing. */
export function ChatScreen() {
  const { id } = useRouteParams('id');
  const me = useSession((session) => session.user?.id);
  // The key resets all state when another conversation opens.
  return <Conversation key={id} id={Number(id)} me={me} />;
}

/**
 * Without a signed-in user there is no input, offer button or menu, and the content is left to
 * AuthGate.
 */
function Conversation({ id, me }: { id: number; me: number | undefined }) {
  const signedIn = me !== undefined;
  const router = useRouter();
  const { top, bottom } = useSafeAreaInsets();
  /** A new object for each opening, so that a finished request closes only the panel it came from. */
  const [panel, setPanel] = useState<{ kind: Panel; newestMessageId: number } | null>(null);
  const [sheet, setSheet] = useState<OpenSheet | null>(null);
  const [shownPhoto, setShownPhoto] = useState<string | null>(null);

  const draft = draftOf(me, id);
  const threadLoader = useThread(id);
  const { thread, error, missing, refresh, retry } = threadLoader;
  // Shares the loader and the draft with the screen, so both must be created before it.
  const outbox = useOutbox(id, threadLoader, draft);
  const typing = useLiveChat(id, signedIn, refresh);
  const pingTyping = useTypingPing(id);
  const photoAction = useAction({ alerts: true });

  const otherPerson = thread && otherSide(thread.conv, thread.me);
  // Stays undefined until the thread is loaded, and also if the other side has an id of 0. The
  // header then disables its name area.
  const openProfile = otherPerson?.id
    ? () => router.push({ pathname: '/storefront', params: { seller: otherPerson.id } })
    : undefined;

  // Records which message was the newest when the panel opened, read from the loader at the moment
  // of the press and not from the last render. If the newest has id 42, the panel gets 42. With no
  // thread or no messages it gets 0.
  const openPanel = (kind: Panel) =>
    setPanel({ kind, newestMessageId: threadLoader.newestThread()?.messages.at(-1)?.id ?? 0 });

  // Closes the panel only if the offer is showing. Any other open panel is replaced by the offer.
  const toggleOffer = () => (panel?.kind === 'offer' ? setPanel(null) : openPanel('offer'));

  function changeDraft(text: string) {
    draft.change(() => text);
    pingTyping();
  }

  function sendText() {
    // The second of two quick presses finds an empty draft.
    if (!draft.text().trim()) return;
    // The text has to be handed over before the draft is emptied, as the outbox is given whatever
    // the draft holds at that moment.
    outbox.sendText(draft.text());
    draft.change(() => '');
  }

  function sendPhoto() {
    void photoAction.run(async () => {
      // Picking can take a while, so the caption is read only afterwards and includes what was
      // typed by then. If no photo is chosen, the function ends early and the draft stays as it
      // is.
      const photo = await pickChatPhoto();
      if (!photo) return;
      const caption = draft.text().trim();
      outbox.sendPhoto(photo, caption);
      draft.change(() => '');
    });
  }

  // Audio doesn't pass through the outbox. If the upload fails, the reload is skipped and the
  // error goes to the caller. Otherwise the promise ends only after the reload.
  async function sendAudio(uri: string, durationMs: number) {
    await Api.audio(id, uri, durationMs);
    await refresh();
  }

  // An error is shown in two ways: as a strip above the messages if a thread is there, or in place
  // of them if not. The input is busy only until the first load has ended in a thread or an error,
  // so a failed load doesn't prevent writing. For a missing conversation it isn't shown at all.
  return (
    <Box style={ui.page}>
      <ScreenStatusBar />
      <View style={[styles.fill, { paddingTop: top, paddingBottom: bottom }]}>
        <KeyboardAvoidingView behavior="padding" style={styles.fill}>
          <ChatHeader
            conv={thread?.conv}
            typing={typing}
            onProfile={openProfile}
            onOffer={signedIn && thread ? toggleOffer : undefined}
            onMore={signedIn && thread ? () => setSheet('menu') : undefined}
          />
          <DataBanner />
          {error && thread ? (
            <Box accessibilityRole="alert" style={styles.strip}>
              <Text size={12} color={colors.red} numberOfLines={2}>
                {error}
              </Text>
            </Box>
          ) : null}
          <View style={styles.fill}>
            <AuthGate>
              {thread ? (
                <MessageList
                  thread={thread}
                  outgoing={outbox.outgoing}
                  convId={id}
                  onChanged={refresh}
                  onShowPhoto={setShownPhoto}
                />
              ) : error ? (
                <ErrorState error={error} missing={missing} retry={retry} />
              ) : (
                <Loading />
              )}
            </AuthGate>
          </View>
          {signedIn && !missing ? (
            <Composer
              id={id}
              onChangeBody={changeDraft}
              busy={photoAction.busy || (!thread && !error)}
              onSendText={sendText}
              onAttach={() => setSheet('attach')}
              onPickPhoto={sendPhoto}
              onSendAudio={sendAudio}
              above={
                <ChatPanel
                  panel={panel?.kind}
                  newestMessageId={panel?.newestMessageId ?? 0}
                  convId={id}
                  conv={thread?.conv}
                  onClose={() =>
                    setPanel((shownPanel) => (shownPanel === panel ? null : shownPanel))
                  }
                  onSent={refresh}
                />
              }
            />
          ) : null}
        </KeyboardAvoidingView>
      </View>
      <ChatSheets
        sheet={sheet}
        onClose={() => setSheet(null)}
        thread={thread}
        onPickPhoto={sendPhoto}
        onOpenPanel={openPanel}
      />
      <PhotoViewer uri={shownPhoto} onClose={() => setShownPhoto(null)} />
    </Box>
  );
}

/** A component of its own, so that typing doesn't render the whole conversation again. */
function Composer({
  id,
  ...rest
}: { id: number } & Omit<ComponentProps<typeof ChatComposer>, 'body'>) {
  // Reads the draft here and not in Conversation, so the changing text belongs to this small
  // component. That is why its props leave out body.
  const body = useDraft(id);
  // Delays a restart of the app while the user types. Later a restart loses nothing: the draft is saved.
  useUnfinished(useIsFocused() && Boolean(body.trim()));
  return <ChatComposer {...rest} body={body} />;
}

const styles = {
  fill: { flex: 1 },
  strip: { paddingHorizontal: 20, paddingVertical: 8, backgroundColor: colors.redSoft },
} as const;

import { Redirect } from 'expo-router';

/** Redirects other screens' links to the inbox tab. */
export const MessagesRedirect = () => <Redirect href="/(tabs)/inbox" />;

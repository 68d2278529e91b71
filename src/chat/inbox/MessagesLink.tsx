import { Redirect } from 'expo-router';

/** Redirects other screens' links to the inbox tab. */
export const MessagesLink = () => <Redirect href="/(tabs)/inbox" />;

import { withMainActivity, type ConfigPlugin } from 'expo/config-plugins';

const OPENING = '  override fun onCreate(savedInstanceState: Bundle?) {\n';

/** A window that the phone builds anew would open its old link, or the page of its old notice, again. */
const FORGET_OPENER = `    val fromHistory = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent?.flags ?: 0) and fromHistory != 0) {
      setIntent(android.content.Intent(android.content.Intent.ACTION_MAIN))
    }
`;

/** Our own lines in the generated activity. A second run doesn't add them twice. */
export function ownActivity(generated: string): string {
  if (generated.includes(FORGET_OPENER)) return generated;
  if (!generated.includes(OPENING)) throw new Error('The generated MainActivity has no onCreate.');
  return generated.replace(OPENING, OPENING + FORGET_OPENER);
}

const withOwnActivity: ConfigPlugin = (config) =>
  withMainActivity(config, (made) => {
    made.modResults.contents = ownActivity(made.modResults.contents);
    return made;
  });

export default withOwnActivity;

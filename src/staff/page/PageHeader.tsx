/*
 * Draws the top of a staff page from a loaded document, in this order: breadcrumbs, subtitle,
 * action buttons, an error with a retry button, the caller's extra content and a notice that there
 * is nothing to show. An error does not replace the other parts, so it can stand below the
 * breadcrumbs and actions of a document that is still present.
 */
import type { ReactNode } from 'react';

import type { AdminDocument } from '@/core/wire/staffPage';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { AdminNode } from './AdminNode';
import { Btn } from './Btn';
import { Rich } from './Rich';
import { WrappingRow } from './WrappingRow';

interface PageHeaderProps {
  document: AdminDocument | undefined;
  error: string;
  retry: () => unknown;
  extra: ReactNode;
}

/** The part above the content of a staff page: its breadcrumbs, subtitle, actions and error. */
export function PageHeader({ document = {}, error, retry, extra }: PageHeaderProps) {
  // Without a document, the default {} leaves all four undefined. The notice at the end then stays
  // hidden, because it needs a nodes list that is present and empty, not one that is absent.
  const { crumbs, sub, actions, nodes } = document;
  return (
    <Box style={styles.header}>
      {crumbs?.length ? (
        <Text size={12.5} color={colors.ink3}>
          {crumbs.map(({ x }) => translate(x)).join(' › ')}
        </Text>
      ) : null}
      {sub ? <Rich c={sub} muted /> : null}
      {actions?.length ? (
        <WrappingRow>
          {actions.map((action, index) => (
            <AdminNode key={index} n={action} form="" />
          ))}
        </WrappingRow>
      ) : null}
      {error ? (
        <Box style={styles.error}>
          <Text color={colors.red}>{error}</Text>
          <Btn x="إعادة المحاولة" onPress={() => void retry()} />
        </Box>
      ) : null}
      {extra}
      {nodes?.length === 0 && !error && !extra ? (
        <Text color={colors.ink3} style={styles.nothing}>
          لا شيء هنا الآن.
        </Text>
      ) : null}
    </Box>
  );
}

const styles = {
  header: { gap: 10, paddingBottom: 12 },
  error: { gap: 10 },
  nothing: { textAlign: 'center', padding: 30 },
} as const;

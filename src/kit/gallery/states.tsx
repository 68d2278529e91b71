/*
 * Shows how the data components present each stage of loading. A row of choices selects a stage,
 * and `Loaded` gets a made-up resource for it, so no request is needed. Below it, the loading,
 * empty and error components stand alone with their own texts.
 */
import { useState } from 'react';

import { Button } from '../controls/Button';
import { Choices } from '../controls/Choice';
import { Empty, ErrorState, Feedback, Loaded, Loading } from '../data/states';
import type { ResourceState } from '../data/useResource';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { ui } from '../look/ui';

/**
 * The resource is a neutral base overlaid with the part for the chosen state. For 'failed' that
 * gives null data, the failure text and `loading` false. It opens at 'stale', where data and an
 * error exist together. The titles are also keys, so they have to differ.
 */
export function StateExamples() {
  const [state, setState] = useState<State>('stale');
  return (
    <>
      <Feedback notice="تم حفظ الإعلان." />
      <Feedback error="تعذّر الاتصال بالخادم. تحقق من الإنترنت." />
      <Choices value={state} items={STATES} onChange={setState} />
      <Box style={ui.box}>
        <Loaded of={{ ...RESOURCE, ...PARTS[state] }} empty={<Empty />}>
          {(titles) =>
            titles.map((title) => (
              <Text key={title} weight="medium">
                {title}
              </Text>
            ))
          }
        </Loaded>
      </Box>
      <Box style={ui.box}>
        <Loading />
      </Box>
      <Box style={ui.box}>
        <Empty
          title="لا إعلانات محفوظة"
          message="احفظ ما يعجبك لتعود إليه متى شئت."
          action={<Button title="تصفح الإعلانات" onPress={() => undefined} />}
        />
      </Box>
      <Box style={ui.box}>
        <ErrorState error="تعذّر الاتصال بالخادم. تحقق من الإنترنت." retry={() => undefined} />
      </Box>
    </>
  );
}

type State = 'loading' | 'failed' | 'missing' | 'empty' | 'loaded' | 'stale';

/**
 * The base for every state: no data, no error, not loading. The functions do nothing, so a retry
 * leaves the state as it is.
 */
const RESOURCE: ResourceState<string[]> = {
  data: null,
  error: '',
  loading: false,
  setData: () => undefined,
  reload: async () => undefined,
};

const TITLES = ['شقة بحديقة في المعادي', 'سيارة عائلية بحالة ممتازة'];
const FAILURE = 'تعذّر الاتصال بالخادم. تحقق من الإنترنت.';

/**
 * `Record<State, …>` makes the compiler ask for a part whenever a state is added; `STATES` below
 * has no such check. Note that 'empty' is an empty array, whereas null in the base means that
 * nothing has arrived.
 */
const PARTS: Record<State, Partial<ResourceState<string[]>>> = {
  loading: { loading: true },
  failed: { error: FAILURE },
  missing: { error: 'الإعلان غير موجود أو حُذف.', missing: true },
  empty: { data: [] },
  loaded: { data: TITLES },
  stale: { data: TITLES, error: FAILURE },
};

const STATES: { value: State; label: string }[] = [
  { value: 'loading', label: 'يحمّل' },
  { value: 'failed', label: 'تعذّر' },
  { value: 'missing', label: 'غير موجود' },
  { value: 'empty', label: 'فارغ' },
  { value: 'loaded', label: 'محمّل' },
  { value: 'stale', label: 'تعذّر التحديث' },
];

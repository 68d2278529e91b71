/*
 * Shows a member's documents with a search, links to orders and services, and a form for adding
 * another. One resource holds the list, and both ways of changing it end there: an upload replaces
 * its data with the list it got back, and a deletion loads it again.
 */
import { useRouter } from 'expo-router';
import FileText from 'lucide-react-native/icons/file-text';
import { useState } from 'react';

import { get } from '@/core/requests';
import { readAssetDocuments } from '@/core/wire/privateFiles';
import { Button } from '@/kit/controls/Button';
import { SearchField } from '@/kit/controls/SearchField';
import { RevealInOrder } from '@/kit/data/RevealInOrder';
import { Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { AddDocument } from './AddDocument';
import { DocumentCard } from './DocumentCard';
import { matchesSearch } from './metadata';

/** The user's private invoices, warranties and service documents. */
export function AftercareScreen() {
  // The request belongs to `Documents`, so it isn't made unless `MemberScreen` renders its
  // children.
  return (
    <MemberScreen title="مركز ما بعد البيع">
      <Documents />
    </MemberScreen>
  );
}

function Documents() {
  const router = useRouter();
  // The response goes through `readAssetDocuments` before it becomes the resource's data, so the
  // cards and the search work on parsed documents.
  const savedDocuments = useResource(() =>
    get('/api/m/asset-documents', { live: true }).then(readAssetDocuments),
  );
  // The search filters the loaded list on each render and makes no request. The filter runs inside
  // `Loaded`, so `empty` depends on the whole list, not on the matches: a search that finds
  // nothing leaves the space blank.
  const [search, setSearch] = useState('');
  return (
    <>
      <Text color={colors.ink2}>
        احفظ فواتير أجهزتك وضمانها وسجل صيانتها في مكان خاص بك. لا تظهر هذه المستندات في الإعلانات.
      </Text>
      <Box style={styles.ways}>
        <Button
          title="طلبات الشراء والإرجاع"
          onPress={() => router.push('/studio?section=orders')}
        />
        <Button
          outline
          title="مطالبات الضمان والصيانة"
          onPress={() => router.push('/specialists?section=services')}
        />
      </Box>
      <SearchField value={search} onChange={setSearch} placeholder="ابحث باسم الأصل أو المستند" />
      <RevealInOrder>
        <Loaded of={savedDocuments} empty={<Empty glyph={FileText} title="لا توجد مستندات بعد" />}>
          {(documents) =>
            documents
              .filter((document) => matchesSearch(document, search))
              .map((document) => (
                <DocumentCard
                  key={document.id}
                  document={document}
                  onDeleted={savedDocuments.reload}
                />
              ))
          }
        </Loaded>
        <AddDocument onAdded={savedDocuments.setData} />
      </RevealInOrder>
    </>
  );
}

const styles = { ways: { gap: 10 } } as const;

import { observer } from 'mobx-react-lite';
import { useParams, useResult } from '@/app/navigation/useNavigation';
import { useLocalStore, withLocalStore } from '@/app/storeContainer';
import { StyleDetailScreenStore } from './StyleDetailScreenStore';
import { StyleEdit } from './StyleEdit';
import { StyleRecord } from './StyleRecord';

const StyleDetail = observer(() => {
  const store = useLocalStore<StyleDetailScreenStore>();
  const { styleId } = useParams<'StyleDetail'>();
  useResult('StyleDetail', ['selectedColorList', 'selectedSizeList'], chosen => {
    if (chosen.selectedColorList) store.setAxis('colorList', chosen.selectedColorList);
    if (chosen.selectedSizeList) store.setAxis('sizeList', chosen.selectedSizeList);
  });
  const View = store.isEditing ? StyleEdit : StyleRecord;
  return <View store={store} styleId={styleId} />;
});

/** One style: looked up, changed or made. */
export const StyleDetailScreen = withLocalStore(StyleDetail, StyleDetailScreenStore);

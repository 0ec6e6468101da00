import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import type { Navigation } from '@/app/navigation/useNavigation';
import { container } from '@/app/storeContainer';
import { useTheme } from '@/app/theme/useTheme';
import { ActionBar } from '@/components/basic/ActionBar';
import { Button } from '@/components/basic/Button';
import { EmptyView } from '@/components/basic/EmptyView';
import { SearchBox } from '@/components/list/SearchBox';
import { Loaded } from '@/components/load/Loaded';
import { MaterialHead } from '@/components/material/MaterialHead';
import { MaterialTable } from '@/components/material/MaterialTable';
import { materialTypeText } from '@/components/material/materialKind';
import { useLayer } from '@/components/overlay/Modal';
import { Sheet, showSheet } from '@/components/overlay/Sheet';
import { type MaterialSkuInputOptions, SkuInput } from './SkuInput';

type Options = MaterialSkuInputOptions & {
  /** Opens the material in its editor. */
  navigation: Pick<Navigation, 'push'>;
};

/** Takes quantities and prices for the colours and sizes of one material. */
export function showMaterialSkuInputSheet({ navigation, ...options }: Options) {
  const input = new SkuInput(container.resolve(ProductCenterApi), options);
  return showSheet(<SkuSheet input={input} navigation={navigation} />, { maskClosable: false, form: input });
}

type Props = { input: SkuInput; navigation: Options['navigation'] };

const SkuSheet = observer(({ input, navigation }: Props) => {
  const { hide, isLeaving } = useLayer();
  const { colors } = useTheme();
  const { kind, material, isCount, onConfirm } = input.options;
  const isFabric = kind === 'FABRIC';
  const type = materialTypeText(kind);

  const handBack = () => {
    if (input.isReady) onConfirm(input.chosen);
    return hide();
  };
  const edit = () => {
    handBack();
    if (isFabric) navigation.push('FabricEditor', { fabricId: material.id });
    else navigation.push('AccessoryEditor', { accessoryId: material.id });
  };

  return (
    <Sheet
      title={`添加${type}`}
      isTall
      footer={
        <ActionBar>
          <Button label="添加" disabled={!input.isReady || isLeaving} onPress={handBack} />
        </ActionBar>
      }
    >
      <View style={styles.head}>
        <MaterialHead
          line={{
            materialCode: material.code,
            materialName: material.name,
            zvDocCaptions: material.zvDocCaptions,
          }}
          pictureSize={56}
          isGroup
          end={<Button kind="text" label={`✎ 编辑${type}`} onPress={edit} />}
        />
        <SearchBox
          list={input.search}
          placeholder={isFabric ? '请输入色号' : '请输入颜色'}
          style={{ backgroundColor: colors.bgPage }}
        />
      </View>
      <Loaded of={input.skus}>
        {() => <SkuTable input={input} nameTitle={isFabric ? '色号' : '颜色'} hasPrices={!isCount} />}
      </Loaded>
    </Sheet>
  );
});

type TableProps = { input: SkuInput; nameTitle: string; hasPrices: boolean };

const SkuTable = observer(({ input: { shownRows }, ...titles }: TableProps) =>
  shownRows.length ? (
    <MaterialTable
      {...titles}
      rows={shownRows}
      qtyTitle="数量"
      qtyPlaceholder="输入数量"
      renderHead={() => null}
    />
  ) : (
    <EmptyView title="暂无 SKU" />
  ),
);

const styles = StyleSheet.create({ head: { gap: 12, paddingHorizontal: 16, paddingBottom: 8 } });

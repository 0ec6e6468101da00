import { makeAutoObservable, observable } from 'mobx';
import type { Accessory, Fabric } from '@/api/Material';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { codeOrName } from '@/api/query';
import type { MaterialType } from '@/api/records';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { PagedList } from '@/components/list/PagedList';
import type { PageQuery } from '@/components/list/pages';
import type { MaterialGridPickerResult } from '@/components/material/MaterialGridPickerResult';
import { sumQty } from '@/components/values/quantity';
import type { GridMaterial, MaterialSkuInputRow } from './SkuInput';

@injectable()
export class MaterialGridPickerScreenStore {
  private readonly kind: MaterialType;
  readonly list = new PagedList<GridMaterial>(page => this.fetchPage(page), {
    pageSize: 30,
    onRows: materials => {
      for (const material of materials) this.seen.set(material.id, material);
    },
  });
  /** Nothing is sent from here, but the screen is left with a result once. */
  readonly leaving = observable({ isBusy: false, isLeaving: false });
  private readonly selection = observable.map<number, MaterialSkuInputRow[]>({}, { deep: false });
  /** What was chosen stays known when another search no longer lists it. */
  private readonly seen = new Map<number, GridMaterial>();

  constructor(
    private readonly api: ProductCenterApi,
    { params }: Opened<ParamsOf<'MaterialGridPicker'>>,
  ) {
    this.kind = params.kind ?? 'FABRIC';
    makeAutoObservable<MaterialGridPickerScreenStore, 'api' | 'kind' | 'seen'>(this, {
      api: false,
      kind: false,
      list: false,
      leaving: false,
      seen: false,
    });
  }

  /** How many colours and sizes have been chosen. */
  get count() {
    return [...this.selection.values()].flat().length;
  }

  chosenOf(materialId: number) {
    return this.selection.get(materialId);
  }

  qtyOf(materialId: number) {
    return sumQty(this.chosenOf(materialId) ?? [], ({ quantity }) => quantity);
  }

  choose(materialId: number, rows: MaterialSkuInputRow[]) {
    if (rows.length) this.selection.set(materialId, rows);
    else this.selection.delete(materialId);
  }

  /** What was chosen, whatever has been searched for since; nothing the second time. */
  takeResult(): MaterialGridPickerResult | undefined {
    if (this.leaving.isLeaving || !this.count) return undefined;
    this.leaving.isLeaving = true;
    const ids = [...this.selection.keys()].sort((a, b) => a - b);
    const items = ids.flatMap(id => {
      const material = this.seen.get(id) as GridMaterial;
      return (this.chosenOf(id) ?? []).map(sku => ({ material, sku }));
    });
    return { kind: this.kind, items };
  }

  private async fetchPage({ keyword, ...page }: PageQuery) {
    const query = { ...page, ...codeOrName(keyword) };
    const isFabric = this.kind === 'FABRIC';
    const { rows, total } = isFabric
      ? await this.api.queryFabricPage({ ...query, flag: 1 })
      : await this.api.queryAccessoryPage({ ...query, status: 'active' });
    return { total, rows: rows.map(row => gridMaterialOf(row, isFabric ? 'imgIds' : 'centerDocIds')) };
  }
}

const gridMaterialOf = (record: Fabric | Accessory, imageFieldName: string): GridMaterial => {
  const { id, code, name, zvDocCaptions, purchaseUnit, usageUnit, unitLabel } = record;
  const purchaseUnitName = record.purchaseUnitLabel || unitLabel;
  const usageUnitName = record.usageUnitLabel || unitLabel;
  return {
    id,
    code,
    name,
    zvDocCaptions,
    imageFieldName,
    purchaseUnit,
    purchaseUnitName,
    usageUnit,
    usageUnitName,
  };
};

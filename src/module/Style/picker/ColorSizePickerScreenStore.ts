import { makeAutoObservable, observable } from 'mobx';
import { CorePlatformApi } from '@/api/CorePlatformApi';
import type { StyleAxisItem } from '@/api/Style';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { LocalSearch } from '@/components/list/LocalSearch';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { Toast } from '@/components/Toast';
import { sortMatrixAxesByDisorder } from '../axisOrder';
import type { StyleRoutes } from '../routes';
import { type AxisApi, fetchAxisBlocks } from './axisBlocks';

@injectable()
export class ColorSizePickerScreenStore {
  readonly search = new LocalSearch();
  readonly blocks = new LoadedRecord(() => fetchAxisBlocks(this.lists), { busy: 'spinner', failure: 'text' });
  /** By `sid`. What the dictionary does not offer stays chosen as it came. */
  private readonly chosen = observable.map<number, StyleAxisItem>([], { deep: false });
  private locked = new Set<number>();
  private lists!: AxisApi;

  constructor(private readonly api: CorePlatformApi) {
    makeAutoObservable<ColorSizePickerScreenStore, 'api' | 'locked' | 'lists'>(this, {
      search: false,
      blocks: false,
      api: false,
      locked: false,
      lists: false,
    });
  }

  get selected() {
    return sortMatrixAxesByDisorder([...this.chosen.values()]);
  }

  /** For the screen, when it opens. */
  start({ mode, initialItems, lockedSids }: StyleRoutes['ColorSizePicker']) {
    const { api } = this;
    this.lists =
      mode === 'color'
        ? { listGroups: page => api.listColorGroups(page), listItems: page => api.listColors(page) }
        : { listGroups: page => api.listSizeGroups(page), listItems: page => api.listSizes(page) };
    this.locked = new Set(lockedSids);
    this.chosen.replace(initialItems.map(item => [item.sid, item]));
  }

  isChosen({ sid }: StyleAxisItem) {
    return this.chosen.has(sid);
  }

  isLocked({ sid }: StyleAxisItem) {
    return this.locked.has(sid);
  }

  toggle(item: StyleAxisItem) {
    this.choose([item], !this.isChosen(item));
  }

  /** Locked ones stay chosen, and the user is told why. */
  choose(items: readonly StyleAxisItem[], isChosen: boolean) {
    if (isChosen) {
      for (const item of items) if (!this.isChosen(item)) this.chosen.set(item.sid, item);
      return;
    }
    for (const item of items) if (!this.isLocked(item)) this.chosen.delete(item.sid);
    if (items.some(item => this.isChosen(item))) Toast.show(t('colorSizePicker.lockedHint'));
  }
}

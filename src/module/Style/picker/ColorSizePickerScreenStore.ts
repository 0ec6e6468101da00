import { makeAutoObservable, observable } from 'mobx';
import { CorePlatformApi } from '@/api/CorePlatformApi';
import type { StyleAxisItem } from '@/api/Style';
import { t } from '@/app/i18n/i18n';
import { injectable } from '@/app/storeContainer';
import { LocalSearch } from '@/components/list/LocalSearch';
import { Selection } from '@/components/picker/Selection';
import { LoadedRecord } from '@/components/record/LoadedRecord';
import { Toast } from '@/components/Toast';
import { sortMatrixAxesByDisorder } from '../axisOrder';
import type { StyleRoutes } from '../routes';
import { type AxisApi, fetchAxisBlocks } from './axisBlocks';

const sidOf = ({ sid }: StyleAxisItem) => String(sid);

@injectable()
export class ColorSizePickerScreenStore {
  readonly search = new LocalSearch();
  readonly blocks = new LoadedRecord(() => fetchAxisBlocks(this.lists));
  /** Nothing is sent from here, but the screen is left with a result. */
  readonly leaving = observable({ isBusy: false, isLeaving: false });
  /** What the dictionary does not offer stays chosen as it came. */
  private selection = new Selection<StyleAxisItem>(sidOf);
  private locked = new Set<number>();
  private lists!: AxisApi;

  constructor(private readonly api: CorePlatformApi) {
    makeAutoObservable<ColorSizePickerScreenStore, 'api' | 'locked' | 'lists'>(this, {
      search: false,
      blocks: false,
      leaving: false,
      api: false,
      locked: false,
      lists: false,
    });
  }

  get selected() {
    return sortMatrixAxesByDisorder(this.selection.chosen);
  }

  get isTouched() {
    return this.selection.isTouched;
  }

  /** For the screen, when it opens. */
  start({ mode, initialItems, lockedSids }: StyleRoutes['ColorSizePicker']) {
    const { api } = this;
    this.lists =
      mode === 'color'
        ? { listGroups: page => api.listColorGroups(page), listItems: page => api.listColors(page) }
        : { listGroups: page => api.listSizeGroups(page), listItems: page => api.listSizes(page) };
    this.locked = new Set(lockedSids);
    this.selection = new Selection(sidOf, initialItems);
  }

  takeResult() {
    this.leaving.isLeaving = true;
    return this.selected;
  }

  isChosen(item: StyleAxisItem) {
    return this.selection.has(item);
  }

  isLocked({ sid }: StyleAxisItem) {
    return this.locked.has(sid);
  }

  toggle(item: StyleAxisItem) {
    this.choose([item], !this.isChosen(item));
  }

  /** Locked ones stay chosen, and the user is told why. */
  choose(items: readonly StyleAxisItem[], isChosen: boolean) {
    for (const item of items)
      if (this.isChosen(item) !== isChosen && (isChosen || !this.isLocked(item))) this.selection.toggle(item);
    if (!isChosen && items.some(item => this.isChosen(item))) Toast.show(t('colorSizePicker.lockedHint'));
  }
}

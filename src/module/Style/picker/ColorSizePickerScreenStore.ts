import { makeAutoObservable, observable } from 'mobx';
import { CorePlatformApi } from '@/api/CorePlatformApi';
import type { StyleAxisItem } from '@/api/Style';
import { t } from '@/app/i18n/i18n';
import type { ParamsOf } from '@/app/navigation/useNavigation';
import { injectable, Opened } from '@/app/storeContainer';
import { LocalSearch } from '@/components/list/LocalSearch';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { Toast } from '@/components/message/Toast';
import { Selection } from '@/components/picker/Selection';
import { sortMatrixAxesByDisorder } from '../axisOrder';
import { fetchAxisBlocks } from './axisBlocks';

const sidOf = ({ sid }: StyleAxisItem) => String(sid);

@injectable()
export class ColorSizePickerScreenStore {
  readonly search = new LocalSearch();
  readonly blocks = new LoadedRecord(() => this.fetchBlocks());
  /** Nothing is sent from here, but the screen is left with a result. */
  readonly leaving = observable({ isBusy: false, isLeaving: false });
  /** What the dictionary does not offer stays chosen as it came. */
  private readonly selection: Selection<StyleAxisItem>;

  constructor(
    private readonly api: CorePlatformApi,
    private readonly opened: Opened<ParamsOf<'ColorSizePicker'>>,
  ) {
    this.selection = new Selection(sidOf, opened.params.initialItems);
    makeAutoObservable<ColorSizePickerScreenStore, 'api' | 'opened' | 'selection'>(this, {
      search: false,
      blocks: false,
      leaving: false,
      selection: false,
      api: false,
      opened: false,
    });
  }

  get selected() {
    return sortMatrixAxesByDisorder(this.selection.chosen);
  }

  get isTouched() {
    return this.selection.isTouched;
  }

  takeResult() {
    this.leaving.isLeaving = true;
    return this.selected;
  }

  isChosen(item: StyleAxisItem) {
    return this.selection.has(item);
  }

  isLocked({ sid }: StyleAxisItem) {
    return this.opened.params.lockedSids.includes(sid);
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

  private fetchBlocks() {
    const { api } = this;
    return fetchAxisBlocks(
      this.opened.params.mode === 'color'
        ? { listGroups: page => api.listColorGroups(page), listItems: page => api.listColors(page) }
        : { listGroups: page => api.listSizeGroups(page), listItems: page => api.listSizes(page) },
    );
  }
}

import type { ComponentType } from 'react';
import { BillPieces } from './Bills';
import { ButtonPieces } from './Button';
import { ColumnPieces } from './Columns';
import { DatePieces } from './Dates';
import { FilterPieces } from './Filter';
import { FormPieces } from './Form';
import { GridPieces } from './Grids';
import { HeaderPieces } from './Header';
import { IconPieces } from './Icon';
import { ImagePieces } from './Images';
import { LargeGridPieces } from './LargeGrid';
import { ListPieces } from './Lists';
import { LongFormPieces } from './LongForm';
import { MaterialPieces } from './Materials';
import { NumberPieces } from './Numbers';
import { OverlayPieces } from './Overlay';
import { PickerPieces } from './Pickers';
import { RecordPieces } from './Record';
import { StatusListPieces } from './StatusList';
import { SwipePieces } from './Swipe';
import { TabPieces } from './Tabs';

/**
 * The gallery shows every shared component in all its states, for looking at and for testing.
 * To add one: a file here that exports a view (`Shelf` and `State` lay out its states), and a line below, in the
 * order of the kit's rooms.
 * `ENTRY=src/gallery/main.tsx npm run dev` opens it; no release build contains it.
 */
export const pieces: Record<string, ComponentType> = {
  Numbers: NumberPieces,
  Button: ButtonPieces,
  Icon: IconPieces,
  Header: HeaderPieces,
  Tabs: TabPieces,
  Columns: ColumnPieces,
  Overlay: OverlayPieces,
  Dates: DatePieces,
  Form: FormPieces,
  LongForm: LongFormPieces,
  Swipe: SwipePieces,
  Images: ImagePieces,
  Lists: ListPieces,
  Record: RecordPieces,
  Grids: GridPieces,
  LargeGrid: LargeGridPieces,
  Materials: MaterialPieces,
  Bills: BillPieces,
  Pickers: PickerPieces,
  Filter: FilterPieces,
  StatusList: StatusListPieces,
};

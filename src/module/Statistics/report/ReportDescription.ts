import type { ReactElement } from 'react';
import type { Paging } from '@/api/query';
import type { StatisticsApi } from '@/api/StatisticsApi';
import type { Report } from '@/api/StatisticsReport';
import type { Target } from '@/app/navigation/useNavigation';
import type { ThemeColors } from '@/app/theme/themes';
import type { IconName } from '@/components/basic/Icon';
import type { Id } from '@/components/list/pages';
import type { DateRange } from './dateRange';
import type { Choice, ReportQuery, ReportSortOption } from './ReportStore';

export type KeyFigure = { label: string; value: string; note: string; color: keyof ThemeColors };

/** The figures are missing until the server has answered, and each of them where its answer leaves it out. */
type Figures<Kpi> = Partial<Kpi> | undefined;

/** What a report shows: figures over everything, then rows in an order of the user's choice. */
export type ReportContent<Kpi, Row> = {
  keyFigures: (kpi: Figures<Kpi>) => KeyFigure[];
  /** The one rate that sums the report up. */
  rate?: { label: string; note?: string; of: (kpi: Figures<Kpi>) => number | null | undefined };
  rowsTitle: string;
  /** What the rows are counted in. */
  unit: string;
  sortTitle: string;
  orders: readonly ReportSortOption[];
  idOf: (row: Row) => Id | undefined;
  renderRow: (row: Row, open?: () => void) => ReactElement;
};

/** What a report can be narrowed to one of. */
export type ChoiceField = {
  label: string;
  /** Stands for all of them. */
  all: string;
  icon?: IconName;
  showPicker: (choose: (choice: Choice) => void) => void;
};

export type ReportDescription<Kpi, Row> = ReportContent<Kpi, Row> & {
  title: string;
  ask: (api: StatisticsApi, query: ReportQuery, page: Paging) => Promise<Report<Kpi, Row>>;
  /** What the days are those of. */
  dateLabel: string;
  choice: ChoiceField;
  /** The choice is looked for in a field above the report, beside its filter. */
  hasSearchField?: boolean;
  hasMaterialTypes?: boolean;
  /** The colour of what the report is narrowed by; the theme's `primary` unless given. */
  accent?: 'primary' | 'warning';
  /** Where a row leads to, or why it leads nowhere. */
  opens?: (row: Row, range: DateRange) => Target | string;
};

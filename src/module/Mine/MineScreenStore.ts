/*
 * Loads the totals behind the menu's numbers. `counts` is the record that the screen shows and
 * refreshes; each load runs `fetchCounts`, which asks four services for seven totals and passes
 * the former value along.
 */
import { CustomerApi } from '@/api/CustomerApi';
import { FactoryApi } from '@/api/FactoryApi';
import { ProductCenterApi } from '@/api/ProductCenterApi';
import { totalOf } from '@/api/readPage';
import { SupplierApi } from '@/api/SupplierApi';
import { injectable } from '@/app/storeContainer';
import { LoadedRecord } from '@/components/load/LoadedRecord';
import { whatCame } from '@/components/load/whatCame';

/** How many records there are to work with; customers cannot be disabled. */
export type RecordCounts = {
  /**
   * Undefined means that the number is not known, which is not the same as 0.
   */
  styleCount?: number;
  fabricCount?: number;
  accessoryCount?: number;
  otherMaterialCount?: number;
  supplierCount?: number;
  customerCount?: number;
  factoryCount?: number;
};

/**
 * Only the total is wanted, so the smallest page will do: one row of page one.
 */
const firstRow = { pageNo: 1, pageSize: 1 };

@injectable()
export class MineScreenStore {
  /** When they cannot be had, the former ones stay and nothing is said. */
  readonly counts = new LoadedRecord(() => this.fetchCounts());

  constructor(
    private readonly products: ProductCenterApi,
    private readonly suppliers: SupplierApi,
    private readonly factories: FactoryApi,
    private readonly customers: CustomerApi,
  ) {}

  /**
   * All seven queries are started while the argument object is built, so none waits for another.
   * The former counts go in as the second argument; they are read when a load runs, not when the
   * store is made.
   */
  private async fetchCounts(): Promise<RecordCounts> {
    return whatCame<RecordCounts>(
      {
        styleCount: totalOf(this.products.queryDresStylePage({ ...firstRow, flag: 0 })),
        fabricCount: totalOf(this.products.queryFabricPage({ ...firstRow, flag: 1 })),
        accessoryCount: totalOf(this.products.queryAccessoryPage({ ...firstRow, status: 'active' })),
        otherMaterialCount: totalOf(this.products.queryOtherMaterialPage({ ...firstRow, flag: 1 })),
        supplierCount: totalOf(this.suppliers.querySupplierFullPage({ ...firstRow, status: 'ACTIVE' })),
        customerCount: totalOf(this.customers.getPage(firstRow)),
        factoryCount: totalOf(this.factories.queryFactoryPage({ ...firstRow, status: 'ACTIVE' })),
      },
      this.counts.value,
    );
  }
}

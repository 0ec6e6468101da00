/** A status is compared with the numbers that the app knows; some servers write it as a text. */
export const withStatus = <T extends { status?: number | null }>(record: T): T =>
  record?.status ? { ...record, status: Number(record.status) } : record;

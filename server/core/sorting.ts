/**
 * Turns a sort request, whatever its shape, into a list of fields with signs, and sorts by them
 * one after another until one tells two items apart. Items aren't read directly: the caller's
 * reader gives for each item a function from field name to value.
 */
type Read = (field: string) => unknown;
type Order = { field: string; direction?: string };

/** "cut_date DESC, id DESC", "d.id ASC", {field, direction}, a list of those, or a bare name beside `orderDir`. */
function orders(orderBy: unknown, orderDir: unknown): Order[] {
  if (!orderBy) return [];
  if (Array.isArray(orderBy)) return orderBy.flatMap(part => orders(part, orderDir));
  if (typeof orderBy === 'object') return [orderBy as Order];
  return String(orderBy)
    .split(',')
    .map(part => {
      // A direction in the part itself wins over orderDir, and ASC is the last resort: "d.id"
      // beside "desc" gives the field "d.id" with "desc".
      const [field, direction = String(orderDir ?? 'ASC')] = part.trim().split(/\s+/);
      return { field, direction };
    });
}

/**
 * "d.cut_date" loses its prefix and becomes "cutDate".
 */
const fieldName = (name: string) =>
  name.replace(/^.*\./, '').replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase());

const isEmpty = (value: unknown) => value === undefined || value === null || value === '';

function compare(a: unknown, b: unknown) {
  // Numeric only when both convert, so "9" comes before "10"; with "A9" on either side both are
  // compared as text.
  const [left, right] = [Number(a), Number(b)];
  if (!Number.isNaN(left) && !Number.isNaN(right)) return left - right;
  return String(a) < String(b) ? -1 : Number(String(a) > String(b));
}

/** Sorted as asked, empty values last in both directions; equal ones keep their order. */
export function sorted<T>(items: T[], reader: (item: T) => Read, orderBy: unknown, orderDir: unknown) {
  const wanted = orders(orderBy, orderDir).map(({ field, direction }) => ({
    field: fieldName(String(field)),
    sign: /^desc$/i.test(String(direction)) ? -1 : 1,
  }));
  if (wanted.length === 0) return items;
  return items.toSorted((first, second) => {
    for (const { field, sign } of wanted) {
      const [a, b] = [reader(first)(field), reader(second)(field)];
      // The sign is applied to filled values only; emptiness yields 1, -1 or 0 whatever the
      // direction.
      const order = isEmpty(a) || isEmpty(b) ? Number(isEmpty(a)) - Number(isEmpty(b)) : sign * compare(a, b);
      if (order) return order;
    }
    return 0;
  });
}

import { NetErrorType } from '@/services/http';

/** The fields that somebody has a value in. */
const filled = (person: object = {}) =>
  Object.fromEntries(Object.entries(person).filter(([, value]) => value !== undefined));

/**
 * Somebody as the server has him now, for a form that saves him as a whole. What was known of him and is missing from
 * his own record is gone, or only not told there: his row in the list says which. Whoever may not be read by himself
 * is read there too.
 */
export async function readPerson<Person extends { id: number }>(
  record: Promise<Person>,
  known: Person,
  searchList: (person: Person) => Promise<Person[]>,
): Promise<Person> {
  const reply = await record.catch(error => {
    // What is forbidden or not there (403, 404) will not come with the next try either, also without a word.
    if (error.type !== NetErrorType.BusinessError && !(error.response?.status < 500)) throw error;
  });
  const told = filled(reply ?? {});
  if (reply && Object.keys(filled(known)).every(field => field in told)) return reply;
  const rows = await searchList({ ...known, ...told });
  const row = rows.find(({ id }) => String(id) === String(known.id));
  // Who is in neither is no more, as the refusal says.
  if (!reply && !row) return record;
  return { ...(row ?? known), ...told };
}

import { told } from '@/components/load/filledUp';
import { NetErrorType } from '@/services/http';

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
  const own = reply && told(reply);
  if (own && Object.keys(told(known)).every(field => field in own)) return reply;
  const rows = await searchList({ ...known, ...own });
  const row = rows.find(({ id }) => String(id) === String(known.id));
  // Who is in neither is no more, as the refusal says.
  if (!reply && !row) return record;
  return { ...(row ?? known), ...own };
}

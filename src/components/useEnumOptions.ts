import { useEffect, useState } from 'react';
import type { EnumOption } from '@/api/records';
import { dataOf, httpClient, pathId } from '@/services/http';

export type { EnumOption };

const requests = new Map<string, Promise<EnumOption[]>>();

/** Every screen shares one request for a name; a failed one is forgotten and asked again next time. */
function fetchEnumOptions(name: string): Promise<EnumOption[]> {
  const known = requests.get(name);
  if (known) return known;
  const request = httpClient
    .get<EnumOption[]>(`/api/v1/enums/${pathId(name)}`)
    .then(reply => dataOf(reply) ?? []);
  requests.set(name, request);
  request.catch(() => requests.delete(name));
  return request;
}

/** The labels of a server-side code list; empty until they have arrived. */
export function useEnumOptions(name: string): EnumOption[] {
  const [options, setOptions] = useState<EnumOption[]>([]);
  useEffect(() => {
    if (!name) return;
    let current = true;
    const show = (found: EnumOption[]) => current && setOptions(found);
    fetchEnumOptions(name).then(show, () => show([]));
    return () => {
      current = false;
    };
  }, [name]);
  return options;
}

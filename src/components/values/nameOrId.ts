import type { Id } from '@/api/records';

/** What has been chosen, in words: "#7" where its record came without a name, '' where nothing has. */
export const nameOrId = (name?: string | null, id?: Id | null) => name || (id ? `#${id}` : '');

/** How many ids a record has joined by ",". */
export const countComma = (ids?: string | null) => (ids ?? '').split(',').filter(id => id.trim()).length;

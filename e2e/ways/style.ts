export const ways = [['Mine', 'Styles', 'Filter']];

export const ways = [['Statistics']];

export const ways = [['Mine', '人员管理', '员工设备管理']];

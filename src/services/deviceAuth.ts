/** What the business server says about a device that it does not let in. */
export const DeviceAuthCode = {
  DEVICE_NOT_REGISTERED: -2101,
  DEVICE_PENDING_APPROVAL: -2102,
  DEVICE_REJECTED: -2103,
  DEVICE_REVOKED: -2104,
  DEVICE_CLIENT_TYPE_MISMATCH: -2105,
  DEVICE_REMARK_INVALID: -2106,
};

const texts: Record<number, string> = {
  [DeviceAuthCode.DEVICE_NOT_REGISTERED]: '设备未授权，请提交申请',
  [DeviceAuthCode.DEVICE_PENDING_APPROVAL]: '设备审批中，请等待审批通过',
  [DeviceAuthCode.DEVICE_REJECTED]: '设备申请已被拒绝',
  [DeviceAuthCode.DEVICE_REVOKED]: '设备授权已被撤销',
  [DeviceAuthCode.DEVICE_CLIENT_TYPE_MISMATCH]: '设备凭证与客户端类型不匹配',
  [DeviceAuthCode.DEVICE_REMARK_INVALID]: '设备备注校验失败',
};

/** The text for a reply that brings none; nothing for codes that are not about devices. */
export const resolveDeviceAuthMessage = (code: number): string | undefined => texts[code];

/** The token of such a device is worth nothing any more. */
export const endsDeviceToken = (code: number) =>
  code === DeviceAuthCode.DEVICE_REJECTED || code === DeviceAuthCode.DEVICE_REVOKED;

/** Codes of the user centre that the sign-in screens tell apart. */
export const UC_CODE = {
  MOBILE_NOT_REGISTERED: -11001,
  MOBILE_OCCUPIED: -11002,
  INVALID_CODE: -11004,
  TOO_MANY_VERIFY_ATTEMPTS: -11005,
  TOO_MANY_REQUESTS: -11006,
  NEW_MOBILE_OCCUPIED: -11014,
  STAFF_NOT_AUTHORIZED: -11020,
} as const;

/** A refusal during sign-in; a server that cannot be reached is another error. */
export class UcApiError extends Error {
  name = 'UcApiError';

  constructor(
    readonly code: number,
    message: string,
    readonly data?: unknown,
  ) {
    super(message);
  }

  /** Whose the mobile number is already. */
  getOccupiedInfo() {
    const isOccupied = this.code === UC_CODE.MOBILE_OCCUPIED || this.code === UC_CODE.NEW_MOBILE_OCCUPIED;
    return isOccupied && this.data && typeof this.data === 'object' ? this.data : undefined;
  }
}

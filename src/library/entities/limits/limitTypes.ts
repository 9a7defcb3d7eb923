/** Limit types used by the application. The server may return others. */
export const LIMIT_TYPES = {
  ACH_PUSH: 'ach_push',
  ACH_PULL: 'ach_pull',
  ACH_PULL_NOW: 'immediate_ach_pull',
  RDC: 'rdc',
  RDC_NOW: 'immediate_rdc',
  WIRE: 'wire',
  UNVERIFIED_ACH_PUSH: 'unverified_ach_push',
  UNVERIFIED_ACH_PULL: 'unverified_ach_pull',
  FEDNOW_SEND: 'fednow_send',
} as const;

/** Limit types shown together, in display order. */
export const PRESET_LIMIT_TYPES = {
  transfer: [LIMIT_TYPES.ACH_PULL, LIMIT_TYPES.ACH_PUSH, LIMIT_TYPES.ACH_PULL_NOW, LIMIT_TYPES.FEDNOW_SEND],
  wire: [LIMIT_TYPES.WIRE],
  achPayments: [LIMIT_TYPES.UNVERIFIED_ACH_PUSH, LIMIT_TYPES.UNVERIFIED_ACH_PULL],
} as const;

/** Why the bank doesn't do what was asked. Warnings alone can be accepted by the member. */
export interface Refusal {
  errors: { code: string; description: string }[];
  warnings: { code: string; description: string }[];
}

export function refuse(code: string, description: string): Refusal {
  return { errors: [{ code, description }], warnings: [] };
}

export function warn(code: string, description: string): Refusal {
  return { errors: [], warnings: [{ code, description }] };
}

import { ALL, hasPermission, MODEL_STR_NAMES, type PermissionGrant } from '@/library';

const { ACCOUNT, DOCUMENTS, EXTERNAL_ACCOUNT } = MODEL_STR_NAMES;

/** What a box of the access form stands for: one account or, with "*", everything of its kind. */
export interface Box {
  model: string;
  id: string;
}

const areNamedSingly = (model: string) => model === ACCOUNT || model === EXTERNAL_ACCOUNT;

/** An account and the statements are there to be seen, while the other boxes speak of doing something. */
const isForReading = ({ model, id }: Box) => id !== ALL || model === DOCUMENTS;

const mayUse = (held: PermissionGrant[], { model, id }: Box, operation: 'read' | 'write') =>
  hasPermission(held, { model_str: model, operation, uuid: id });

/** Whether somebody may do what a box says, by the rule that also decides on their own phone. */
export function isAllowed(held: PermissionGrant[], box: Box): boolean {
  const ids = areNamedSingly(box.model) ? [box.id] : held.map(({ uuid }) => uuid);
  return ids.some((id) => mayUse(held, { ...box, id }, isForReading(box) ? 'read' : 'write'));
}

/** Whether somebody may look at an account, and no more. */
export function isOnlySeen(held: PermissionGrant[], account: Box): boolean {
  return mayUse(held, account, 'read') && !mayUse(held, account, 'write');
}

/**
 * False for a grant behind one that covers it. It has given nothing so far, and would begin to once the other is taken.
 */
export function isDeciding({ model_str, uuid }: PermissionGrant, index: number, held: PermissionGrant[]): boolean {
  return !held
    .slice(0, index)
    .some((earlier) => [model_str, ALL].includes(earlier.model_str) && [uuid, ALL].includes(earlier.uuid));
}

/** Stands first, because the first grant that fits decides. */
export function give(held: PermissionGrant[], { model, id }: Box, operation: PermissionGrant['operation']) {
  return [{ model_str: model, operation, uuid: id }, ...held];
}

/**
 * Whoever may no longer do something may still look at it if their role says so. Of a grant for everything, what else it
 * covers stays: the kinds that the application knows, and the accounts that are listed.
 */
export function take(held: PermissionGrant[], box: Box, listed: string[] = []): PermissionGrant[] {
  const { model, id } = box;
  const left = held.filter(
    ({ model_str, operation, uuid }) =>
      model_str !== model ||
      (areNamedSingly(model) && uuid !== id && uuid !== ALL) ||
      (operation === 'read' && !isForReading(box)),
  );
  const others = listed
    .map((each) => ({ model, id: each }))
    .filter((other) => other.id !== id && isAllowed(held, other) && !isAllowed(left, other));
  const kept = others.reduceRight(
    (grants, other) => give(grants, other, isOnlySeen(held, other) ? 'read' : 'write'),
    left,
  );
  return isAllowed(kept, box) ? take(nameKinds(held), box, listed) : kept;
}

function nameKinds(held: PermissionGrant[]): PermissionGrant[] {
  return held.flatMap((grant) =>
    grant.model_str === ALL ? Object.values(MODEL_STR_NAMES).map((model_str) => ({ ...grant, model_str })) : [grant],
  );
}

import { useState } from 'react';
import { useL10n } from '@/l10n';
import { ALL, MODEL_STR_NAMES, type PermissionGrant } from '@/library';
import type { AccessOption } from './accountOptions';

/**
 * Undefined if unchanged. Null if selected and deselected again: the next press restores the original permission, even
 * if it was "view only".
 */
type CheckboxStates = Partial<Record<string, boolean | null>>;

const getGrantKey = ({ model_str, uuid }: PermissionGrant) => `${model_str} ${uuid}`;
const getUncheckedGrantsOfModel = (ticks: CheckboxStates, { model_str }: PermissionGrant) =>
  Object.keys(ticks).filter((name) => name.startsWith(`${model_str} `) && ticks[name] !== undefined && !ticks[name]);

/**
 * State of the checkboxes in the access form, each for one permission. The user's permissions (`held`) are selected
 * initially, and view-only accounts stay view-only until they are changed.
 */
export function useGrantCheckboxes(held: PermissionGrant[], isSaving: boolean) {
  const { t } = useL10n();
  const [ticks, setTicks] = useState<CheckboxStates>({});

  const findHeld = (grant: PermissionGrant): PermissionGrant | undefined => {
    const ofKind = held.filter(({ model_str }) => model_str === grant.model_str);
    const found = ofKind.find(({ uuid }) => uuid === grant.uuid) ?? ofKind.find(({ uuid }) => uuid === ALL);
    return found && { ...grant, operation: found.operation };
  };
  const isNew = (grant: PermissionGrant) => ticks[getGrantKey(grant)] === true;
  /**
   * Returns the permission that a checkbox currently grants. A permission for all objects of a model includes each
   * object.
   */
  const find = (grant: PermissionGrant): PermissionGrant | undefined => {
    const isTicked = isNew({ ...grant, uuid: ALL }) || ticks[getGrantKey(grant)];
    // A colleague may have just granted all objects of the model. Objects deselected in this form stay deselected.
    const isGone = grant.uuid === ALL && getUncheckedGrantsOfModel(ticks, grant).length > 0;
    return isTicked === undefined && !isGone ? findHeld(grant) : isTicked ? grant : undefined;
  };
  const isOnlySeen = (grant: PermissionGrant) => grant.operation !== 'read' && find(grant)?.operation === 'read';
  /** Selects or deselects checkboxes. `undefined` resets them to their initial state. */
  const tick = (isTicked: boolean | undefined, ...grants: PermissionGrant[]) => {
    // A checkbox in its initial state doesn't count as changed. Otherwise, saving could undo a colleague's change.
    const isAsHeld = (grant: PermissionGrant) =>
      findHeld(grant)?.operation === (isTicked ? grant.operation : undefined);
    const change = (grant: PermissionGrant) => {
      const isReturning = isTicked && ticks[getGrantKey(grant)] === null;
      const isUntouched = isTicked === undefined || isReturning || isAsHeld(grant);
      return isUntouched ? undefined : isTicked || (isNew(grant) ? null : false);
    };
    const changes = grants.map((grant) => [getGrantKey(grant), change(grant)]);
    // Selecting all objects of a model also resets its deselected checkboxes, even if they are no longer rendered.
    const whole = grants.filter(({ uuid }) => isTicked !== false && uuid === ALL);
    setTicks((before) => {
      const included = whole
        .flatMap((grant) => getUncheckedGrantsOfModel(before, grant))
        .map((name) => [name, undefined]);
      return { ...before, ...Object.fromEntries([...included, ...changes]) };
    });
  };
  return {
    find,
    isNew,
    isSaving,
    isTakenBack: (grant: PermissionGrant) => findHeld(grant) !== undefined && !find(grant),
    /**
     * Returns the permissions without a checkbox in `boxes`, such as those granted by the bank's staff. Deselected
     * permissions are omitted, and so is the permission for all models, which would override all checkboxes.
     */
    findOthers(boxes: PermissionGrant[]) {
      // The checkbox of one account doesn't represent the permission for all accounts.
      const isShown = ({ model_str, uuid }: PermissionGrant) =>
        boxes.some((box) => box.model_str === model_str && (uuid !== ALL || box.uuid === ALL));
      return held.filter((grant) => grant.model_str !== ALL && find(grant) && !isShown(grant));
    },
    mayUse: (grant: PermissionGrant) => find(grant) !== undefined && !isOnlySeen(grant),
    tick,
    toggle: (grant: PermissionGrant) => tick(!find(grant), grant),
    isTouched: Object.values(ticks).some((isTicked) => isTicked !== undefined),
    /**
     * The label contains "(view only)" if the user can't make changes. Statements can only be viewed, so they need no
     * such note.
     */
    describe(grant: PermissionGrant, label = ''): AccessOption {
      const isNoted = isOnlySeen(grant) && grant.model_str !== MODEL_STR_NAMES.DOCUMENTS;
      return {
        id: grant.uuid === ALL ? grant.model_str : grant.uuid,
        label: isNoted ? t('access-manager-label-view-only', `${label} (view only)`, { account: label }) : label,
        selected: find(grant) !== undefined,
        disabled: isSaving,
      };
    },
  };
}

export type Grants = ReturnType<typeof useGrantCheckboxes>;

import { useState } from 'react';
import { useL10n } from '@/l10n';
import { ALL, MODEL_STR_NAMES, type PermissionGrant } from '@/library';
import type { AccessOption } from './accountOptions';

/** Null is what was ticked and taken back. Where a view was held, the next tick returns to that. */
type CheckboxStates = Partial<Record<string, boolean | null>>;

const getGrantKey = ({ model_str, uuid }: PermissionGrant) => `${model_str} ${uuid}`;
const getUncheckedGrantsOfModel = (ticks: CheckboxStates, { model_str }: PermissionGrant) =>
  Object.keys(ticks).filter((name) => name.startsWith(`${model_str} `) && ticks[name] !== undefined && !ticks[name]);

/**
 * The boxes of the access form, each by the grant that its tick gives. Ticked at first is what somebody holds, and until it is
 * touched it keeps its operation: an account that they may only see stays so.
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
  /** What a box gives at the moment, if anything. Whoever is given all accounts is given each. */
  const find = (grant: PermissionGrant): PermissionGrant | undefined => {
    const isTicked = isNew({ ...grant, uuid: ALL }) || ticks[getGrantKey(grant)];
    // Somebody else may have given all of a kind since one was unticked, which would come back with it.
    const isGone = grant.uuid === ALL && getUncheckedGrantsOfModel(ticks, grant).length > 0;
    return isTicked === undefined && !isGone ? findHeld(grant) : isTicked ? grant : undefined;
  };
  const isOnlySeen = (grant: PermissionGrant) => grant.operation !== 'read' && find(grant)?.operation === 'read';
  /** Undefined leaves a box as it was at first. */
  const tick = (isTicked: boolean | undefined, ...grants: PermissionGrant[]) => {
    // What was undone is no change. Kept, it would undo what somebody else changes before this is saved.
    const isAsHeld = (grant: PermissionGrant) =>
      findHeld(grant)?.operation === (isTicked ? grant.operation : undefined);
    const change = (grant: PermissionGrant) => {
      const isReturning = isTicked && ticks[getGrantKey(grant)] === null;
      const isUntouched = isTicked === undefined || isReturning || isAsHeld(grant);
      return isUntouched ? undefined : isTicked || (isNew(grant) ? null : false);
    };
    const changes = grants.map((grant) => [getGrantKey(grant), change(grant)]);
    // All of a kind include what was unticked and has no box any more.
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
     * What somebody holds of kinds that none of these boxes is about, since the bank's own desk can give more than a form
     * shows. What was unticked while it had a box stays gone. A right to everything would undo whatever is unticked.
     */
    findOthers(boxes: PermissionGrant[]) {
      // The box of one account says nothing of those that are opened later.
      const isShown = ({ model_str, uuid }: PermissionGrant) =>
        boxes.some((box) => box.model_str === model_str && (uuid !== ALL || box.uuid === ALL));
      return held.filter((grant) => grant.model_str !== ALL && find(grant) && !isShown(grant));
    },
    mayUse: (grant: PermissionGrant) => find(grant) !== undefined && !isOnlySeen(grant),
    tick,
    toggle: (grant: PermissionGrant) => tick(!find(grant), grant),
    isTouched: Object.values(ticks).some((isTicked) => isTicked !== undefined),
    /** A tick otherwise means that they may do it. Statements are there to be seen. */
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

/*
 * Tests how the choices in the access form become a role, and when that role is complete enough to
 * be saved. Both tables start from `CHOICES` and override a few fields per case, so each row shows
 * only what matters to it. Grants are compared as short texts, including their order.
 */
import { type AccessChoices, buildRole, isRoleComplete } from './buildRole';

const tickAll = (...ids: string[]) => ids.map((id) => ({ id, label: id, selected: true }));
const unticked = { id: 'unticked', label: 'unticked', selected: false };

/**
 * Each list but the external accounts has an unticked entry that must never turn into a grant. The
 * wire limit is 0, which already makes a role with wires incomplete.
 */
const CHOICES: AccessChoices = {
  accessLevel: 'Collaborator',
  accounts: [...tickAll('operating'), unticked, ...tickAll('payroll')],
  hasAllAccounts: false,
  permissions: [...tickAll('integrations.rdc'), { ...unticked, id: 'integrations.Zelle' }],
  canTransferOut: false,
  externalAccounts: tickAll('elsewhere'),
  canAddExternalAccounts: false,
  canSendWires: false,
  canSendAchPayments: false,
  dailyLimits: { ach_push: 100.5, wire: 0, unverified_ach_push: 300 },
};
/**
 * Switches on the boxes only. The lists keep their ticks, so even with everything allowed the
 * unticked account and permission stay out.
 */
const EVERYTHING = {
  hasAllAccounts: true,
  canTransferOut: true,
  canAddExternalAccounts: true,
  canSendWires: true,
  canSendAchPayments: true,
};

const OPERATING = 'write merlow.Account operating';
const PAYROLL = 'write merlow.Account payroll';
const RDC = 'write integrations.rdc *';
const ELSEWHERE = 'write merlow.ExternalAccount elsewhere';
const TRANSFERS = 'write merlow.AchTransfer *';
/**
 * Follows the order in which `listPermissions` appends the boxes. A change there has to be
 * repeated here, because `toEqual` compares arrays position by position.
 */
const FIXED = [
  '* merlow.Account *',
  TRANSFERS,
  'write merlow.ExternalAccount *',
  'write merlow.WireTransaction *',
  'write merlow.ACHPayment *',
];

// An edit puts `RDC` before `ELSEWHERE` and an invitation the reverse. Adding external accounts
// requires transfers and every listed account to be ticked: an empty list satisfies this, one
// unticked account doesn't, and without transfers the tick is ignored.
test.each<[string, 'edit' | 'invite', Partial<AccessChoices>, string[]]>([
  ['a changed collaborator with everything', 'edit', EVERYTHING, [OPERATING, PAYROLL, RDC, ELSEWHERE, ...FIXED]],
  ['an invited collaborator with everything', 'invite', EVERYTHING, [OPERATING, PAYROLL, ELSEWHERE, RDC, ...FIXED]],
  ['one without external transfers', 'edit', { canAddExternalAccounts: true }, [OPERATING, PAYROLL, RDC, ELSEWHERE]],
  [
    'one who may add external accounts, there being none yet',
    'invite',
    { canTransferOut: true, canAddExternalAccounts: true, externalAccounts: [] },
    [OPERATING, PAYROLL, RDC, TRANSFERS, 'write merlow.ExternalAccount *'],
  ],
  [
    'one who may not use every external account can add none',
    'invite',
    { canTransferOut: true, canAddExternalAccounts: true, externalAccounts: [...tickAll('elsewhere'), unticked] },
    [OPERATING, PAYROLL, ELSEWHERE, RDC, TRANSFERS],
  ],
  [
    'a viewer, whatever was ticked before',
    'edit',
    { ...EVERYTHING, accessLevel: 'Viewer' },
    ['read merlow.Account operating', 'read merlow.Account payroll'],
  ],
])('%s', (_name, purpose, changed, expected) => {
  const { permissions, limits } = buildRole({ ...CHOICES, ...changed }, purpose);
  expect(permissions.map(({ operation, model_str, uuid }) => `${operation} ${model_str} ${uuid}`)).toEqual(expected);
  // The limits are the same in every case, even for a viewer, since neither the level nor the
  // boxes affect them. No held limits are passed, so key 1, the daily limit, is the only one.
  expect(limits).toEqual({ ach_push: { 1: 100.5 }, wire: { 1: 0 }, unverified_ach_push: { 1: 300 } });
});

const NO_LIMITS = { ach_push: 0, wire: 0, unverified_ach_push: 0 };

// The two cases without external accounts differ only in purpose. The invitation passes because
// transfers need no limit until there is an account to send to, whereas an edit always needs one.
// The viewer passes although wires are ticked with a limit of 0.
test.each<[string, 'edit' | 'invite', Partial<AccessChoices>, boolean]>([
  ['an account is enough', 'invite', { dailyLimits: NO_LIMITS }, true],
  ['no account', 'edit', { accounts: [unticked] }, false],
  ['transfers without a limit', 'invite', { canTransferOut: true, dailyLimits: NO_LIMITS }, false],
  [
    'transfers without a limit or an account to send to, for somebody new',
    'invite',
    { canTransferOut: true, externalAccounts: [], dailyLimits: NO_LIMITS },
    true,
  ],
  [
    'the same for somebody known',
    'edit',
    { canTransferOut: true, externalAccounts: [], dailyLimits: NO_LIMITS },
    false,
  ],
  ['wires without a limit', 'edit', { canSendWires: true }, false],
  ['ACH payments without a limit', 'edit', { canSendAchPayments: true, dailyLimits: NO_LIMITS }, false],
  ['a viewer, who has no use for limits', 'edit', { ...EVERYTHING, accessLevel: 'Viewer' }, true],
])('%s', (_name, purpose, changed, expected) => {
  expect(isRoleComplete({ ...CHOICES, ...changed }, purpose)).toBe(expected);
});

/*
 * Checks how raw member and address records become models, and how the User methods behave around
 * requests. Most tests build a User or an Address from a small record and compare only what that
 * record affects. Tests that would send a request first replace `apiHttpClient.fetch` with a spy
 * that returns a canned response, so no server is needed. The spy is shared state on the client
 * object, which is why it is restored after each test.
 */
import { readUser } from '../entities/user/user';
import { apiHttpClient } from '../http/ApiHttpClass';
import { Address } from './Address';
import { User, type UserFields } from './User';

afterEach(() => jest.restoreAllMocks());

// Each row holds a name, the record and the expected fields. The date rows agree with each other,
// because 86400 seconds are exactly one day after the start of 1970.
test.each<[string, UserFields, Partial<User>]>([
  ['uses the uuid as the id', { uuid: 'u' }, { id: 'u', uuid: 'u' }],
  [
    'uses the first phone number as the phone',
    { phone_numbers: [{ number: '1' }, { number: '2' }] },
    { phone: { number: '1' } },
  ],
  [
    'copies organization_uuid to org_uuid, and role to org_role',
    { organization_uuid: 'o', role: 'Admin' },
    { org_uuid: 'o', org_role: 'Admin' },
  ],
  ["doesn't copy the role of a personal member", { role: 'Admin' }, { org_role: null }],
  ['converts a number of seconds to a date', { last_login: 86400 }, { last_login: new Date('1970-01-02T00:00:00Z') }],
  ['converts text to a date', { last_login: '1970-01-02T00:00:00Z' }, { last_login: new Date('1970-01-02T00:00:00Z') }],
  ['converts an empty text to an undefined date', { last_login: '' }, { last_login: undefined }],
])('the constructor of User %s', (_name, record, expected) => {
  expect(new User(record)).toMatchObject(expected);
});

test.each([
  ['the uuid as the id of a user without one', { uuid: 7 }, '7'],
  ['the id of a user who also has a uuid', { id: 'a', uuid: 'u' }, 'a'],
])('readUser returns %s', (_name, record, id) => {
  // No conversion happens in this comparison, so a numeric 7 would fail: the id has to become
  // text.
  expect(readUser(record)).toHaveProperty('id', id);
});

test('readUser converts a list of features to an empty object', () => {
  // `toEqual` tells an empty array from an empty object, so a list that is passed through
  // unchanged fails here.
  expect(readUser({ id: 'vera', features: [] }).features).toEqual({});
});

// The booleans are in the order of the four calls below. Without an organization, both "personal
// user or" checks are true although the business checks are false.
test.each([
  ["a personal member isn't a business user", {}, [false, false, true, true]],
  ['an account holder is a business admin', { org_uuid: 'o', org_role: 'Account Holder' }, [true, true, true, true]],
  ["a business admin isn't an account holder", { org_uuid: 'o', org_role: 'Admin' }, [true, true, false, true]],
  ["a viewer isn't a business admin", { org_uuid: 'o', org_role: 'Viewer' }, [true, false, false, false]],
])('in the User model, %s', (_name, record, expected) => {
  const user = new User(record);
  expect([
    user.isBusiness(),
    user.isBusinessAdmin(),
    user.isPersonalUserOrAccountHolder(),
    user.isPersonalUserOrBusinessAdmin(),
  ]).toEqual(expected);
});

// Each masked part is one letter and five asterisks, whatever its length. With two @ signs, the
// domain starts after the last one, so "one" disappears and "mail.maple.example" becomes
// "m*****.example".
test.each([
  ['ada@maple.example', 'a*****@m*****.example'],
  ['ada@one@mail.maple.example', 'a*****@m*****.example'],
  ['ada@localhost', 'a*****@l*****'],
  ['ada', 'a*****'],
  [undefined, ''],
])('the email address %s is masked as "%s"', (email, expected) => {
  expect(User.maskEmail(email)).toBe(expected);
});

test('the description of a user without a full name is the last name or the email address', () => {
  expect(new User({ last_name: 'Birch', email: 'v@b.example' }).getDescription()).toBe('Birch');
  expect(new User({ email: 'v@b.example' }).getDescription()).toBe('v@b.example');
  expect(new User({}).getLastLogin()).toBe('-');
  // In New York, the time zone of the tests, it was still March 4.
  expect(new User({ last_login: '2026-03-05T02:00:00.123456Z' }).getLastLogin()).toBe('3/4/2026');
});

test('a user update without a new value sends no request, and an address is sent without unknown fields', async () => {
  const user = new User({ uuid: 'u' });
  const send = jest.spyOn(apiHttpClient, 'fetch').mockResolvedValue({ user: { id: 'u', username: 'new' } });
  expect(await user.updateUsername('')).toBe(user);
  expect(await user.updatePassword('new', '')).toBe(user);
  // This has to come before `updateAddress`, which does send a request. It also makes the address
  // request the first recorded call.
  expect(send).not.toHaveBeenCalled();
  const address = { ...new Address({ city: 'Maple River' }), id: 7 };
  expect(await user.updateAddress(address)).toMatchObject({ username: 'new' });
  // If nothing was sent, the empty array leaves all three undefined, and the next expectation
  // fails instead of the destructuring.
  const [path, options, payload] = send.mock.calls[0] ?? [];
  expect([path, options]).toEqual(['users/u/address', { method: 'PUT' }]);
  // The JSON round trip compares the payload as it would be serialized, so the extra `id` would
  // show up here if it were kept.
  expect(JSON.parse(JSON.stringify(payload))).toEqual({ ...new Address({ city: 'Maple River' }) });
});

test('if a response lacks the expected data, the methods of User reject, but getUser resolves with null', async () => {
  jest.spyOn(apiHttpClient, 'fetch').mockResolvedValue({});
  await expect(new User({ uuid: 'u' }).addFundingCard({}, 't', 's')).rejects.toThrow('Unable to use newly added card.');
  // `toBe` compares the rejection value itself: it is a plain string, not an Error as in the line
  // above.
  await expect(User.verifyEnrollmentCode({})).rejects.toBe('Could not verify your enrollment code. Please try again.');
  expect(await User.getUser()).toBeNull();
});

const STREET = { street_address: '8 Sugarhouse Lane', street_address_2: 'Apt 2' };
const TOWN = { city: 'Maple River', region_code: 'VT' };

test('an address is formatted on one line without its missing parts', () => {
  expect(String(new Address({ ...STREET, ...TOWN, postal_code: '05401' }))).toBe(
    '8 Sugarhouse Lane Apt 2, Maple River, VT 05401 US',
  );
  // Neither record names a country, yet "US" ends only the full address.
  expect(String(new Address(TOWN))).toBe('Maple River, VT');
});

test('validating an address throws an error that names the first empty required field', () => {
  // Region and postal code are missing too, but only the city is reported.
  expect(() => new Address(STREET).validate()).toThrow('Address field city is required');
  expect(() => new Address({ ...STREET, ...TOWN, postal_code: '05401' }).validate()).not.toThrow();
});

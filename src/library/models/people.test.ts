import { readUser } from '../entities/user/user';
import { apiHttpClient } from '../http/ApiHttpClass';
import { Address } from './Address';
import { User, type UserFields } from './User';

afterEach(() => jest.restoreAllMocks());

test.each<[string, UserFields, Partial<User>]>([
  ['either id serves as both', { uuid: 'u' }, { id: 'u', uuid: 'u' }],
  ['the first number is the phone', { phone_numbers: [{ number: '1' }, { number: '2' }] }, { phone: { number: '1' } }],
  [
    'both names of the role are filled',
    { organization_uuid: 'o', role: 'Admin' },
    { org_uuid: 'o', org_role: 'Admin' },
  ],
  ['seconds are a time', { last_login: 86400 }, { last_login: new Date('1970-01-02T00:00:00Z') }],
  ['a text is a time', { last_login: '1970-01-02T00:00:00Z' }, { last_login: new Date('1970-01-02T00:00:00Z') }],
  ['an empty text is none', { last_login: '' }, { last_login: undefined }],
])('a user: %s', (_name, record, expected) => {
  expect(new User(record)).toMatchObject(expected);
});

test.each([
  ['a uuid alone', { uuid: 7 }, '7'],
  ['both', { id: 'a', uuid: 'u' }, 'a'],
])('a user who arrives with %s has an id', (_name, record, id) => {
  expect(readUser(record)).toHaveProperty('id', id);
});

test('features that arrive as a list switch nothing on', () => {
  expect(readUser({ id: 'vera', features: [] }).features).toEqual({});
});

test.each([
  ['a member', {}, [false, false, true, true]],
  ['an account holder', { org_uuid: 'o', org_role: 'Account Holder' }, [true, true, true, true]],
  ['an admin', { org_uuid: 'o', org_role: 'Admin' }, [true, true, false, true]],
  ['a viewer', { org_uuid: 'o', org_role: 'Viewer' }, [true, false, false, false]],
])('the standing of %s', (_name, record, expected) => {
  const user = new User(record);
  expect([
    user.isBusiness(),
    user.isBusinessAdmin(),
    user.isPersonalUserOrAccountHolder(),
    user.isPersonalUserOrBusinessAdmin(),
  ]).toEqual(expected);
});

test.each([
  ['ada@maple.example', 'a*****@m*****.example'],
  ['ada@one@mail.maple.example', 'a*****@m*****.example'],
  ['ada@localhost', 'a*****@l*****'],
  ['ada', 'a*****'],
  [undefined, ''],
])('the address %s is shown as "%s"', (email, expected) => {
  expect(User.maskEmail(email)).toBe(expected);
});

test('a description falls back to what is known', () => {
  expect(new User({ last_name: 'Birch', email: 'v@b.example' }).getDescription()).toBe('Birch');
  expect(new User({ email: 'v@b.example' }).getDescription()).toBe('v@b.example');
  expect(new User({}).getLastLogin()).toBe('-');
  // It was still the evening before in New York.
  expect(new User({ last_login: '2026-03-05T02:00:00.123456Z' }).getLastLogin()).toBe('3/4/2026');
});

test('an address is sent with its own fields alone, and nothing is sent without a new value', async () => {
  const user = new User({ uuid: 'u' });
  const send = jest.spyOn(apiHttpClient, 'fetch').mockResolvedValue({ user: { id: 'u', username: 'new' } });
  expect(await user.updateUsername('')).toBe(user);
  expect(await user.updatePassword('new', '')).toBe(user);
  expect(send).not.toHaveBeenCalled();
  const address = { ...new Address({ city: 'Maple River' }), id: 7 };
  expect(await user.updateAddress(address)).toMatchObject({ username: 'new' });
  const [path, options, payload] = send.mock.calls[0] ?? [];
  expect([path, options]).toEqual(['users/u/address', { method: 'PUT' }]);
  expect(JSON.parse(JSON.stringify(payload))).toEqual({ ...new Address({ city: 'Maple River' }) });
});

test('a reply without what was asked for is a failure', async () => {
  jest.spyOn(apiHttpClient, 'fetch').mockResolvedValue({});
  await expect(new User({ uuid: 'u' }).addFundingCard({}, 't', 's')).rejects.toThrow('Unable to use newly added card.');
  await expect(User.verifyEnrollmentCode({})).rejects.toBe('Could not verify your enrollment code. Please try again.');
  expect(await User.getUser()).toBeNull();
});

const STREET = { street_address: '8 Sugarhouse Lane', street_address_2: 'Apt 2' };
const TOWN = { city: 'Maple River', region_code: 'VT' };

test('an address on one line', () => {
  expect(String(new Address({ ...STREET, ...TOWN, postal_code: '05401' }))).toBe(
    '8 Sugarhouse Lane Apt 2, Maple River, VT 05401 US',
  );
  expect(String(new Address(TOWN))).toBe('Maple River, VT');
});

test('the first required field that is empty is named', () => {
  expect(() => new Address(STREET).validate()).toThrow('Address field city is required');
  expect(() => new Address({ ...STREET, ...TOWN, postal_code: '05401' }).validate()).not.toThrow();
});

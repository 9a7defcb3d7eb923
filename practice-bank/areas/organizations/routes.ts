import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { AddressRecord, RoleRecord } from '@/library';
import type { Bank } from '../../bank.ts';
import { type Area, refusal } from '../../server/area.ts';
import type { Colleague } from './records.ts';

interface OrganizationRoute {
  Params: { organization: string };
}

interface ColleagueRoute {
  Params: { organization: string; colleague: string };
  Body: Partial<Colleague>;
}

const EDITORS = ['Account Holder', 'Admin'];
const ADDRESS_FIELDS = ['street_address', 'city', 'region_code', 'postal_code', 'country_code'] as const;

function refuse(reply: FastifyReply, status: number, id: string, message: string): FastifyReply {
  return reply.code(status).send(refusal(id, message));
}

/** The organisation that the request names, which `checkRights` has found already. */
function organizationOf(request: FastifyRequest<OrganizationRoute>, bank: Bank) {
  const organization = bank.organizations.get(request.params.organization);
  if (!organization) {
    throw new Error('The request names no organization.');
  }
  return organization;
}

/** One of the organisation's own roles, or a new one that says what it permits and within which limits. */
function readRole(role: RoleRecord | undefined, known: RoleRecord[]): RoleRecord | undefined {
  const isNew = !role?.uuid && role?.permissions?.length && role.limits;
  return isNew ? { ...role, uuid: randomUUID() } : known.find(({ uuid }) => uuid === role?.uuid);
}

/** Nobody learns of an organisation that isn't theirs, and only its editors change it. */
function checkRights(bank: Bank) {
  return async (request: FastifyRequest, reply: FastifyReply) => {
    const { organization } = request.params as OrganizationRoute['Params'];
    const people = bank.organizations.get(organization)?.people ?? [];
    const person = people.find(({ user_uuid }) => user_uuid === request.memberId);
    if (person?.status !== 'Active') {
      return refuse(reply, 404, 'not_found', 'There is no such organization.');
    }
    if (request.method !== 'GET' && !EDITORS.includes(person.role.name ?? '')) {
      return refuse(reply, 403, 'permission_denied', 'Your role does not have edit permission.');
    }
  };
}

const serveOrganization: Area = (routes, bank) => {
  routes.get<OrganizationRoute>('/', async (request) => organizationOf(request, bank).record);
  routes.get<OrganizationRoute>('/roles', async (request) => ({ roles: organizationOf(request, bank).roles }));
  routes.get<OrganizationRoute>('/users', async (request) => ({
    organization_users: organizationOf(request, bank).people,
  }));

  routes.put<OrganizationRoute & { Body: AddressRecord }>('/address', async (request, reply) => {
    const missing = ADDRESS_FIELDS.find((field) => !request.body?.[field]);
    if (missing) {
      return refuse(reply, 422, 'invalid_address', `Address field ${missing} is required`);
    }
    const { record } = organizationOf(request, bank);
    record.address = request.body;
    return record.address;
  });

  routes.post<OrganizationRoute & { Body: Partial<Colleague> }>('/users', async (request, reply) => {
    const { people, roles } = organizationOf(request, bank);
    const { first_name, last_name, email, phone } = request.body ?? {};
    const role = readRole(request.body?.role, roles);
    if (!first_name || !last_name || !email?.includes('@') || !role) {
      return refuse(reply, 422, 'invalid_invitation', 'An invitation needs a name, an email address and a role.');
    }
    if (people.some((person) => person.email === email)) {
      return refuse(reply, 422, 'already_invited', 'This person has been invited already.');
    }
    const invited: Colleague = {
      uuid: randomUUID(),
      first_name,
      last_name,
      email,
      phone,
      role,
      status: 'Pending',
      last_login: null,
    };
    people.push(invited);
    return { organization_user: invited };
  });

  routes.route<ColleagueRoute>({
    method: ['PUT', 'DELETE'],
    url: '/user/:colleague',
    handler: async (request, reply) => {
      const { people, roles } = organizationOf(request, bank);
      const person = people.find(({ uuid }) => uuid === request.params.colleague);
      if (!person) {
        return refuse(reply, 404, 'not_found', 'There is no such person.');
      }
      if (person.role.name === 'Account Holder' || person.user_uuid === request.memberId) {
        return refuse(reply, 403, 'permission_denied', 'This person cannot be edited by you.');
      }
      if (request.method === 'DELETE') {
        person.status = 'Inactive';
        return {};
      }
      const { first_name, last_name, email, phone, role: givenRole, status } = request.body ?? {};
      const role = givenRole ? readRole(givenRole, roles) : person.role;
      if (!role) {
        return refuse(reply, 422, 'invalid_role', 'A role needs permissions and limits.');
      }
      const given = Object.entries({ first_name, last_name, email, phone, status }).filter(([, value]) => value);
      Object.assign(person, Object.fromEntries(given), { role });
      return { organization_user: person };
    },
  });
};

export const organizations: Area = (api, bank) => {
  const serve = async (routes: FastifyInstance) => {
    routes.addHook('preHandler', checkRights(bank));
    serveOrganization(routes, bank);
  };
  api.register(serve, { prefix: '/organizations/:organization' });
};

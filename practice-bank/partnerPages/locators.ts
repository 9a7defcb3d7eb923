/*
 * Answers location searches from fixed lists of places in two towns. Each route first checks the
 * form of the request and sends the shared 401 reply if it is wrong. It then filters its own list
 * with `listNear` and translates the sites into the field names of its network, as JSON or, in the
 * last route, XML. Nothing is stored between requests.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

interface Site {
  name: string;
  street: string;
  city: string;
  state: string;
  postal: string;
  latitude: number;
  longitude: number;
}

/**
 * The sites of the two towns are more than three degrees of latitude apart. `listNear` looks less
 * than one degree in each direction, so no search can find both towns.
 */
const NEW_YORK = { city: 'New York', state: 'NY', postal: '10018' };
const MAPLE_RIVER = { city: 'Maple River', state: 'VT', postal: '05401' };

/**
 * Streets are sent exactly as written here, including the capitals and the double space.
 */
const BRANCHES: Site[] = [
  {
    ...NEW_YORK,
    name: 'Harbor Teachers Credit Union',
    street: '500 FIFTH  AVENUE',
    latitude: 40.7539,
    longitude: -73.9812,
  },
  { ...MAPLE_RIVER, name: 'Champlain Credit Union', street: '9 BANK STREET', latitude: 44.478, longitude: -73.2145 },
];
const CASH_MACHINES: Site[] = [
  {
    ...NEW_YORK,
    name: 'Harbor Teachers Credit Union',
    street: '11 WEST 42ND STREET',
    latitude: 40.7571,
    longitude: -73.986,
  },
  {
    ...MAPLE_RIVER,
    name: 'Champlain Credit Union',
    street: '120 CHURCH STREET',
    latitude: 44.4795,
    longitude: -73.2129,
  },
];
const MARKETS: Site[] = [
  { ...NEW_YORK, name: 'Lantern Market', street: '70 West 40th Street', latitude: 40.7489, longitude: -73.9841 },
  { ...NEW_YORK, name: 'Night Owl Grocery', street: '340 Madison Avenue', latitude: 40.7601, longitude: -73.9742 },
  { ...MAPLE_RIVER, name: 'Mill Street Market', street: '31 Mill Street', latitude: 44.4741, longitude: -73.2168 },
];
const PHARMACIES: Site[] = [
  { ...NEW_YORK, name: 'Bryant Pharmacy', street: '1100 Sixth Avenue', latitude: 40.7455, longitude: -73.9768 },
  { ...MAPLE_RIVER, name: 'River Pharmacy', street: '2 Pearl Street', latitude: 44.4722, longitude: -73.2093 },
];

/**
 * Keeps the sites less than one degree away in both latitude and longitude, in their listed order.
 * For latitude 40, a site at 40.7539 is near and one at 44.478 isn't. A missing or unreadable
 * coordinate becomes NaN, for which each comparison is false, so the result is empty.
 */
function listNear(sites: Site[], latitude: unknown, longitude: unknown): Site[] {
  return sites.filter(
    (site) => Math.abs(site.latitude - Number(latitude)) < 1 && Math.abs(site.longitude - Number(longitude)) < 1,
  );
}

/**
 * Saturday and Sunday have an opening field with the text `Closed` and no closing field, so a
 * reader can't rely on pairs.
 */
const HOURS = {
  ...Object.fromEntries(
    ['monday', 'tuesday', 'wednesday', 'thursday'].flatMap((day) => [
      [`${day}Open`, '9:00 AM'],
      [`${day}Close`, '5:00 PM'],
    ]),
  ),
  fridayOpen: '9:00 AM',
  fridayClose: '6:00 PM',
  saturdayOpen: 'Closed',
  sundayOpen: 'Closed',
};

/** Simulates the branch and ATM locators of three networks, each with its own API format. */
export function serveLocators(pages: FastifyInstance): void {
  const refuse = (reply: FastifyReply) => reply.code(401).type('application/json').send({ error: 'Who are you?' });
  type Asked = FastifyRequest<{ Querystring: Record<string, string> }>;

  pages.get('/coop/locator/proximitySearch', async ({ headers, query }: Asked, reply) => {
    if (headers.authorization !== 'practice-coop' || headers.version !== '1') {
      return refuse(reply);
    }
    // Takes the type and hours first and returns the function for `map`, so that branches and cash
    // machines share one format. Cash machines pass an empty object and get no fields for hours.
    const describe = (locatorType: string, hours: object) => (site: Site) => ({
      locatorType,
      latitude: site.latitude,
      longitude: site.longitude,
      institutionName: site.name,
      address: site.street,
      city: site.city,
      state: site.state,
      postalCode: site.postal,
      country: 'USA',
      ...hours,
    });
    const near = (sites: Site[]) => listNear(sites, query.latitude, query.longitude);
    const locations = [...near(BRANCHES).map(describe('S', HOURS)), ...near(CASH_MACHINES).map(describe('A', {}))];
    return reply.type('application/json').send({ response: { locations } });
  });

  pages.get('/moneypass/Service.svc/locations/atm', async ({ query }: Asked, reply) => {
    // Accepts only a filter such as `nearby(40.75,-73.98,100)`, with exactly this radius. Without
    // a match, both coordinates are undefined, so the check of `longitude` below covers both.
    const [, latitude, longitude] = query.spatialFilter?.match(/^nearby\(([-\d.]+),([-\d.]+),100\)$/) ?? [];
    if (query.key !== 'practice-moneypass' || !longitude) {
      return refuse(reply);
    }
    // The index counts the sites left after filtering, so the first market nearby is the one that
    // takes deposits: Lantern Market in New York, Mill Street Market in Maple River.
    const results = listNear(MARKETS, latitude, longitude).map((site, index) => ({
      atmLocation: {
        isDepositAvailable: index === 0,
        coordinates: { latitude: site.latitude, longitude: site.longitude },
        name: site.name,
        available24hours: true,
        address: { street: site.street, city: site.city, state: site.state, postalCode: site.postal, country: 'USA' },
      },
    }));
    return reply.type('application/json').send({ results });
  });

  pages.post('/allpoint/GetItems.aspx', async ({ body }, reply) => {
    // `Object` turns a missing body into an empty object, which the next check refuses instead of
    // throwing an exception.
    const form: Record<string, string> = Object(body);
    // The names are compared as one joined text, so the fields must also arrive in this order.
    // `rnd` must be present, but its value doesn't matter.
    if (Object.keys(form).join() !== 'lat,lng,searchby,rnd' || form.searchby !== '3|') {
      return refuse(reply);
    }
    // The CDATA sections let names and streets contain characters such as `&` unescaped, and pass
    // the line break after the network's name on as text. A value containing `]]>` would end its
    // section early.
    const markers = listNear(PHARMACIES, form.lat, form.lng).map(
      (site) => `<marker lat="${site.latitude}" lng="${site.longitude}">
        <label><![CDATA[Allpoint<br>${site.name}]]></label>
        <tab><add1><![CDATA[${site.street}]]></add1><add2><![CDATA[${site.city}, ${site.state} ${site.postal}]]></add2></tab>
        <tab><add1><![CDATA[Free of charge]]></add1></tab>
      </marker>`,
    );
    // If no pharmacy is near, the response is still valid XML, with an empty list of markers.
    return reply.type('text/xml').send(`<?xml version="1.0"?><markers>${markers.join('')}</markers>`);
  });
}

/*
 * Requests Allpoint's ATMs near a position and converts the XML response to `Location` records.
 * Elements are first flattened to plain objects, so that the record reader can check them as it
 * does for JSON.
 */
import { parseXml, XmlElement } from '@rgrove/parse-xml';
import { createRecordReader } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { Coordinates } from '@/platform/geocodeAddress.types';
import type { Location } from './Location';
import { parseDegrees, sendAtmNetworkRequest } from './sendAtmNetworkRequest';

interface Marker {
  lat: number;
  lng: number;
  label: string;
  /** Street address. */
  add1: string;
  /** City, state and ZIP code, such as "Maple River, VT 05401". */
  add2: string;
}

/**
 * Coordinates arrive as text in XML attributes and are converted by `parseDegrees`. A marker
 * without them is skipped, and the others are kept.
 */
const readMarkers = createRecordReader<{ markers: Marker[] }>({
  markers: [
    createRecordReader<Marker>({ lat: parseDegrees, lng: parseDegrees, label: 'label', add1: 'label', add2: 'label' }),
  ],
});

/**
 * Children also include text nodes, which have no name. A missing parent gives an empty array, so
 * lookups can be chained.
 */
function findChildren(parent: XmlElement | null | undefined, name: string): XmlElement[] {
  return (parent?.children ?? []).filter((child) => child instanceof XmlElement && child.name === name) as XmlElement[];
}

/** Converts a marker element to a record. The first tab of the marker contains its address. */
function flatten(marker: XmlElement) {
  const [tab] = findChildren(marker, 'tab');
  const readText = (parent: XmlElement | undefined, name: string) => findChildren(parent, name)[0]?.text;
  return {
    ...marker.attributes,
    label: readText(marker, 'label'),
    add1: readText(tab, 'add1'),
    add2: readText(tab, 'add2'),
  };
}

/**
 * Throws if the response isn't well-formed XML, which makes this network's search fail.
 */
export function parseAllpointLocations(reply: string): Location[] {
  const { root } = parseXml(reply);
  const { markers } = readMarkers({ markers: findChildren(root, 'marker').map(flatten) });
  return markers.map(({ lat, lng, label, add1, add2 }) => {
    // "Maple River, VT 05401" is split into "Maple River" and "VT 05401", and the rest into "VT"
    // and "05401". Parts that are missing become empty strings.
    const [locality = '', rest = ''] = add2.split(', ');
    const [region = '', postal = ''] = rest.split(' ');
    return {
      network: 'ALLPOINT',
      type: 'ATM',
      latitude: lat,
      longitude: lng,
      name: label.replace('Allpoint<br>', ''),
      hours: {},
      streetAddress: add1,
      locality,
      region,
      postal,
    };
  });
}

export async function getAllpoint({ latitude, longitude }: Coordinates): Promise<Location[]> {
  // The Host header is sent only if one is configured.
  const { ALLPOINT_LOCATOR_HOST: host } = buildConfiguration;
  const reply = await sendAtmNetworkRequest('ALLPOINT_LOCATOR_URL', {
    path: '/GetItems.aspx',
    headers: {
      Accept: '*/*',
      ...(host && { Host: host }),
      'Content-Type': 'application/x-www-form-urlencoded',
    },
    body: `lat=${latitude}&lng=${longitude}&searchby=3|&rnd=${Date.now() / 1000}`,
  });
  return parseAllpointLocations(reply.bodyString);
}

import { createHash, X509Certificate } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withInfoPlist,
} from 'expo/config-plugins';

export const PINNED_CERTIFICATES = ['AmazonRootCA1', 'AmazonRootCA2', 'AmazonRootCA3', 'AmazonRootCA4'];

/** Both systems compare the SHA-256 digest of the authority's public key, so a re-issued certificate still fits. */
function readPins(projectRoot: string): string[] {
  return PINNED_CERTIFICATES.map((name) => {
    const certificate = new X509Certificate(readFileSync(join(projectRoot, 'plugins/certificates', `${name}.pem`)));
    const publicKey = certificate.publicKey.export({ type: 'spki', format: 'der' });
    return createHash('sha256').update(publicKey).digest('base64');
  });
}

function pinnedSecurityConfig(host: string, pins: string[]): string {
  return `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  <base-config cleartextTrafficPermitted="false" />
  <domain-config cleartextTrafficPermitted="false">
    <domain includeSubdomains="false">${host}</domain>
    <pin-set>
${pins.map((pin) => `      <pin digest="SHA-256">${pin}</pin>`).join('\n')}
    </pin-set>
  </domain-config>
</network-security-config>
`;
}

/** A server on the developer's machine speaks plain HTTP, which both systems refuse unless its host is named. */
function localSecurityConfig(host: string): string {
  return `<?xml version="1.0" encoding="utf-8"?>
<network-security-config>
  <domain-config cleartextTrafficPermitted="true">
    <domain includeSubdomains="false">${host}</domain>
    <domain includeSubdomains="false">10.0.2.2</domain>
    <domain includeSubdomains="false">localhost</domain>
  </domain-config>
</network-security-config>
`;
}

/** The systems check the pins of every connection to the server by themselves, so no request can forget them. */
export const withPinnedCertificates: ConfigPlugin<{ apiUrl: string }> = (config, { apiUrl }) => {
  const { hostname, protocol } = new URL(apiUrl);
  const isLocal = protocol === 'http:';

  const withIos = withInfoPlist(config, (ios) => {
    ios.modResults.NSAppTransportSecurity = isLocal
      ? { NSAllowsLocalNetworking: true }
      : {
          NSPinnedDomains: {
            [hostname]: {
              NSPinnedCAIdentities: readPins(ios.modRequest.projectRoot).map((pin) => ({ 'SPKI-SHA256-BASE64': pin })),
            },
          },
        };
    return ios;
  });

  const withManifest = withAndroidManifest(withIos, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return android;
  });

  return withDangerousMod(withManifest, [
    'android',
    (android) => {
      const folder = join(android.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      const content = isLocal
        ? localSecurityConfig(hostname)
        : pinnedSecurityConfig(hostname, readPins(android.modRequest.projectRoot));
      writeFileSync(join(folder, 'network_security_config.xml'), content);
      return android;
    },
  ]);
};

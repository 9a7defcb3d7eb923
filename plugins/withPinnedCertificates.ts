/*
 * Splits the given URLs by protocol, pins the https: hosts to the public keys of certificate
 * authorities, and writes the result into both native projects. The digests are computed from the
 * PEM files while the mods run, so iOS and Android get the same pins. iOS reads them from
 * Info.plist. Android needs two steps that belong together: the manifest names an XML resource,
 * and the dangerous mod writes it.
 */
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

const PINNED_CERTIFICATES = ['AmazonRootCA1', 'AmazonRootCA2', 'AmazonRootCA3', 'AmazonRootCA4'];

/** Returns the SHA-256 digests of the authorities' public keys, which don't change when a certificate is reissued. */
function readPins(projectRoot: string): string[] {
  return PINNED_CERTIFICATES.map((name) => {
    const certificate = new X509Certificate(readFileSync(join(projectRoot, 'plugins/certificates', `${name}.pem`)));
    // Both systems compare digests of the whole SubjectPublicKeyInfo structure in DER form. A
    // digest of the certificate or of the bare key would match nothing, and pinned connections
    // would fail.
    const publicKey = certificate.publicKey.export({ type: 'spki', format: 'der' });
    return createHash('sha256').update(publicKey).digest('base64');
  });
}

function writeSecurityConfig(androidRoot: string, buildType: string, rules: string): void {
  const folder = join(androidRoot, 'app/src', buildType, 'res/xml');
  mkdirSync(folder, { recursive: true });
  const content = `<?xml version="1.0" encoding="utf-8"?>\n<network-security-config>\n${rules}\n</network-security-config>\n`;
  writeFileSync(join(folder, 'network_security_config.xml'), content);
}

/** Allows HTTP for a server on a developer's machine. */
function allowPlainHttp(host: string): string {
  return `  <domain-config cleartextTrafficPermitted="true"><domain>${host}</domain></domain-config>`;
}

/**
 * A connection passes if one pin matches a certificate in its chain, so the list can hold several
 * authorities. Without includeSubdomains, the entry covers only this exact host.
 */
function pinHost(host: string, pins: string[]): string {
  const pinSet = pins.map((pin) => `      <pin digest="SHA-256">${pin}</pin>`).join('\n');
  return `  <domain-config>\n    <domain>${host}</domain>\n    <pin-set>\n${pinSet}\n    </pin-set>\n  </domain-config>`;
}

/** Pins the certificates in the configuration of iOS and Android, which check them for every request to these URLs. */
export const withPinnedCertificates: ConfigPlugin<{ addresses: string[] }> = (config, { addresses }) => {
  const hosts = addresses.map((address) => new URL(address));
  const pinned = hosts.filter(({ protocol }) => protocol === 'https:').map(({ hostname }) => hostname);
  const others = hosts.filter(({ protocol }) => protocol !== 'https:').map(({ hostname }) => hostname);

  const withIos = withInfoPlist(config, (ios) => {
    const pins = readPins(ios.modRequest.projectRoot).map((pin) => ({ 'SPKI-SHA256-BASE64': pin }));
    // The whole dictionary is replaced, so transport settings that were already there are dropped.
    // Without https: hosts, the spread of `false` adds no key.
    ios.modResults.NSAppTransportSecurity = {
      // Development builds load their code from the developer's machine.
      NSAllowsLocalNetworking: true,
      ...(pinned.length > 0 && {
        NSPinnedDomains: Object.fromEntries(pinned.map((host) => [host, { NSPinnedCAIdentities: pins }])),
      }),
    };
    return ios;
  });

  const withManifest = withAndroidManifest(withIos, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    // Must match the file name in writeSecurityConfig, without its extension.
    application.$['android:networkSecurityConfig'] = '@xml/network_security_config';
    return android;
  });

  return withDangerousMod(withManifest, [
    'android',
    (android) => {
      const { platformProjectRoot, projectRoot } = android.modRequest;
      const pins = readPins(projectRoot);
      const rules = [
        // Android 7 and 8 allow unencrypted HTTP by default.
        '  <base-config cleartextTrafficPermitted="false" />',
        ...pinned.map((host) => pinHost(host, pins)),
        ...others.map(allowPlainHttp),
      ];
      writeSecurityConfig(platformProjectRoot, 'main', rules.join('\n'));
      // A build type's resource replaces the one of the same name in main as a whole, so these
      // builds get HTTP for all hosts and none of the pins.
      for (const buildType of ['debug', 'debugOptimized']) {
        writeSecurityConfig(platformProjectRoot, buildType, '  <base-config cleartextTrafficPermitted="true" />');
      }
      return android;
    },
  ]);
};

const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const { getBuildConfiguration, readTenant } = require('./tenants/readTenant.ts');

// The crash reporter brings parts for websites, which phones would load in vain.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, includeWebFeedback: false });
const tenant = readTenant();

// The build configuration is written into the compiled modules, so each configuration needs compiled modules of its own.
config.cacheVersion = JSON.stringify(getBuildConfiguration(tenant));

// A module is evaluated when its first import is used, not when the application starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Their native halves are left out in the same way: see react-native.config.ts.
const googleServices = { android: tenant.GOOGLE_SERVICES_FILE, ios: tenant.GOOGLE_SERVICES_FILE_IOS };
// Only developers' builds open the catalogue of the design system.
const isLeftOut = (name, platform) =>
  name.startsWith('@react-native-firebase/')
    ? !googleServices[platform]
    : name.endsWith('/features/catalogue') && !tenant.SHOW_KITCHEN_SINK;
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  isLeftOut(name, platform) ? { type: 'empty' } : (resolveRequest ?? context.resolveRequest)(context, name, platform);

module.exports = config;

const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const { getBuildConfiguration, readTenant } = require('./tenants/readTenant.ts');

// Leaves out the crash reporter's features for websites, which phones can't use.
const config = getSentryExpoConfig(__dirname, { includeWebReplay: false, includeWebFeedback: false });
const tenant = readTenant();

// The compiled modules contain the build configuration, so each configuration needs its own cache.
config.cacheVersion = JSON.stringify(getBuildConfiguration(tenant));

// A module is evaluated when its first import is used, not when the application starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Builds without Google services exclude the Firebase packages. For their native code, see react-native.config.ts.
const googleServices = { android: tenant.GOOGLE_SERVICES_FILE, ios: tenant.GOOGLE_SERVICES_FILE_IOS };
// The catalogue of the design system is only for developers.
const isExcluded = (name, platform) =>
  name.startsWith('@react-native-firebase/')
    ? !googleServices[platform]
    : name.endsWith('/features/catalogue') && !tenant.SHOW_KITCHEN_SINK;
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  isExcluded(name, platform) ? { type: 'empty' } : (resolveRequest ?? context.resolveRequest)(context, name, platform);

module.exports = config;

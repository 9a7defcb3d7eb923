/*
 * Takes the institution's colours from the build configuration once, when the module loads, with a
 * default for a missing one.
 */
import Color from 'color';
import { buildConfiguration } from '@/platform/buildConfiguration';

export const INSTITUTION_PRIMARY_COLOR = buildConfiguration.PRIMARY_COLOR || '#1A4338';
export const INSTITUTION_SECONDARY_COLOR = buildConfiguration.SECONDARY_COLOR || '#006553';
export const INSTITUTION_TERTIARY_COLOR = buildConfiguration.TERTIARY_COLOR || '#7FBC5B';
/**
 * `fade` removes a share of the existing alpha, so an opaque colour goes from 1 to 0.9.
 */
export const INSTITUTION_LIGHT_PRIMARY_COLOR = Color(INSTITUTION_PRIMARY_COLOR).fade(0.1).string();

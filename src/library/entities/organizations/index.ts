export { useFetchOrganizationUsers } from './hooks';

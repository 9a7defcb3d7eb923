export { API } from './api';
export { useFetchOrganizationUsers } from './hooks';

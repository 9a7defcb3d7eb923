// The four steps in which a wire is sent from a template.
export { DetailsSelector } from './sending/DetailsSelector';
export { MethodSelector } from './sending/MethodSelector';
export { Review } from './sending/Review';
export { TemplateSelector } from './sending/TemplateSelector';

// The screens for sending a wire from a template, one for each step.
export { DetailsSelector } from './sending/DetailsSelector';
export { MethodSelector } from './sending/MethodSelector';
export { Review } from './sending/Review';
export { TemplateSelector } from './sending/TemplateSelector';

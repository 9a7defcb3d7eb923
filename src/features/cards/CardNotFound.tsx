import { EmptyState } from '@/ui/alerts/EmptyState';
import { MissingCards } from './MissingCards';

/** For the screens of one card. A link may lead to one that the member no longer has, or that hasn't been loaded yet. */
export function CardNotFound() {
  return (
    <MissingCards>
      <EmptyState statusText="Card not found" />
    </MissingCards>
  );
}

/*
 * Turns one configured menu block into a heading and a list of rows. Entries pass two filters: the
 * selector checks type and feature flags, then `Section` checks whether the target exists for this
 * member. `Item` picks a component by the entry's type, and that component knows how to open its
 * target: by navigation, as a page, through a fetched link or as an embedded app. All four log the
 * press under the section's name.
 */
import { useSelector } from 'react-redux';
import { useIsRouteAvailable } from '@/hooks/navigation/RouteAvailability';
import { useNavigateTo } from '@/hooks/navigation/useNavigate';
import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';
import { useL10n } from '@/l10n';
import {
  type LibraryState,
  type MoreBlock,
  type MoreItem,
  modules,
  useInstitution,
  useInstitutionHelpers,
} from '@/library';
import { HeaderSection, MoreButton } from './MoreButton';
import { isBrowserItem, isDacopItem, isNavItem, isVAFItem, logButtonPress, selectSectionItems } from './moreItems';
import { useOpenPage } from './useOpenPage';

/**
 * `Item` is narrowed by the buttons that need a certain optional field, so they can read it
 * without checking for `undefined`.
 */
interface ItemProps<Item = MoreItem> {
  item: Item;
  sectionName: string;
  isLast: boolean;
}

/** A section of the More menu, as configured by the institution. Hidden if the member can use none of its entries. */
export function Section({ section }: { section: MoreBlock }) {
  const isRouteAvailable = useIsRouteAvailable();
  // The app list may be missing, in which case no embedded app matches and those entries are
  // dropped.
  const apps = useInstitution()?.apps ?? [];
  // The type tests run in the same order as in `Item`. An entry with both a screen name and a URL
  // is therefore treated as navigation in both places, and is hidden if its route is unavailable.
  // The comparison with `apps` is reached only by embedded apps, as the selector has already
  // removed entries without a type.
  const items = useSelector((state: LibraryState) => selectSectionItems(state, section)).filter((item) =>
    isNavItem(item)
      ? isRouteAvailable(item.stack_screen_name)
      : isBrowserItem(item) || isDacopItem(item) || apps.some(({ client_id }) => client_id === item.vaf_app_client_id),
  );
  if (items.length === 0) {
    return null;
  }
  // `isLast` is computed from the filtered list: of three configured entries with the last one
  // hidden, the one at index 1 loses its separator.
  return (
    <>
      <HeaderSection title={section.section_name} icon={section.icon_name} />
      {items.map((item, index) => (
        <Item
          // biome-ignore lint/suspicious/noArrayIndexKey: entries may have no name, so only the index is unique
          key={index}
          item={item}
          sectionName={section.section_name}
          isLast={index + 1 === items.length}
        />
      ))}
    </>
  );
}

/**
 * An entry can satisfy several type checks, so the order of these conditions decides which button
 * it gets.
 */
function Item({ item, ...place }: ItemProps) {
  if (isNavItem(item)) {
    return <NavButton item={item} {...place} />;
  }
  if (isBrowserItem(item)) {
    return <BrowserButton item={item} {...place} />;
  }
  if (isDacopItem(item)) {
    return <DacopItem item={item} {...place} />;
  }
  return isVAFItem(item) && <VAFItem item={item} {...place} />;
}

function NavButton({ item, sectionName, isLast }: ItemProps<MoreItem & { stack_screen_name: string }>) {
  const { display_name, stack_screen_name, include_chevron } = item;
  const isRouteAvailable = useIsRouteAvailable();
  const navigateTo = useNavigateTo();
  const open = () => {
    // Checks the route again at the time of the press. If it has become unavailable, nothing opens
    // and nothing is logged.
    if (isRouteAvailable(stack_screen_name)) {
      navigateTo(stack_screen_name, {});
      logButtonPress(sectionName, display_name, stack_screen_name);
    }
  };
  return <MoreButton title={display_name} chevron={include_chevron} isLast={isLast} onPress={open} />;
}

function BrowserButton({ item, sectionName, isLast }: ItemProps<MoreItem & { browser_url: string }>) {
  const { open, loading } = useOpenPage(item);
  // Logs the press right away, even if the URL still has to be signed and the page opens later or
  // not at all.
  const press = () => {
    open();
    logButtonPress(sectionName, item.display_name);
  };
  return (
    <MoreButton
      title={item.display_name}
      chevron={item.include_chevron}
      isLast={isLast}
      loading={loading}
      onPress={press}
    />
  );
}

/** The menu entry for opening a new account at the institution. */
function DacopItem({ item, sectionName, isLast }: ItemProps) {
  const { t } = useL10n();
  const navigate = useNavigateIfFocused();
  const { fetchDacopLink } = modules.dacop.useFetchDacopLink();
  const open = () => {
    // The link is requested anew on each press. On failure the toast appears and no screen opens,
    // so the member can simply press again.
    fetchDacopLink({
      messaging: {
        toast: {
          error: t('feed-services-toast-error-dacop-fetch-token', 'An error occurred opening your application'),
        },
      },
      onSuccess: ({ link }) => navigate('DacopWebview', { url: link }),
    });
    logButtonPress(sectionName, item.display_name);
  };
  return <MoreButton title={item.display_name} chevron={item.include_chevron} isLast={isLast} onPress={open} />;
}

/** The menu entry for an embedded app. Hidden if the institution doesn't offer the app. */
function VAFItem({ item, sectionName, isLast }: ItemProps<MoreItem & { vaf_app_client_id: string }>) {
  const app = useInstitution()?.apps?.find(({ client_id }) => client_id === item.vaf_app_client_id);
  const { updateAuthenticatingInstitutionApp } = useInstitutionHelpers();
  // `Section` filters such entries already; this check also gives `open` an `app` that is certain
  // to be defined.
  if (!app) {
    return null;
  }
  const open = () => {
    // The app is handed to the library's state instead of being opened by a navigation call here.
    updateAuthenticatingInstitutionApp(app);
    logButtonPress(sectionName, item.display_name);
  };
  return <MoreButton title={item.display_name} chevron={item.include_chevron} isLast={isLast} onPress={open} />;
}

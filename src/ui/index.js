/**
 * The general components under one roof. Each is loaded when it is first used, so that a screen with one button doesn't
 * wait for all the others. A list of `export … from` would load them all.
 */
module.exports = {
  // This getter reaches outside the ui folder, so the first read loads `@/library`. The getter
  // runs at each read, but `require` caches the module, so later reads give the same component.
  get Account() {
    return require('@/library').Account;
  },
  // The path is written out in full because Metro resolves `require` calls while bundling. A path
  // put together from the key at run time wouldn't be found.
  get AddressFormPart() {
    return require('./addresses/AddressFormPart').AddressFormPart;
  },
  get AddressSchema() {
    return require('./addresses/addressValues').AddressSchema;
  },
  get AlertV2() {
    return require('./alerts/AlertV2').AlertV2;
  },
  get BackButton() {
    return require('./header/BackButton').BackButton;
  },
  get Button() {
    return require('./buttons/Button').Button;
  },
  get ButtonSection() {
    return require('./cards/ButtonSection').ButtonSection;
  },
  get Checkbox() {
    return require('./inputs/choices/Checkbox').Checkbox;
  },
  get Collapsible() {
    return require('./sections/Collapsible').Collapsible;
  },
  get CollapsibleSection() {
    return require('./sections/CollapsibleSection').CollapsibleSection;
  },
  get CompactDropdown() {
    return require('./inputs/choices/CompactDropdown').CompactDropdown;
  },
  get Details() {
    return require('./sections/Details').Details;
  },
  get Dropdown() {
    return require('./inputs/choices/Dropdown').Dropdown;
  },
  get FDICBanner() {
    return require('./sections/FDICBanner').FDICBanner;
  },
  get FeatureFlag() {
    return require('./FeatureFlag').FeatureFlag;
  },
  get FeedCard() {
    return require('./cards/FeedCard').FeedCard;
  },
  // Takes and reports cents, so $12.30 is 1230. `InputMasked` with the type "currency" reports the
  // dollars "12.30" instead.
  get FloatingAmountInput() {
    return require('./inputs/FloatingAmountInput').FloatingAmountInput;
  },
  // Just the label, which is positioned absolutely and needs a box around it. `FloatingLabelInput`
  // brings the box, the input and the errors as well.
  get FloatingLabel() {
    return require('./inputs/FloatingLabel').FloatingLabel;
  },
  get FloatingLabelInput() {
    return require('./inputs/FloatingLabelInput').FloatingLabelInput;
  },
  get Form() {
    return require('./boundForm').Form;
  },
  get FormError() {
    return require('./inputs/FormError').FormError;
  },
  // Loading this module also runs its `setInputKind` call, so the component has its kind before a
  // caller can render it.
  get InputMasked() {
    return require('./inputs/InputMasked').InputMasked;
  },
  get InstitutionLogo() {
    return require('./logo/InstitutionLogo').InstitutionLogo;
  },
  get ItemCell() {
    return require('./lists/ItemCell').ItemCell;
  },
  get ItemSeparator() {
    return require('./buttons/ItemSeparator').ItemSeparator;
  },
  get KebabButton() {
    return require('./tooltip/KebabButton').KebabButton;
  },
  get MultiWeekdaySelect() {
    return require('./inputs/choices/MultiWeekdaySelect').MulitWeekdaySelect;
  },
  // The keys are sorted by character code, which puts the capital W of `MultiWeekdaySelect` before
  // the small p here.
  get MultipleSelectList() {
    return require('./inputs/pickers/MultipleSelectList').MultipleSelectList;
  },
  get RadioButtons() {
    return require('./inputs/choices/RadioButtons').RadioButtons;
  },
  get RowLoader() {
    return require('./lists/RowLoader').RowLoader;
  },
  get SectionHeader() {
    return require('./sections/SectionHeader').SectionHeader;
  },
  get ShareButton() {
    return require('./header/ShareButton').ShareButton;
  },
  get TabBar() {
    return require('./tabs/TabBar').TabBar;
  },
  // Shares its module with `TabBar`, so reading either name loads the code of both.
  get TabBarScreen() {
    return require('./tabs/TabBar').TabBarScreen;
  },
  // The public name differs from the module's `TextComponent`. A file that also imports `Text`
  // from React Native must rename one of them.
  get Text() {
    return require('./text/TextComponent').TextComponent;
  },
  get TextInputButton() {
    return require('./inputs/choices/TextInputButton').TextInputButton;
  },
  get ToggleIcon() {
    return require('./sections/ToggleIcon').ToggleIcon;
  },
  get Tooltip() {
    return require('./tooltip/Tooltip').Tooltip;
  },
  get VTouchableOpacity() {
    return require('./buttons/VTouchableOpacity').VTouchableOpacity;
  },
  get createScreenOptions() {
    return require('./header/createScreenOptions').createScreenOptions;
  },
};

// Screens that others lead to already, with what those give them. `hasScreen` hides the ways until they are built. Who
// builds one takes its line along into the feature's own file, and lets in the messages that are named here.

declare module './navigation' {
  interface RouteParams {
    // Campaigns
    YearEndSummary_2024: { entryPoint?: 'HomePopUp' | 'Account' } | undefined;
  }
}

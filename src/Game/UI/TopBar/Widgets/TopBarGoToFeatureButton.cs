/*
 * Goes to a fixed feature and leaves the open windows in place, unless a before action takes over
 * the click.
 */
namespace Brask.Sarvik.UI;

/// <summary>Opens the feature that its template names.</summary>
public sealed class TopBarGoToFeatureButton : TopBarNavigationButton
{
    public SarvikFeatureNavigation.Feature Feature;

    public void SetBeforeAction(Action? action) => BeforeAction = action;

    /// <summary>
    /// Skips the before action, which can therefore call this to proceed.
    /// </summary>
    public void OpenFeature() => Open();

    protected override void Open() => SarvikFeatureNavigation.GoToFeature(Feature, null, closeAllWindows: false);
}

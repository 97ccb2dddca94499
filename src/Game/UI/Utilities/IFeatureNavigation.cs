namespace Brask.Sarvik.UI;

/// <summary>Leads the player to a feature of the game.</summary>
public interface IFeatureNavigation
{
    /// <param name="config">What to open there; empty: its start.</param>
    void GoToFeature(SarvikFeatureNavigation.Feature feature, string config, bool closeAllWindows);
}

using Brask.Client.Gamedata;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>Leads from an achievement or a piece of news to a feature, or tells at which level that opens.</summary>
/// <param name="Feature">Empty for what leads nowhere, which counts as locked.</param>
internal readonly record struct FeatureLink(string Feature, string? Config = null)
{
    public bool IsLocked =>
        FindUnlock() is not { } unlock || (ServiceLocator.Get<IUserStatProvider>()?.UserStat?.Level ?? 0) < unlock.LevelRequirement;

    public void Go()
    {
        if (!TellIfLocked())
            SarvikFeatureNavigation.GoToFeature(Feature, Config);
    }

    /// <returns>Whether it is locked.</returns>
    public bool TellIfLocked()
    {
        if (!IsLocked)
            return false;
        GlobalCalloutsController.ShowInMiddle(Texts.Localize("ID_FEATURE_LOCKED_CALLOUT", FindUnlock()?.LevelRequirement ?? 0));
        return true;
    }

    private FeatureUnlockData? FindUnlock() => ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.FeatureUnlock.FindByPK(Feature);
}

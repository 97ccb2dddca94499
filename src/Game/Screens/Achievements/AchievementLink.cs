using Brask.Client.Gamedata;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>Leads from an achievement to the feature in which it is done.</summary>
/// <param name="Feature">Empty for an achievement that leads nowhere, which counts as locked.</param>
internal readonly record struct AchievementLink(string Feature)
{
    public bool IsLocked =>
        FindUnlock() is not { } unlock || (ServiceLocator.Get<IUserStatProvider>()?.UserStat?.Level ?? 0) < unlock.LevelRequirement;

    public void Go()
    {
        if (IsLocked)
        {
            var texts = ServiceLocator.Require<ILocalizationProvider>();
            GlobalCalloutsController.ShowInMiddle(texts.Localize("ID_FEATURE_LOCKED_CALLOUT", FindUnlock()?.LevelRequirement ?? 0));
        }
        else
            SarvikFeatureNavigation.GoToFeature(Feature);
    }

    private FeatureUnlockData? FindUnlock() => ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.FeatureUnlock.FindByPK(Feature);
}

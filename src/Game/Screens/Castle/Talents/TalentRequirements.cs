using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>The achievements that talents ask for.</summary>
public static class TalentRequirements
{
    /// <returns>What the first achievement counts to: for "player_level_8", the level 8. 0 without one.</returns>
    public static int GetCounter(List<string>? achievements) =>
        achievements is [var first, ..] ? ServiceLocator.Require<IGamedataProvider>().Gamedata!.Achievements.FindByPK(first)?.Counter ?? 0 : 0;
}

using System.Numerics;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The rules for raising a talent by a level.</summary>
internal static class TalentUpgrades
{
    /// <summary>Whether the player has reached what the next level asks for. The coins don't count.</summary>
    public static bool CanUpgrade(TalentConfig talent) =>
        talent.GetGamedata()?.CanUpgrade(talent.Level, ServiceLocator.Require<IAchievementProvider>().IsAchievementUnlocked) == true;

    /// <summary>Tells the player what is missing, or goes on to the purchase.</summary>
    /// <param name="canUpgrade">The result of <see cref="CanUpgrade"/>.</param>
    /// <param name="buy">Gets the new level.</param>
    /// <param name="refusalPosition">Where the player is told what is missing, in the world; by default in the middle.</param>
    public static void Buy(TalentConfig talent, bool canUpgrade, Action<int> buy, Vector3? refusalPosition = null)
    {
        string? refusal = !canUpgrade ? "ID_TALENT_UPGRADE_REQUIREMENTS_NOT_MET"
            : !GameCurrency.UserCanBuy(talent.GetGamedata()?.GetCostForNextLevel(talent.Level)) ? "ID_NOT_ENOUGH_CURRENCY"
            : null;
        if (refusal == null)
            buy(talent.Level + 1);
        else if (refusalPosition is { } position)
            GlobalCalloutsController.ShowCallout(Texts.Localize(refusal), position);
        else
            GlobalCalloutsController.ShowInMiddle(Texts.Localize(refusal));
    }
}

/*
 * Builds the statistics rows of a profile from a prefab, each with a localized name and a
 * formatted number. Init clears the container and adds the rows in the order of its calls.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A player's lifetime statistics, one row each.</summary>
public sealed class PlayerInfoStatsSectionController : UIComponentBase
{
    [Stored] private Transform _StatsContainer = null!;

    public void Init(UserGameStats userGameStats)
    {
        // The profile calls Init again at each stats update; without clearing, the rows would pile
        // up.
        UIUtility.ClearChildren(_StatsContainer);
        AddRow(nameof(UserGameStats.MercenaryCount), userGameStats.MercenaryCount);
        AddRow(nameof(UserGameStats.CampaignBattlesCount), userGameStats.CampaignBattlesCount);
        AddRow(nameof(UserGameStats.CastleSiegesCount), userGameStats.CastleSiegesCount);
        AddRow(nameof(UserGameStats.ColiseumWinStreak), userGameStats.ColiseumWinStreak);
        AddRow(nameof(UserGameStats.HighestPitOfDespair), userGameStats.HighestPitOfDespair);
        AddRow(nameof(UserGameStats.PitOfDespairCompleteCount), userGameStats.PitOfDespairCompleteCount);
    }

    /// <summary>
    /// The property's name makes the key, so MercenaryCount looks up ID_PLAYER_STAT_MERCENARYCOUNT,
    /// and renaming the property changes the key too. A negative value is shown as 0, and a prefab
    /// that doesn't load leaves out its row.
    /// </summary>
    private void AddRow(string name, int value)
    {
        if (UIPrefabsManager.Load<NameValueViewController>(Const.PLAYER_INFO_STAT_PREFAB) is not { } row)
            return;
        row.Object.SetParent(_StatsContainer.Object);
        row.Init(LocalizeText("ID_PLAYER_STAT_" + name.ToUpperInvariant()), GameCurrency.FormatCurrencyValue(Math.Max(0, value)));
    }
}

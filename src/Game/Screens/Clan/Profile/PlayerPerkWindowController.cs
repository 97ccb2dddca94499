/*
 * Opens the list of castle perks, sorted by the level of their first requirement. Init wraps each
 * perk of the game data in a Config and hands the sorted list to the widget, whose cells work out
 * for themselves what is locked.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The castle's perks, those that unlock first on top.</summary>
public sealed class PlayerPerkWindowController : SarvikWindowController
{
    public sealed class Config(CastlePerkData perk)
    {
        public CastlePerkData CastlePerkData => perk;
    }

    [Stored] private PlayerPerkListWidget _PerkList = null!;

    [SampleScreen(Player = "Veteran")]
    public static void PlayerPerks() => WindowsManager.Open<PlayerPerkWindowController>(Const.CASTLE_PERKS_PREFAB, UILayer.POPUP)?.Init();

    public void Init() => _PerkList.Init([.. Gamedata.CastlePerk.Items.OrderBy(GetFirstLevel).Select(perk => new Config(perk))]);

    /// <summary>
    /// Looks at the first requirement alone, whether or not it is unlocked. A perk with no
    /// requirements gets 0 and goes to the top; OrderBy is stable, so perks of equal level keep the
    /// order of the game data.
    /// </summary>
    private static int GetFirstLevel(CastlePerkData perk) => perk.Requirements is [var first, ..]
        ? ServiceLocator.Require<IAchievementProvider>().GetAchievementById(first).GetAchievementData()?.Counter ?? 0
        : 0;
}

/*
 * Extends the base leaderboard row with a league icon and a castle name, both set in InternalInit
 * once the base has filled its own part. A config that isn't a SiegeConfig gets the base's part
 * alone.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A row of the siege rankings, with the player's league and castle.</summary>
public sealed class SiegeLeaderboardListCell : LeaderboardListBaseCell
{
    public sealed class SiegeConfig : Config
    {
        public string CastleName = "";
    }

    [Stored] private Image? LeagueImage = null;
    [Stored] private Label? CastleNameText = null;

    protected override void InternalInit(Config config)
    {
        base.InternalInit(config);
        if (config is not SiegeConfig siege)
            return;
        if (Gamedata.CastleSiegeRankings.GetLeagueForScores(siege.Score, siege.Rank) is { } league)
            LeagueImage?.Sprite = UIPrefabsManager.LoadSprite(Const.SIEGE_LEAGUE_ICONS_DIR + league.Icon);
        CastleNameText.SafeSetText(siege.CastleName);
        // Another player at rank 1 gets "wood"; the user's own row gets "cream" at any rank.
        bool hasLightPlate = siege is { IsUser: false, Rank: >= 1 and <= MaxRankCustomIcon };
        CastleNameText?.Color = Palette.Get(hasLightPlate ? "wood" : "cream");
    }
}

/*
 * Shows one side of a past siege: role, names, level, guild, banner and rewards. Init does it all
 * from one config, and SiegeHistoryCellController calls it once for the player and once for the
 * opponent. If the config has no player info, a single text takes the place of the whole side.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One side of a past siege.</summary>
public sealed class SiegeHistoryInfoWidget : UIComponentBase
{
    public sealed class SiegeHistoryConfig
    {
        public UserInfo? Info;
        public SiegeOutCome? Outcome;
        public bool IsAttacker;

        /// <summary>The attacker has left the siege without an end.</summary>
        public bool Forfeited;

        /// <summary>0 is not shown.</summary>
        public int Might;
    }

    [Stored] private SceneObject ForfeitText = null!;

    /// <summary>Hidden when nobody knows the player.</summary>
    [Stored] private SceneObject Side = null!;
    [Stored] private Label RoleText = null!;
    [Stored] private Label PlayerNameText = null!;
    [Stored] private Label CastleNameText = null!;
    [Stored] private Label LevelText = null!;
    [Stored] private Label TagText = null!;
    [Stored] private GuildBannerController BannerController = null!;
    [Stored] private SiegeHistoryRewardsWidget RewardsWidget = null!;

    public void Init(SiegeHistoryConfig config)
    {
        ForfeitText.Active = config.Info == null;
        Side.Active = config.Info != null;
        // The labels keep the values of an earlier siege here, which does no harm only because
        // Side was hidden above.
        if (config.Info is not { } player)
            return;
        // The order of the cases matters: an attacker who left has IsAttacker set as well, and
        // would get the plain attacker text if that case came first.
        RoleText.Text = LocalizeText(config switch
        {
            { Forfeited: true } => "ID_SIEGE_ATTACKER_LEFT",
            { IsAttacker: true } => "ID_SIEGE_ATTACKER",
            _ => "ID_SIEGE_DEFENDER",
        });
        PlayerNameText.Text = User.GetDisplayName(player.Nickname) ?? "";
        CastleNameText.Text = player.GetCastleName();
        LevelText.Text = $"{player.Level}";
        // A null and an empty guild name both count as having no guild.
        TagText.Text = string.IsNullOrEmpty(player.GuildName) ? LocalizeText("ID_NO_GUILD") : player.GuildName;
        BannerController.Init(GuildBannerController.GetBannerFromUserInfo(player));
        // A siege without an outcome is shown with an influence change of 0.
        RewardsWidget.Init(config.Outcome?.DeltaInfluences ?? 0, config.Might);
    }
}

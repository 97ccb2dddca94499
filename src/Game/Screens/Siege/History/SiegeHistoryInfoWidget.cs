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

        /// <summary>The siege never took place.</summary>
        public bool Forfeited;

        /// <summary>0 is not shown.</summary>
        public int Might;
    }

    [Stored] private SceneObject ForfeitText = null!;

    /// <summary>Holds everything that a forfeited side doesn't show.</summary>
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
        bool isShown = config is { Forfeited: false, Info: not null };
        ForfeitText.Active = !isShown;
        Side.Active = isShown;
        if (!isShown)
            return;
        var player = config.Info!;
        RoleText.Text = LocalizeText(config.IsAttacker ? "ID_SIEGE_ATTACKER" : "ID_SIEGE_DEFENDER");
        PlayerNameText.Text = User.GetDisplayName(player.Nickname) ?? "";
        CastleNameText.Text = player.GetCastleName();
        LevelText.Text = $"{player.Level}";
        TagText.Text = player.GuildName;
        BannerController.Object.Active = player.IsInGuild();
        BannerController.Init(GuildBannerController.GetBannerFromUserInfo(player));
        RewardsWidget.Init(config.Outcome?.DeltaInfluences ?? 0, config.Might);
    }
}

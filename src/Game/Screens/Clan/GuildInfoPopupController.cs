using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Shows any clan. It closes when the player has joined one or asked to.</summary>
public sealed class GuildInfoPopupController : SarvikWindowController
{
    [Stored] private Transform _ContentContainer = null!;
    [Stored] private SceneObject _CombatTopBar = null!;

    private GuildInfoController? _guildInfo;
    private string? ownGuildId;

    private static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    [SampleScreen(Player = "AfterTutorial")]
    public static void ClanPopup() => Clan.SearchGuild(new(), (_, guilds) =>
        WindowsManager.Open<GuildInfoPopupController>(Const.GUILD_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(guilds![0], inCombat: false));

    /// <param name="inCombat">Battles have no top bar, so the popup shows its own.</param>
    public void Init(Guild guild, bool inCombat)
    {
        _CombatTopBar.Active = inCombat;
        _guildInfo?.Init(guild);
    }

    public void Init(string guildId, bool inCombat) => CallServer<GuildInfo>(
        done => Clan.GetGuildInfo(guildId, done),
        info => Init(info.Guild!, inCombat),
        _ => Close(),
        LoadingViewType.UI);

    protected override void OnCreate()
    {
        base.OnCreate();
        ownGuildId = Clan.CurrentGuild?.Id;
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, () =>
        {
            // For a member the event also tells of changes inside the clan.
            if (ownGuildId == null || Clan.CurrentGuild?.Id != ownGuildId)
                Close();
            else
                _guildInfo?.Refresh();
        });
        Listen(GameEventsConstants.ON_GUILD_JOIN_ANSWERED, () =>
        {
            // Who was refused may ask again.
            if (Clan.CurrentGuild == null && _guildInfo is { IsWaitingForAnswer: true, Guild: { } guild })
                Init(guild.Id, _CombatTopBar.Active);
        });

        // The page of the clan's main window, without the part that makes it follow the player's own clan.
        _guildInfo = UIPrefabsManager.LoadInto<GuildInfoController>(_ContentContainer, Const.GUILD_INFO_PREFAB);
        _guildInfo?.Get<GuildTabViewCell>()?.DestroyNow();
    }
}

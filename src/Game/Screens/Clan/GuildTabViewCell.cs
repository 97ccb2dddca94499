using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>A page of the clan's main window.</summary>
public class GuildTabViewCell : AsyncTabViewCell
{
    public class Config;

    protected static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    public virtual void Init(Config config)
    {
    }

    /// <summary>Shows the player's clan now and after each change.</summary>
    protected void Follow(Action<Client.Model.Guild> show)
    {
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, ShowGuild);
        ShowGuild();

        void ShowGuild()
        {
            if (Clan.CurrentGuild is { } guild)
                show(guild);
        }
    }
}

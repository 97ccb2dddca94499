using Brask.Client.Model;

namespace Brask.Sarvik.Managers;

/// <summary>The player's clan.</summary>
public interface IGuildManager
{
    Guild? CurrentGuild { get; }

    /// <returns>The player's own request for help with that id.</returns>
    BaseMessage? GetOwnGuildHelpMessage(string messageId);
}

/*
 * Base of the clan feed payloads. Each subclass passes its type to the constructor, and
 * RegisterTypes maps type values to classes. GuildMessagePayloadConverter reads them and puts an
 * InvalidPayload in place of one that it can't read.
 */
using Brask.Sarvik.UI;

namespace Brask.Client.Model;

/// <summary>What a message of the clan's feed says.</summary>
public abstract class GuildFeedItemPayload(GuildFeedItemPayloadType type)
    : BasePayload<GuildFeedItemPayload, GuildFeedItemPayloadType>(type), ICellPath
{
    public static void RegisterTypes()
    {
        Register<InvalidPayload>(GuildFeedItemPayloadType.Invalid);
        Register<AskToJoinPayload>(GuildFeedItemPayloadType.AskToJoin);
        Register<AskPodHelpPayload>(GuildFeedItemPayloadType.AskPodHelp);
        Register<AskColiseumHelpPayload>(GuildFeedItemPayloadType.AskColiseumHelp);
        Register<AskAttackTalentHelpPayload>(GuildFeedItemPayloadType.AskAttackTalentHelp);
    }

    /// <summary>
    /// InvalidPayload ends up here; AskToJoinPayload and HelpPayload override it.
    /// </summary>
    public virtual string GetCellPath() => "Sarvik/15.0_Chat/DebugChatCell";
}

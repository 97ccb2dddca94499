/*
 * Shows a chat entry that is no player's text as a single line. Init stores the message for the
 * tap handler and fills the label, either with the localized text for a joined channel or with the
 * payload as JSON. The text for a join is built in a static method, because the footer strip shows
 * the same line.
 */
using System.Numerics;
using Brask.ChatClient;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using Newtonsoft.Json;

namespace Brask.Sarvik.UI;

/// <summary>A line between the bubbles, such as that of a joined channel.</summary>
public sealed class ChatNotificationCell : ScrollViewCell, IChatCell
{
    [Stored] private Label? _Message = null;

    private BaseMessage? _chatMessage;
    private Action<IChatCell>? _onClick;

    public BaseMessage? ChatMessage => _chatMessage;

    public Vector3 Position => Transform.WorldPosition;

    /// <summary>Names the clan in its own room, and the number of any other channel.</summary>
    public static void GetTextForLocalJoin(LocalJoinPayload? payload, ILocalizationProvider localization, Action<string> callback)
    {
        // The callback runs exactly once and before the method returns, even without a payload, so
        // the caller's label never keeps an old text.
        if (payload == null)
        {
            callback("");
            return;
        }
        // Without a current clan the name is null, and the channel's ShortId takes its place as
        // for other rooms.
        string? clan = payload.Channel.ChatType == ChatType.Guild ? ServiceLocator.Require<GuildManager>().CurrentGuild?.Name : null;
        callback(localization.Localize("ID_CHAT_JOINED_CHANNEL_FORMAT", clan ?? payload.Channel.ShortId));
    }

    public void Init(BaseMessage chatMessage, ChatType chatType, Action<IChatCell>? onClick)
    {
        (_chatMessage, _onClick) = (chatMessage, onClick);
        if (chatMessage.Payload is LocalJoinPayload join)
            GetTextForLocalJoin(join, LocalizationProvider, text => _Message.SafeSetText(text));
        else
            _Message.SafeSetText(chatMessage.Payload is ChatMessagePayload other ? JsonConvert.SerializeObject(other) : "");
    }

    [Handler] public void OnClick() => _onClick?.Invoke(this);
}

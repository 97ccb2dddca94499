/*
 * Draws one chat message: name, text, level, age, portrait and a bubble fitted to the text. Init
 * stores the message, empties the cell while its sender is unknown and asks UserInfoCacheManager
 * for him. SetSender takes the answer, and Refresh then draws everything from _chatMessage and
 * _senderInfo, which must belong to the same person. The shorter Init goes round all this and
 * writes two labels directly.
 */
using System.Numerics;
using Brask.ChatClient;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What somebody has written, in a bubble beside his portrait.</summary>
public sealed class ChatMessageCell : ScrollViewCell, IChatCell
{
    [Stored] private Image? _ProfileImageFrame = null;
    [Stored] private Label? _PlayerName = null;
    [Stored] private Image? _ProfileImage = null;
    [Stored] private Label? _Message = null;
    [Stored] private Label? _Level = null;
    [Stored] private Label? _Time = null;

    /// <summary>It becomes as wide as the message, up to the width it has in the template.</summary>
    [Stored] private UIRect? _Bubble = null;

    private BaseMessage? _chatMessage;
    private ChatType _chatType;
    private Action<IChatCell>? _onClick;
    private UserInfo? _senderInfo;
    /// <summary>
    /// The template's size has to be kept here, because Refresh changes the width of _Bubble
    /// itself.
    /// </summary>
    private Vector2 maxBubbleSize;
    private Vector2 bubbleEdge;

    public BaseMessage? ChatMessage => _chatMessage;

    public Vector3 Position => Transform.WorldPosition;

    /// <summary>The clan tells nothing in its own room.</summary>
    private string displayPlayerName => GetDisplayName(_senderInfo!, withClan: _chatType != ChatType.Guild);

    /// <summary>
    /// A server's text is a key that gets localized, while a player's text is shown as he wrote it.
    /// A payload of another kind gives an empty bubble.
    /// </summary>
    private string displayMessage => _chatMessage?.Payload switch
    {
        TextPayload text => text.Message,
        ServerTextPayload text => LocalizeText(text.Message),
        _ => "",
    };

    /// <param name="withClan">Adds the clan's tag, if the player has one.</param>
    public static string GetDisplayName(UserInfo player, bool withClan)
    {
        string name = User.GetDisplayName(player.Nickname) ?? "";
        return withClan && player.IsInGuild()
            ? Texts.Localize("ID_GUILD_TAG_USERNAME_FORMAT", name, player.GuildId.ToUpperInvariant())
            : name;
    }

    public void Init(BaseMessage chatMessage, ChatType chatType, Action<IChatCell>? onClick)
    {
        _chatMessage = chatMessage;
        _chatType = chatType;
        _onClick = onClick;
        // A sender who stays the same is kept, so a reused cell shows him at once without a
        // lookup. Another one must be forgotten before Refresh, or his name and portrait would
        // stand beside the new text.
        if (_senderInfo?.Id != chatMessage.From)
            _senderInfo = null;
        Refresh();
        if (_senderInfo == null && !string.IsNullOrEmpty(chatMessage.From))
            ServiceLocator.Require<UserInfoCacheManager>().Get(chatMessage.From, (_, sender) => SetSender(sender));
    }

    /// <summary>Fills only the name and the message.</summary>
    public void Init(string fromText, string messageText)
    {
        // Refresh is not called, so portrait, level, time and the bubble's width stay as they are.
        _PlayerName.SafeSetText(fromText);
        _Message.SafeSetText(messageText);
    }

    [Handler] public void OnClick() => _onClick?.Invoke(this);

    protected override void OnCreate()
    {
        if (_Bubble != null && _Message != null)
            (maxBubbleSize, bubbleEdge) = (_Bubble.Size, _Bubble.Size - _Message.Rect.Size);
    }

    /// <summary>The cell may show somebody else's message by now.</summary>
    private void SetSender(UserInfo? sender)
    {
        if (Destroyed || sender == null || sender.Id != _chatMessage?.From)
            return;
        _senderInfo = sender;
        Refresh();
    }

    private void Refresh()
    {
        bool isKnown = _senderInfo != null;
        _PlayerName.SafeSetText(isKnown ? displayPlayerName : "");
        _Message.SafeSetText(isKnown ? displayMessage : "");
        _Level.SafeSetText(isKnown ? $"{_senderInfo!.Level}" : "");
        _Time?.GetOrAdd<AgeText>().Show(isKnown ? _chatMessage!.Timestamp : null);
        _Bubble?.Object.Active = isKnown;
        if (!isKnown)
            return;
        _ProfileImageFrame?.Color = PlayerPortrait.GetFrameColor(_senderInfo!);
        _ProfileImage?.Sprite = PlayerPortrait.FindPicture(_senderInfo!) ?? PlayerPortrait.LoadDefault();
        // The text is measured at the widest line the template allows, then the edge is added
        // back. With a template bubble of 570 and a label of 530 the edge is 40, so a text 200
        // wide gets a bubble of 240.
        if (_Bubble != null && _Message != null)
            _Bubble.SizeDelta = _Bubble.SizeDelta with { X = _Message.PreferredSize(maxBubbleSize.X - bubbleEdge.X).X + bubbleEdge.X };
    }
}

/*
 * Feeds the clan's and the global message list from one delegate, and decides after each change
 * how the visible list is redrawn. Setting Delegate subscribes to its events and shows the current
 * room; a change of room or channel jumps to the newest message, while a new message leaves a
 * player who has scrolled up where he is. The list then asks back for the count, prefab, size and
 * content of its cells. In the clan's room ChatMessageListNavigation chooses where the divider for
 * new messages goes, and _newMessageIndex holds a copy of that choice until the next refresh.
 */
using System.Numerics;
using Brask.ChatClient;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The messages of the chosen room, the newest at the foot. A tap on a sender opens a menu.</summary>
public sealed partial class ChatMessageListController
    : ChatCellListController, SimpleScrollView.ISimpleScrollViewDelegate, ChatMessageListNavigation.IChatMessageListNavigationDelegate
{
    public interface IChatMessageListDelegate
    {
        event Action? OnNewMessage;

        event Action? OnChannelChanged;

        event Action? OnTypeChanged;

        /// <summary>Oldest first.</summary>
        IReadOnlyList<BaseMessage>? ChatMessages { get; }

        string CurrentChannel { get; }

        ChatType CurrentType { get; }
    }

    private const float SCROLLED_UP = 0.0001f;

    // Each room has a list of its own, in an area of its own.
    [Stored] private SceneObject _clanChat = null!;
    [Stored] private SceneObject _globalChat = null!;
    [Stored] private SimpleScrollView _clanList = null!;
    [Stored] private SimpleScrollView _globalList = null!;

    /// <summary>Active only in the clan's room.</summary>
    [Stored] private ChatMessageListNavigation? _Navigation = null;

    /// <summary>A hidden label that is laid out like the text of a bubble.</summary>
    [Stored] private Label? _DynamicTextBox = null;
    [Stored] private float _ChatBubbleWidth = 570;

    /// <summary>What a bubble's cell needs besides the text.</summary>
    [Stored] private float _ChatBubbleYPadding = 40;

    /// <summary>
    /// Heights are kept by text alone, so they hold only while the width and font of
    /// _DynamicTextBox stay the same.
    /// </summary>
    private readonly Dictionary<string, float> textHeights = [];
    private SimpleScrollView? _MessageList;
    private IChatMessageListDelegate? _delegate;
    private int _newMessageIndex = UnreadMessages.NONE;
    private string? playerId;
    private IReadOnlyList<BaseMessage>? shownMessages;

    public IChatMessageListDelegate? Delegate
    {
        get => _delegate;
        set => SetupDelegate(value);
    }

    public IReadOnlyList<BaseMessage>? ChatMessages => _delegate?.ChatMessages;

    public SimpleScrollView? MessageList => _MessageList;

    public bool NewCellExists => _newMessageIndex > 0;

    private bool IsClanRoom => _delegate?.CurrentType == ChatType.Guild;

    public bool IsNewCell(int index) => NewCellExists && index == _newMessageIndex;

    /// <summary>
    /// The divider takes up a cell of its own, so a cell's index must pass through here before it
    /// is used on ChatMessages.
    /// </summary>
    public int GetDataIndex(int index) => UnreadMessages.GetMessageIndex(index, _newMessageIndex);

    public int CellCount() => ChatMessages == null ? 0 : UnreadMessages.CountCells(ChatMessages.Count, _newMessageIndex);

    public string GetCellPath(int index)
    {
        if (IsNewCell(index))
            return Const.CHAT_CELL_NEW_MESSAGE_PREFAB;
        // Callers must rule out the divider first, since it has no message behind it.
        var message = ChatMessages![GetDataIndex(index)];
        return message.Payload switch
        {
            TextPayload => message.From == playerId ? Const.CHAT_CELL_LOCAL_USER_PREFAB : Const.CHAT_CELL_USER_PREFAB,
            GuildFeedItemPayload item => GetCellPathForGuildItem(item),
            ICellPath payload => payload.GetCellPath(),
            _ => Const.CHAT_CELL_BASE_PREFAB,
        };
    }

    public void SetCell(int index, ScrollViewCell cell)
    {
        if (!IsNewCell(index) && cell is IChatCell chatCell)
            chatCell.Init(ChatMessages![GetDataIndex(index)], _delegate!.CurrentType, OnCellClicked);
    }

    /// <summary>
    /// With the default fields, a text 60 high gives a cell of 570 by 100. The divider and other
    /// payloads report zero.
    /// </summary>
    public Vector2 GetCellSize(int index) =>
        !IsNewCell(index) && ChatMessages![GetDataIndex(index)].Payload is TextPayload text
            ? new(_ChatBubbleWidth, GetTextHeight(text.Message) + _ChatBubbleYPadding)
            : Vector2.Zero;

    protected override void OnCreate()
    {
        playerId = UserInfo.GetLocalUserInfo()?.Id;
        _clanList.Delegate = _globalList.Delegate = this;
        _MessageList = _globalList;
        if (_Navigation != null)
            _Navigation.Delegate = this;
    }

    protected override void OnDestroy() => SetupDelegate(null);

    private static string GetCellPathForGuildItem(GuildFeedItemPayload item) => item.GetCellPath();

    private void SetupDelegate(IChatMessageListDelegate? source)
    {
        // The old source is released first, so setting the same one twice does not double the
        // handlers. Null only unsubscribes, which is what OnDestroy needs.
        if (_delegate != null)
        {
            _delegate.OnNewMessage -= ShowNewMessage;
            _delegate.OnChannelChanged -= ShowNewest;
            _delegate.OnTypeChanged -= ShowRoom;
        }
        _delegate = source;
        if (source == null)
            return;
        source.OnNewMessage += ShowNewMessage;
        source.OnChannelChanged += ShowNewest;
        source.OnTypeChanged += ShowRoom;
        ShowRoom();
    }

    private void ShowRoom()
    {
        _clanChat.Active = IsClanRoom;
        _globalChat.Active = !IsClanRoom;
        // This must come before ShowNewest, because both RefreshList and the navigation work on
        // the list that is current here.
        _MessageList = IsClanRoom ? _clanList : _globalList;
        _Navigation.SafeSetActive(IsClanRoom && ChatMessages != null);
        ShowNewest();
    }

    private void ShowNewMessage() => RefreshList(scrollToBottom: false);

    private void ShowNewest() => RefreshList(scrollToBottom: true);

    private void RefreshList(bool scrollToBottom)
    {
        int oldDivider = _newMessageIndex;
        // The divider is cleared before the navigation is asked, and stays cleared in any room but
        // the clan's.
        _newMessageIndex = UnreadMessages.NONE;
        if (_MessageList == null)
            return;
        if (IsClanRoom && _Navigation != null)
        {
            _Navigation.UpdatetNewMessageIndex(scrollToBottom);
            _newMessageIndex = _Navigation.GetNewMessageIndex();
        }
        // Appending is enough only if the divider has not moved and a single message was added;
        // otherwise existing cells would get wrong indices.
        bool isLonger = !scrollToBottom && _newMessageIndex == oldDivider && IsContinued(shownMessages, ChatMessages);
        shownMessages = ChatMessages;
        if (ChatMessages is not { Count: > 0 })
        {
            _MessageList.SetDirty();
            return;
        }
        // A new message must not move what the player reads further up.
        bool isScrolledUp = !scrollToBottom && _MessageList.ScrollArea.Normalized.Y > SCROLLED_UP;
        // Whether the player had scrolled up was measured above, before the list changes its
        // content. Sort is given the present content position so that the view stays in place.
        if (isLonger)
            _MessageList.Append();
        else if (isScrolledUp)
            _MessageList.Sort(_MessageList.ScrollArea.Content!.Position.Y, wait: false);
        else
            _MessageList.SetDirty();
        if (isScrolledUp)
            return;
        // The jump itself must not update the buttons, so scrolling is ignored until ShowOverlay
        // turns it on again at the end.
        _Navigation?.OverlayEnabled = false;
        _MessageList.ScrollToBottom(immediate: true, () => _Navigation?.ShowOverlay());
    }

    /// <summary>Whether only one message was added at the end.</summary>
    private static bool IsContinued(IReadOnlyList<BaseMessage>? before, IReadOnlyList<BaseMessage>? now) =>
        before is { Count: > 0 } && now?.Count == before.Count + 1 && now[0] == before[0] && now[^2] == before[^1];

    private float GetTextHeight(string text)
    {
        if (_DynamicTextBox == null)
            return 0;
        if (textHeights.TryGetValue(text, out float height))
            return height;
        _DynamicTextBox.Text = text;
        return textHeights[text] = _DynamicTextBox.PreferredSize(_DynamicTextBox.Rect.Size.X).Y;
    }
}

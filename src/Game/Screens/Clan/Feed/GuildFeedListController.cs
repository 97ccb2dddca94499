/*
 * Drives a scroll view of messages whose source and cells the subclass supplies. On enabling, it
 * fetches the profiles of all players named and only then refreshes and fades in. A feed event on
 * an active list goes straight to RefreshMessages, and the cells then look up the profiles
 * themselves.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Messages of the clan, the newest at the foot and in view.</summary>
public abstract class GuildFeedListController : ChatCellListController, SimpleScrollView.ISimpleScrollViewDelegate
{
    [Stored] private SimpleScrollView _MessagesList = null!;
    [Stored] private ClipPlayer? _ContentAnim = null;
    [Stored] private SceneObject? _EmptyFeed = null;

    protected List<BaseMessage> guildFeed = [];

    protected static GuildManager Clan => ServiceLocator.Require<GuildManager>();

    public virtual void RefreshMessages()
    {
        // Must come before SetDirty, because the scroll view gets the count, paths and contents of
        // its cells from this list.
        guildFeed = ReadMessages();
        _EmptyFeed.SafeSetActive(guildFeed.Count == 0);
        _MessagesList.SetDirty();
        _MessagesList.ScrollToBottom(immediate: true);
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.CHAT);
    }

    /// <summary>Fetches all players that the messages name in one request. The cells then find them in the cache.</summary>
    public void BatchRequestUserIds(Action onComplete) => GuildFeedCellBaseController.RequestUserInfoForIds(GetUserIdsReferencedInFeed(), _ => onComplete());

    /// <summary>
    /// Reads the source and not guildFeed, which isn't filled yet when the list first appears. If A
    /// kicks B and then writes a text, the result is A and B, each once.
    /// </summary>
    public List<string> GetUserIdsReferencedInFeed() =>
        [.. ReadMessages().SelectMany(message => (string[])[message.From, GuildFeedNotificationController.GetTargetId(message.Payload)]).Where(id => id.Length > 0).Distinct()];

    public virtual int CellCount() => guildFeed.Count;

    public virtual string GetCellPath(int index) => (guildFeed[index].Payload as ICellPath)?.GetCellPath() ?? Const.CHAT_CELL_BASE_PREFAB;

    public abstract void SetCell(int index, ScrollViewCell cell);

    public virtual System.Numerics.Vector2 GetCellSize(int index) => default;

    protected abstract List<BaseMessage> ReadMessages();

    protected override void OnCreate()
    {
        _MessagesList.Delegate = this;
        Listen(GameEventsConstants.ON_GUILD_FEED_UPDATED, OnMessage);
    }

    protected override void OnEnable()
    {
        // Holds the content at the start of the fade until the profiles are there.
        _ContentAnim?.SampleAtTime(Const.ANIM_CANVAS_FADE_IN, 0);
        BatchRequestUserIds(() =>
        {
            // The answer may come after the list is gone.
            if (Destroyed)
                return;
            RefreshMessages();
            _ContentAnim?.Play(Const.ANIM_CANVAS_FADE_IN);
        });
    }

    /// <summary>A hidden list refreshes when it appears.</summary>
    private void OnMessage()
    {
        if (IsActive)
            RefreshMessages();
    }
}

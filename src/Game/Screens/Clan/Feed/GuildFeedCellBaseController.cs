using System.Numerics;
using Brask.ChatClient;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A message of the clan's feed. It is empty until its sender's profile has arrived.</summary>
public abstract class GuildFeedCellBaseController : ScrollViewCell, IChatCell
{
    protected BaseMessage? _feedItem;

    /// <summary>Null until it has arrived, and for a sender who is unknown.</summary>
    protected UserInfo? senderInfo;

    protected string displayPlayerName = "";
    protected string displayMessage = "";

    [Stored] private Image? _ProfileImageFrame = null;
    [Stored] private Image? _ProfileImage = null;

    /// <summary>Shows only the hero's face instead of the whole portrait.</summary>
    [Stored] private bool _RoundedProfileImage = true;
    [Stored] private Label? _Player = null;
    [Stored] private Label? _Message = null;
    [Stored] private Label? _Time = null;

    private Action<IChatCell>? _onClick;

    public virtual BaseMessage? ChatMessage => _feedItem;

    public virtual Vector3 Position => Transform.WorldPosition;

    /// <summary>Whose portrait stands beside the message.</summary>
    protected virtual UserInfo? ShownPlayer => senderInfo;

    protected string SenderName => User.GetDisplayName(senderInfo?.Nickname) ?? "";

    /// <param name="onFound">Gets the players that were found, in the order of their ids.</param>
    public static void RequestUserInfoForIds(List<string> ids, Action<List<UserInfo>> onFound)
    {
        if (ids.Count == 0)
            onFound([]);
        else
            ServiceLocator.Require<UserInfoCacheManager>().Get(ids, new UserInfoCacheManager.GetDictionaryHandler((_, players) =>
                onFound([.. ids.Select(id => players?.GetValueOrDefault(id)).OfType<UserInfo>()])));
    }

    public virtual void Init(BaseMessage chatMessage, ChatType chatType, Action<IChatCell>? onClick)
    {
        _onClick = onClick;
        Init(chatMessage, RequestUserInfoForIds);
    }

    /// <param name="getUserInfo">Finds the profiles of players by their ids.</param>
    public virtual void Init(BaseMessage message, Action<List<string>, Action<List<UserInfo>>> getUserInfo)
    {
        (_feedItem, senderInfo) = (message, null);
        RefreshView();
        getUserInfo(UserIdsToGet(), players =>
        {
            // The list may have given the cell another message since.
            if (Destroyed || _feedItem != message)
                return;
            SetUsersInfo(players);
            UpdateDisplayInfo();
            RefreshView();
        });
    }

    [Handler]
    public void OnClick() => _onClick?.Invoke(this);

    protected virtual void RefreshView()
    {
        bool isKnown = senderInfo != null;
        _Player.SafeSetText(isKnown ? displayPlayerName : "");
        _Message.SafeSetText(isKnown ? displayMessage : "");
        _Time?.GetOrAdd<AgeText>().Show(isKnown ? _feedItem!.Timestamp : null);
        ShowPortrait();
    }

    protected virtual List<string> UserIdsToGet() => _feedItem is { From.Length: > 0 } ? [_feedItem.From] : [];

    protected virtual void SetUsersInfo(List<UserInfo> players) => senderInfo = players.Find(player => player.Id == _feedItem?.From);

    /// <summary>Works out the two texts once the profiles are there.</summary>
    protected virtual void UpdateDisplayInfo() => displayPlayerName = SenderName;

    private void ShowPortrait()
    {
        string suffix = _RoundedProfileImage ? "" : "_card";
        var player = ShownPlayer ?? new();
        _ProfileImageFrame?.Color = PlayerPortrait.GetFrameColor(player);
        _ProfileImage?.Sprite = PlayerPortrait.FindPicture(player, suffix) ?? PlayerPortrait.LoadDefault(suffix);
    }
}

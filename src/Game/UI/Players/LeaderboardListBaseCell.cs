/*
 * Fills a leaderboard row from a Config and opens the player's profile on a click. Init passes the
 * entry to InternalInit, which subclasses can override, and stores it afterwards for OnClick. Rows
 * are refilled with other entries, so each fill also has to undo what the previous one showed,
 * such as a plate or the time. The protected setters let subclasses change single parts.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The row of every leaderboard. A click opens the player's profile.</summary>
public class LeaderboardListBaseCell : ScrollViewCell
{
    public class Config
    {
        /// <summary>Below 1 means unranked.</summary>
        public int Rank;
        public string? MainName;

        /// <summary>The clan's name.</summary>
        public string? SubName;
        public int Score;
        public bool IsUser;
        public string? TimeText;
        /// <summary>
        /// The score is inserted at {0}, so a replacement text needs that placeholder for the
        /// number to appear.
        /// </summary>
        public string ScoreFormat = "{0}";
        public bool ShowScore = true;
        public string? UserId;
    }

    /// <summary>
    /// Ranks from 1 up to this one have their own frame image; the others share the default.
    /// </summary>
    public const int MaxRankCustomIcon = 3;

    protected Config? _config;

    [Stored] private Image? _RankFrameImage = null;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _GuildText = null;
    [Stored] private Label? _TimeText = null;
    [Stored] private Label? _RankText = null;
    [Stored] private Label? _ScoreText = null;
    [Stored] private SceneObject? _UserBg = null;

    /// <summary>Light plates for the first ranks, on which the texts are dark.</summary>
    [Stored] private List<SceneObject> _RankPlates = [];

    public void Init(Config config)
    {
        // Must run before the assignment below, so that an override can compare the new entry with
        // the previous one.
        InternalInit(config);
        _config = config;
    }

    [Handler]
    public virtual void OnClick()
    {
        // A row without a user id, null or empty, ignores the click.
        if (_config?.UserId is { Length: > 0 } userId)
            WindowsManager.Open<PlayerInfoController>(Const.PLAYER_INFO_POPUP_PREFAB, UILayer.POPUP)?.Init(userId, false, false);
    }

    /// <summary>Fills the row from the argument: <see cref="_config"/> still holds the previous entry.</summary>
    protected virtual void InternalInit(Config config)
    {
        SetRankFrame(config.Rank);
        SetPlate(config.Rank, config.IsUser);
        SetMainNameText(User.GetDisplayName(config.MainName) ?? "");
        SetSubNameText(string.IsNullOrEmpty(config.SubName) ? LocalizeText("ID_NO_GUILD") : config.SubName);
        SetRankText(config.Rank < 1 ? "--" : $"{config.Rank}");
        // A hidden score keeps its old text, which does no harm as the next line hides the label.
        if (config.ShowScore)
            SetScoreText(SafeFormat.Format(config.ScoreFormat, config.Score));
        ShowScore(config.ShowScore);
        ShowUserBg(config.IsUser);
        ShowTime(!string.IsNullOrEmpty(config.TimeText));
        SetTimeText(config.TimeText ?? "");
    }

    /// <summary>
    /// Rank 2 gives "icon_quest_rank_2"; rank 4 and the unranked 0 both give
    /// "icon_quest_rank_default".
    /// </summary>
    public static Sprite? LoadRankFrame(int rank) =>
        UIPrefabsManager.LoadSprite(Const.QUESTS_ICONS_DIR + "icon_quest_rank_" + (rank is >= 1 and <= MaxRankCustomIcon ? $"{rank}" : "default"));

    protected void SetRankFrame(int rank) => _RankFrameImage?.Sprite = LoadRankFrame(rank);

    private void SetPlate(int rank, bool isUser)
    {
        // The player's own row never gets a light plate, as it has its own background. The number
        // of plates in the template sets how many ranks have one.
        bool isLight = !isUser && rank >= 1 && rank <= _RankPlates.Count;
        // Ranks start at 1 and plates at 0: rank 2 turns on the plate at index 1. The loop also
        // turns the others off, so a reused row loses its old plate.
        foreach (var (index, plate) in _RankPlates.Index())
            plate.Active = isLight && index == rank - 1;
        // Text colours must change together with the plate: dark ones on a light plate, otherwise
        // the normal ones, with a separate name colour for the player's own row.
        _NameText?.Color = Palette.Get(isLight ? "bark" : isUser ? "heading" : "cream");
        _GuildText?.Color = Palette.Get(isLight ? "wood" : "quiet");
        _TimeText?.Color = Palette.Get(isLight ? "wood" : "quiet");
        _ScoreText?.Color = Palette.Get(isLight ? "bark" : "figure");
    }

    protected void SetMainNameText(string text) => _NameText.SafeSetText(text);

    protected void SetSubNameText(string text) => _GuildText.SafeSetText(text);

    protected void SetRankText(string text) => _RankText.SafeSetText(text);

    protected void SetScoreText(string text) => _ScoreText.SafeSetText(text);

    protected void SetTimeText(string text) => _TimeText.SafeSetText(text);

    protected void ShowScore(bool isShown) => _ScoreText.SafeSetActive(isShown);

    protected void ShowUserBg(bool isShown) => _UserBg.SafeSetActive(isShown);

    protected void ShowTime(bool isShown) => _TimeText.SafeSetActive(isShown);

    /// <summary>
    /// InternalInit doesn't touch this visibility, so a clan name hidden by a subclass stays hidden
    /// for later entries until it is shown again.
    /// </summary>
    protected void ShowSubName(bool isShown) => _GuildText.SafeSetActive(isShown);
}

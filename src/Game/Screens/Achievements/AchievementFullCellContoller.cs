using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An achievement as a row: its progress, its rewards, and the button that claims them or leads to where it is done.</summary>
public sealed class AchievementFullCellContoller : UIComponentBase
{
    public sealed record Config
    {
        /// <summary>The screen that takes the row away when it is claimed. Null on other screens.</summary>
        public AchievementListController? Parent;
        public required Achievement UserAchievement;
        public required AchievementData AchievementInfo;

        /// <summary>When it starts anew: "DAILY", "WEEKLY" or "NEVER".</summary>
        public string? Type;

        public bool IsClaimable => UserAchievement is { Completed: true, Claimed: false };

        /// <summary>Texts of counted achievements name the number that is asked for.</summary>
        public string Localize(string id)
        {
            return AchievementInfo.Category is "COUNTER" or "PROGRESSION" ? Texts.Localize(id, AchievementInfo.Counter) : Texts.Localize(id);
        }
    }

    public const string CLAIM_SOUND = "hub_achievement_claim";
    private const string ANIM_IDLE = "AchievementCellIdle";
    private const string ANIM_TAKEN = "AchievementCellTaken";

    [Stored] private Label _Title = null!;
    [Stored] private Label _Subtitle = null!;
    [Stored] private ProgressWidgetsController? _ProgressBar = null;
    [Stored] private Image? _BarFill = null;
    [Stored] private Sprite? _OpenFill = null;
    [Stored] private Sprite? _DoneFill = null;
    [Stored] private UIItemRewardListView? _Rewards = null;
    [Stored] private ButtonBaseController? _ClaimButton = null;
    [Stored] private ButtonBaseController? _GoButton = null;
    [Stored] private SceneObject? _Highlight = null;
    [Stored] private ClipPlayer? _Animation = null;

    private Config? config;

    private FeatureLink Link => new(config?.AchievementInfo.Link ?? "");

    public void Init(Config config)
    {
        this.config = config;
        _Animation?.Play(ANIM_IDLE);
        CheckLock();
        SetAchievementCell();
    }

    public void CheckLock()
    {
        if (config is { AchievementInfo.Link.Length: > 0 })
            _GoButton?.LooksDisabled = Link.IsLocked;
    }

    public void SetAchievementCell()
    {
        if (config is not { AchievementInfo: var row, UserAchievement: var achievement })
            return;
        _Title.Text = config.Localize(row.Title);
        _Subtitle.Text = config.Localize(row.Description);

        var (progress, target) = row.Category == "COUNTER" ? (achievement.Progress, row.Counter) : (achievement.Completed ? 1 : 0, 1);
        _ProgressBar?.Set(Math.Min(progress, target), target);
        _BarFill?.Sprite = achievement.Completed ? _DoneFill : _OpenFill;

        _Rewards?.Init(row.Rewards);
        ShowClaimButton(config.IsClaimable);
        ShowGoButton(!config.IsClaimable && row.Link.Length > 0);
        _Highlight.SafeSetActive(achievement.Completed);
    }

    public void AnimateProgressBar(float fraction, Action? onComplete, float timeOverride)
    {
        if (_ProgressBar is { IsActive: true })
            _ProgressBar.Animate(fraction, onComplete, timeOverride);
    }

    public void ShowClaimButton(bool isShown) => _ClaimButton.SafeSetActive(isShown);

    public void ShowGoButton(bool isShown) => _GoButton.SafeSetActive(isShown);

    /// <summary>Lets the tutorial find the button. Cells are used again, so the others give the tag back.</summary>
    public void SetClaimButtonTag(string tag) => _ClaimButton?.Object.Tag = tag;

    [Handler]
    public void OnClickClaim()
    {
        // While the taken row folds, its button can still be pressed.
        if (config is not { IsClaimable: true } claimed)
            return;
        CallServer(done => ServiceLocator.Require<IAchievementProvider>().ClaimAchievements([claimed.UserAchievement], done), () =>
        {
            UISounds.Play(CLAIM_SOUND);
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.NOTIFICATIONS_UPDATED);
            Run(_Animation.PlayWithCallback(ANIM_TAKEN)).Then(_ => claimed.Parent.Live()?.ClaimedAchievement(claimed));
        });
    }

    [Handler]
    public void OnClickGo() => Link.Go();

    protected override void OnCreate() => Listen(GameEventsConstants.USER_STATS_UPDATED, CheckLock);
}

/*
 * Tracks a single achievement and shows it, or the time to the daily reset when there is none.
 * BuildConfigList picks it from ListedAchievements and SetWidget draws it; the start, a claim and
 * the three achievement events all lead there. OnNewDay asks the provider for fresh data but does
 * not redraw the widget itself. If that fails, isOutdated makes OnEnable ask again.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Sarvik.UI;

/// <summary>Shows the achievement that the player should do next: of the day, or else for life.</summary>
public sealed class TopbarQuestWidget : UIComponentBase
{
    private const string ANIM_COMPLETED = "QuestCompleteFooterIn";
    private const string ANIM_UNDER_WAY = "QuestCompleteFooterGo";

    [Stored] private SceneObject _QuestContainer = null!;
    [Stored] private SceneObject _NoQuestContainer = null!;
    [Stored] private Label _Title = null!;
    [Stored] private TopBarTimer _RemainingTimer = null!;
    [Stored] private TopBarTimer _ResetTimer = null!;
    [Stored] private ButtonBaseController _GoButton = null!;
    [Stored] private SceneObject _ClaimButton = null!;
    [Stored] private ClipPlayer? _Animation = null;

    /// <summary>
    /// Null until BuildConfigList has run, and afterwards when no daily or lifetime achievement is
    /// listed. Weekly ones are not considered.
    /// </summary>
    private AchievementFullCellContoller.Config? tracked;
    private bool isOutdated;

    private static IAchievementProvider Provider => ServiceLocator.Require<IAchievementProvider>();

    private FeatureLink Link => new(tracked?.AchievementInfo.Link ?? "");

    public void BuildConfigList()
    {
        if (Destroyed)
            return;
        var listed = ListedAchievements.Get();
        // Find takes the first match and claimable rows come first, so a daily achievement ready
        // to be claimed wins over an unfinished one. A lifetime one is taken only when no daily
        // one is left, even if it could be claimed at once.
        tracked = listed.Find(entry => entry.Type == "DAILY") ?? listed.Find(entry => entry.Type == "NEVER");
        SetWidget();
    }

    /// <summary>
    /// Also runs when the player's stats change, so the button's look follows them without choosing
    /// the achievement anew.
    /// </summary>
    public void CheckLock() => _GoButton.LooksDisabled = Link.IsLocked;

    public void CheckState()
    {
        // OnEnable also calls this, possibly before an achievement has been chosen.
        if (tracked != null)
            PlayAnimation(tracked.UserAchievement.Completed ? ANIM_COMPLETED : ANIM_UNDER_WAY);
    }

    public void PlayAnimation(string name, Action? onComplete = null) => Run(_Animation.PlayWithCallback(name, onComplete));

    [Handler]
    public void OnClickClaim()
    {
        if (tracked is not { } claimed)
            return;
        CallServer(done => Provider.ClaimAchievements([claimed.UserAchievement], done), () =>
        {
            UISounds.Play(AchievementFullCellContoller.CLAIM_SOUND);
            // A claimed achievement is no longer listed, so this moves on to the next one.
            BuildConfigList();
        });
    }

    [Handler]
    public void OnClickGo() => Link.Go();

    [Handler]
    public void OnClickQuestButtion() => GoToFeature(Feature.Achievements);

    /// <summary>Also when the day has changed while the player was elsewhere.</summary>
    [Handler]
    public void OnNewDay() => Provider.GetAchievements(error => isOutdated = error != null, silent: true);

    protected override void OnCreate()
    {
        Listen(GameEventsConstants.ON_ACHIEVEMENT_COMPLETED, BuildConfigList);
        Listen(GameEventsConstants.ON_ACHIEVEMENT_CLAIMED, BuildConfigList);
        Listen(GameEventsConstants.ON_ACHIEVEMENTS_UPDATED, BuildConfigList);
        Listen(GameEventsConstants.USER_STATS_UPDATED, CheckLock);
    }

    protected override void OnStart()
    {
        // Shows what is already known without waiting for the reply to the request below.
        BuildConfigList();
        OnNewDay();
    }

    protected override void OnEnable()
    {
        CheckState();
        // Nothing else would ask again before the next day, since the bar keeps this widget.
        if (isOutdated)
            OnNewDay();
    }

    private void SetWidget()
    {
        _QuestContainer.Active = tracked != null;
        _NoQuestContainer.Active = tracked == null;
        if (tracked == null)
        {
            _ResetTimer.ShowNextReset(QuestType.DAILY);
            return;
        }
        CheckLock();
        _Title.Text = tracked.Localize(tracked.AchievementInfo.Title);
        // Completed alone decides between the two buttons, since achievements that are both
        // completed and claimed are left out of the list.
        _GoButton.Object.Active = !tracked.UserAchievement.Completed;
        _ClaimButton.Active = tracked.UserAchievement.Completed;
        _RemainingTimer.Object.Active = tracked.Type == "DAILY";
        if (tracked.Type == "DAILY")
            _RemainingTimer.ShowNextReset(QuestType.DAILY);
        CheckState();
    }
}

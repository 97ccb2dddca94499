using Brask.Client.Model;
using Brask.Events;
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Shows what an upgrade has changed in a hero: a row for each value, one after the other. A tap completes the row that
/// appears and all after it.
/// </summary>
public partial class BaseSummaryController : UIComponentBase, ISkippable
{
    public sealed class Config
    {
        /// <summary>A copy from before the upgrade.</summary>
        public required UserMercenary OldMercenary;
        public required UserMercenary CurrentMercenary;
        public CharacterInfoController? Parent;

        /// <summary>The summary is ready for <see cref="StartAnimations"/>.</summary>
        public Action? Callback;
        public bool DisplayLevelComparison = true;
    }

    public const string LEVEL_FORMAT = "ID_PLAYER_LEVELUP_LEVEL_FORMAT";

    [Stored] protected CharacterInfoWidget? _CharacterInfoWidget = null;

    /// <summary>Seconds for the experience of an upgrade; 0: the bar's usual time.</summary>
    [Stored] protected float _ExperienceBarTimeOverride = 0;
    [Stored] private SceneObject? _ContinueButton = null;

    private CharacterInfoController? _parent;

    public string SkipId => Object.Name;

    /// <summary>In this order.</summary>
    public List<SimUtility.StatType> StatNames { get; } = [SimUtility.StatType.ATK, SimUtility.StatType.DEF, SimUtility.StatType.HP, SimUtility.StatType.MANA];

    protected UserMercenary _oldMercenary { get; private set; } = null!;

    protected UserMercenary _currentMercenary { get; private set; } = null!;

    /// <summary>Set while something moves that can be skipped.</summary>
    protected bool _isPlaying { get; set; }

    /// <summary>The player has seen enough. It stays set.</summary>
    protected bool _skip { get; private set; }

    protected bool IsIdol => _currentMercenary.GetGameData() is { IsIdol: true };

    public void Init(Config? config)
    {
        if (config == null)
            return;

        _oldMercenary = config.OldMercenary;
        _currentMercenary = config.CurrentMercenary;
        _parent = config.Parent;
        SetContinueButtonActive(false);
        if (!IsIdol)
        {
            AddStatRows(config.DisplayLevelComparison);
            AddSkillRows();
        }

        SetCharacterInfoWidget();
        config.Callback?.Invoke();
    }

    /// <param name="sequence">One row after the other; otherwise all at once.</param>
    public virtual void StartAnimations(Action? onComplete, bool sequence) =>
        AnimateWidgetsIn(() => FinishAnimations(onComplete, sequence), sequence);

    public virtual void FinishAnimations(Action? onComplete, bool sequence)
    {
        SetContinueButtonActive(true);
        onComplete?.Invoke();
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.BASE_SUMMARY_ANIM_FINISHED);
    }

    public void SetContinueButtonActive(bool isActive) => _ContinueButton.SafeSetActive(isActive);

    [Handler]
    public void ClickedCloseSummary()
    {
        _parent.Live()?.SetTopBarVisible(true);
        _parent.Live()?.CloseLevelUpSummary();
    }

    [Handler]
    public void DoSkip()
    {
        if (IsPlaying())
            Skip();
    }

    public bool IsPlaying() => _isPlaying || rows.IsPlaying;

    public void Skip()
    {
        _skip = true;
        rows.Skip();
    }

    /// <summary>Shows the hero as it was; the animations lead on from there.</summary>
    protected virtual void SetCharacterInfoWidget()
    {
        _CharacterInfoWidget?.Init(new() { UserMercenary = _oldMercenary, EvoWidgetPrefab = Const.CHARACTER_EVO_ANIM_WIDGET_PREFAB });
        _CharacterInfoWidget?.SetMaxLevelLabelActive(false);
    }

    protected void AnimateWidgetsIn(Action onComplete, bool sequence)
    {
        if (sequence)
        {
            RunThen(AnimateInSequence(), onComplete);
            return;
        }

        rows.AnimateAllIn();
        onComplete();
    }

    /// <summary>The continuation also comes if the steps are cut short, except by the end of the summary.</summary>
    protected void RunThen(IEnumerator<Wait> steps, Action onComplete) => Run(steps).Then(_ =>
    {
        if (!Destroyed)
            onComplete();
    });

    // The first finger counts as the left button.
    protected override void OnFrame()
    {
        if (Input.IsPressed(PointerButton.Left))
            DoSkip();
    }

    private IEnumerator<Wait> AnimateInSequence()
    {
        yield return Wait.For(rows.AnimateIn());
        yield return Wait.For(PresentNewSkill());
    }
}

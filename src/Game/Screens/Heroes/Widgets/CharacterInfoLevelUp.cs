/*
 * Waits a second after Init and then raises the shown experience frame by frame from zero to
 * RewardXp. Each frame, ShowLevel works out level and bar from the previous hero plus the gain so
 * far, while the updated hero supplies the evolution and the might. The count ends early at the
 * highest level, and then calls onComplete. If the hero was there already, or its evolution isn't
 * found, Init shows the maximum text and calls onComplete at once.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Counts up, on a hero's card, the experience that a battle brought.</summary>
public sealed class CharacterInfoLevelUp : UIComponentBase
{
    public sealed class Config
    {
        public required UserMercenary PreviousMercenary;
        public required UserMercenary UpdatedMercenary;
        public int RewardXp;
    }

    private const int COUNT_FRAMES = 60;
    private const string MAX_LEVEL_TEXT = "ID_GLOBAL_MAXLEVELREACHED";

    [Stored] private CharacterInfoWidget _CharacterInfo = null!;
    [Stored] private SceneObject? _LevelUpBanner = null;
    [Stored] private Label? _XpIncreaseText = null;

    public void Init(Config config, Action? onComplete)
    {
        // An earlier count must end first, or two would write to the same labels and bar.
        StopAllSteps();
        if (Gamedata.Evolution.FindByPK(config.UpdatedMercenary.EvoId) is { } evolution && config.PreviousMercenary.Level < evolution.MaxLevel)
        {
            Run(CountUp(evolution, config, onComplete));
            return;
        }

        _XpIncreaseText.SafeSetText(LocalizeText(MAX_LEVEL_TEXT));
        onComplete?.Invoke();
    }

    protected override void OnCreate()
    {
        _LevelUpBanner.SafeSetActive(false);
        _XpIncreaseText.SafeSetText("");
    }

    private IEnumerator<Wait> CountUp(EvolutionData evolution, Config config, Action? onComplete)
    {
        yield return Wait.Seconds(1);
        // Including the last frame makes 61 passes, and only the pass with frame 60 gives the full
        // reward.
        for (int frame = 0; frame <= COUNT_FRAMES; frame++)
        {
            // Multiplied before the integer division: 90 experience gives 1 at frame 1 and 45 at
            // frame 30. Dividing first would give 0 until the last frame.
            int gained = config.RewardXp * frame / COUNT_FRAMES;
            bool isAtMax = ShowLevel(evolution, config, gained);
            if (isAtMax)
                _XpIncreaseText.SafeSetText(LocalizeText(MAX_LEVEL_TEXT));
            else if (config.RewardXp > 0)
                ShowGain($"+{gained}");
            // The wait comes before the break, so the full bar stays for a frame before
            // onComplete.
            yield return Wait.Frame;
            if (isAtMax)
                break;
        }

        onComplete?.Invoke();
    }

    /// <returns>Whether the hero has reached the evolution's highest level.</returns>
    private bool ShowLevel(EvolutionData evolution, Config config, int gained)
    {
        // Starts from the previous hero each time, so gained must be the total so far and not the
        // step since the last frame.
        var (level, xp) = evolution.LevelUp(config.PreviousMercenary.Level, config.PreviousMercenary.Xp + gained);
        // SetLevelText also raises Level, so this runs once for each new level shown, not in every
        // frame.
        if (level > _CharacterInfo.Level)
        {
            _CharacterInfo.SetLevelText(level);
            // The might is the updated hero's from the first rise on, even if more levels follow.
            _CharacterInfo.SetMightText(MightUtility.GetMight(config.UpdatedMercenary, null));
            _LevelUpBanner.SafeSetActive(true);
        }

        _CharacterInfo.SetExperienceBar(EnhancementPreview.GetProgress(evolution, level, xp));
        return level >= evolution.MaxLevel;
    }

    /// <summary>
    /// An unchanged text returns early, so the sound plays only when the number moves. With 20
    /// experience it changes every third frame.
    /// </summary>
    private void ShowGain(string text)
    {
        if (_XpIncreaseText == null || _XpIncreaseText.Text == text)
            return;
        _XpIncreaseText.Text = text;
        UISounds.Play("ui_progress");
    }
}

using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The top bar's choice of a chapter's difficulty.</summary>
public sealed class DifficultyDropdown(ILocalizationProvider texts)
{
    // In the order of the list.
    private static readonly string[] difficulties = ["normal", "hard", "hell"];

    private static ChapterLevelsWrapper Levels => ServiceLocator.Require<IGamedataProvider>().Gamedata!.ChapterLevels;

    /// <summary>Offers the difficulties that the chapter has. Those that the player hasn't opened are locked, and say what opens them.</summary>
    /// <param name="selected">Offered in any case.</param>
    /// <param name="onValueChanged">Receives the difficulty.</param>
    public void Show(TopBarDropDownWidget? widget, CampaignChapterData? chapter, string selected, Action<string> onValueChanged)
    {
        if (widget == null)
            return;
        List<string> offered = [.. difficulties.Where(difficulty => difficulty == selected || FindFirstLevel(chapter, difficulty) != null)];
        var labels = offered.ConvertAll(difficulty => texts.Localize("ID_DIFFICULTY_" + difficulty.ToUpperInvariant()));
        var campaigns = ServiceLocator.Require<CampaignManager>();
        widget.SetUnlocked(
            chapter == null ? [] : [.. labels.Where((_, index) => campaigns.HasUserUnlockedDifficulty(chapter.gameMode, offered[index], chapter.ID))],
            index => GetLockReason(chapter, offered[index]));
        widget.SetOptions(labels, offered, index => onValueChanged(offered[index]));
        widget.SetValue(selected);
    }

    private static ChapterLevelData? FindFirstLevel(CampaignChapterData? chapter, string difficulty) =>
        chapter == null ? null : Levels.GetLevelForChapterAndDifficulty(chapter.ID, difficulty).FirstOrDefault();

    /// <summary>The chapter's own levels come first in the table, before those of another chapter that open it too.</summary>
    private string GetLockReason(CampaignChapterData? chapter, string difficulty) =>
        FindFirstLevel(chapter, difficulty) is { } first && Levels.Items.Find(level => level.NextLevelID.Contains(first.ID)) is { } before
            ? texts.Localize("ID_DIFFICULTY_LOCKED", texts.Localize(before.GetLocalizedName()))
            : "";
}

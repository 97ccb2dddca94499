using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The top bar's choice of a chapter's difficulty.</summary>
public sealed class DifficultyDropdown
{
    // In the order of the list.
    private static readonly string[] difficulties = ["normal", "hard", "hell"];

    private readonly List<string> labels;

    public DifficultyDropdown(ILocalizationProvider texts) =>
        labels = [.. difficulties.Select(difficulty => texts.Localize("ID_DIFFICULTY_" + difficulty.ToUpperInvariant()))];

    /// <summary>Offers all difficulties; those that the player hasn't opened in this chapter are locked.</summary>
    public void Show(TopBarDropDownWidget? widget, Client.Gamedata.CampaignChapterData? chapter, string selected, Action<int> onValueChanged)
    {
        if (widget == null)
            return;
        var campaigns = ServiceLocator.Require<CampaignManager>();
        widget.SetUnlocked(chapter == null ? [] : [.. labels.Where((_, index) =>
            campaigns.HasUserUnlockedDifficulty(chapter.gameMode, difficulties[index], chapter.ID))]);
        widget.SetOptions(labels, [.. difficulties], onValueChanged);
        widget.SetValue(selected);
    }

    public static string Get(int index) => difficulties[index];
}

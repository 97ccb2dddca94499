/*
 * Draws the campaign panel and its level picker anew each frame. The panel shows the chosen level,
 * opens the picker as a sub-screen and starts the battle. The picker filters levels by search text
 * and difficulty and writes the picked id to _campaignLevel. Only the id is kept and the level is
 * looked up on each draw, so an id that the game data lacks counts as no selection.
 */
using Brask.Client.Gamedata;
using Engine;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The campaign panel and its level picker.
public sealed partial class DebugGameSetupMenu
{
    /// <summary>
    /// Means no filter, so it must differ from the lower-case form of each entry in difficulties.
    /// </summary>
    private const string CampaignDifficultyAll = "all";

    /// <summary>
    /// Captions of the filter switches; their lower-case forms are compared with a level's
    /// Difficulty, so "Hard" finds "hard".
    /// </summary>
    private static readonly string[] difficulties = ["Normal", "Hard", "Hell"];

    private string _campaignLevel = "";
    private string _campaignSearch = "";
    private string _selectedCampaignDifficulty = CampaignDifficultyAll;

    // Computing the recommended might is too slow for every frame.
    private (ChapterLevelData? Level, string Text) levelCaption = (null, "");

    private void DrawCampaign()
    {
        using (Row())
            DrawPrioritySwitches(X2, Y16);
        var level = gamedata.ChapterLevels.FindByPK(_campaignLevel);
        if (DrawButton(level == null ? "<Select Campaign Level>" : GetCaption(level), X, Y16, Orange))
            OpenSubScreen(OptionsMode.CAMPAIGN_LEVEL_OPTIONS);
        DrawSandboxSwitch(X, Y12);
        // The null-forgiving operator relies on a disabled button not reporting a click.
        if (DrawStartButton("Start Campaign Level", enabled: level != null))
            StartCampaignLevel(level!);
    }

    private string GetCaption(ChapterLevelData level)
    {
        // Compares references, so the caption is worked out again only when another level object
        // is shown.
        if (!ReferenceEquals(levelCaption.Level, level))
        {
            // The caption shows two figures, such as 900/950: the first without a forced
            // calculation, the second with one.
            int stored = MightUtility.CalculateRecommendedMight(level, forceCalc: false);
            levelCaption = (level, $"{level.ID} (Rec Might: {stored}/{MightUtility.CalculateRecommendedMight(level, forceCalc: true)})");
        }
        return levelCaption.Text;
    }

    private void StartCampaignLevel(ChapterLevelData level)
    {
        // Written when a battle starts, not when a level is picked, so merely browsing the picker
        // leaves the preference alone.
        Prefs.SetText(BenchPrefs.CAMPAIGN_LEVEL, level.ID);
        StartBattle(BenchBattles.Campaign(roster, level));
    }

    private void DrawCampaignLevelSelect()
    {
        using (Row())
        {
            _campaignSearch = DrawField(_campaignSearch, X - X6, Y16);
            if (DrawButton("Clear", X6, Y16, White))
                _campaignSearch = "";
        }
        // Both filters must match. The search is case-sensitive and finds its text anywhere in the
        // id, so "1_2" also finds "11_2".
        var levels = gamedata.ChapterLevels.Items.Where(level => level.ID.Contains(_campaignSearch)
            && (_selectedCampaignDifficulty == CampaignDifficultyAll || level.Difficulty == _selectedCampaignDifficulty));
        DrawPickList(levels, level => level.ID, level => _campaignLevel = level.ID, Y - Y8, White);
        using (Row())
        {
            foreach (string caption in difficulties)
                DrawDifficultyFilter(caption);
            DrawBackButton(X4, Y16);
            // Drops the chosen level and leaves the picker, unlike the Clear button above, which
            // resets only the search text.
            if (DrawButton("Clear", X4, Y16, Red))
            {
                _campaignLevel = "";
                CloseSubScreen();
            }
        }
    }

    /// <summary>
    /// One difficulty at most is active: with "hard" selected, clicking Hell switches to "hell",
    /// and clicking Hard again shows all levels.
    /// </summary>
    private void DrawDifficultyFilter(string caption)
    {
        string difficulty = caption.ToLowerInvariant();
        bool selected = _selectedCampaignDifficulty == difficulty;
        if (DrawSwitch(caption, X6, Y16, selected))
            _selectedCampaignDifficulty = selected ? CampaignDifficultyAll : difficulty;
    }
}

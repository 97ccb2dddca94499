/*
 * Runs the window for one chapter: the top bar holds the title, the rewards button and the
 * difficulty dropdown, and a CampaignLevelsController below shows the levels. Configure must come
 * first, as it stores the config that the rest reads. A choice in the dropdown is written back to
 * that config and the levels are built again from it.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The levels of one chapter at one difficulty.</summary>
public sealed class CampaignLevelsWindowController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        public CampaignChapterData? ChapterData;

        /// <summary>Empty means "normal".</summary>
        public string Difficulty = "";
    }

    private const string FTE_MAP_PREFIX = "fte_map_{0}";

    [Stored] private CampaignLevelsController? _LevelsController = null;

    private Config? _config;
    private DifficultyDropdown? difficulties;

    public WindowConfig? WinConfig => _config;

    public void Configure(WindowConfig? config)
    {
        // A config of another type becomes null, and the window then stays unfilled.
        _config = config as Config;
        if (_config?.ChapterData is not { } chapter)
            return;
        // Written into the config itself, so that the dropdown, the level lookup and the
        // comparison in OnValueChanged all see the same value.
        if (_config.Difficulty.Length == 0)
            _config.Difficulty = MapButtonController.Normal;
        ShowChapterInTopBar();
        SetLevels();
        FtueManager.CheckAndStartSequence(string.Format(null, FTE_MAP_PREFIX, chapter.ID), isPrefix: true);
    }

    /// <summary>The difficulties may have changed with the battles since.</summary>
    public override void OnReturn()
    {
        base.OnReturn();
        ShowChapterInTopBar();
    }

    private void ShowChapterInTopBar()
    {
        if (_config?.ChapterData is not { } chapter || _topBar.Live() is not { } topBar)
            return;
        topBar.SetWidgetText(WidgetType.Title, LocalizeText(chapter.Region));
        topBar.GetWidgetInstance<TopBarGenericButtonWidget>(WidgetType.GenericButton)
            ?.Init(() => _LevelsController?.OnRewardClick(), LocalizeText("ID_CHAPTER_REWARDS"));
        // Created at first use and kept, as this method runs again on each return to the window.
        difficulties ??= new(LocalizationProvider);
        difficulties.Show(topBar.GetWidgetInstance<TopBarDropDownWidget>(WidgetType.Dropdown), chapter, _config.Difficulty, OnValueChanged);
    }

    private void OnValueChanged(string difficulty)
    {
        if (_config == null || difficulty == _config.Difficulty)
            return;
        _config.Difficulty = difficulty;
        SetLevels();
    }

    /// <summary>
    /// Needs a config with a chapter. Configure checks that before calling, and the dropdown
    /// receives OnValueChanged only after the same check.
    /// </summary>
    private void SetLevels() => _LevelsController?.Init(new()
    {
        ChapterData = _config!.ChapterData!,
        ChapterLevels = Gamedata.ChapterLevels.GetLevelForChapterAndDifficulty(_config.ChapterData!.ID, _config.Difficulty),
        Difficulty = _config.Difficulty,
    });
}

/*
 * Routes the menu between its landing view and the sub-screens that replace it. OnFrame calls the
 * action from GetCurrentView in each frame, so a changed _optionsMode shows from the next frame
 * on. OpenSubScreen enters a picker, and DrawBackButton or a pick in DrawPickList leaves it
 * through CloseSubScreen. The lists share one scroll position.
 */
using System.Numerics;
using Engine;
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The pickers and editors that are drawn in place of the main view.
public sealed partial class DebugGameSetupMenu
{
    private enum OptionsMode
    {
        NONE = 0,
        DUNGEON_LEVEL_OPTIONS = 2,
        MERC_OPTIONS = 3,
        DUNGEON_OVERRIDE_LEVEL_OPTIONS = 4,
        TALISMAN_OPTIONS = 5,
        ENCHANTS_OPTIONS = 6,
        SERVER_REPLAY_OPTIONS = 8,
        TALENT_OPTIONS = 9,
        REPLAY_SYNC_OPTIONS = 10,
        COLISEUM_LEVEL_OPTIONS = 11,
        CAMPAIGN_LEVEL_OPTIONS = 12,
        SIEGE_ROOM_OPTIONS = 13,
        SIEGE_ROOM_MERC_OPTIONS = 14,
    }

    private OptionsMode _optionsMode;
    private Vector2 _optionscroll;

    /// <summary>
    /// The dungeon and coliseum pickers are the same list and differ only in the field that the
    /// choice is written to. A mode without an arm falls back to the landing view.
    /// </summary>
    private Action GetCurrentView() => _optionsMode switch
    {
        OptionsMode.DUNGEON_LEVEL_OPTIONS => () => DrawDungeonLevelSelect(id => _dungeonLevel = id),
        OptionsMode.MERC_OPTIONS => DrawUserMercenarySelect,
        OptionsMode.DUNGEON_OVERRIDE_LEVEL_OPTIONS => DrawCombatLevelSelect,
        OptionsMode.TALISMAN_OPTIONS => DrawTalismanSelect,
        OptionsMode.ENCHANTS_OPTIONS => DrawEnchantSelect,
        OptionsMode.SERVER_REPLAY_OPTIONS => DrawServerReplaySelect,
        OptionsMode.TALENT_OPTIONS => DrawTalentInputSelect,
        OptionsMode.REPLAY_SYNC_OPTIONS => DrawReplaySyncSelect,
        OptionsMode.COLISEUM_LEVEL_OPTIONS => () => DrawDungeonLevelSelect(id => _coliseumLevelOverride = id),
        OptionsMode.CAMPAIGN_LEVEL_OPTIONS => DrawCampaignLevelSelect,
        OptionsMode.SIEGE_ROOM_OPTIONS => DrawSiege_EditRoom,
        OptionsMode.SIEGE_ROOM_MERC_OPTIONS => DrawSimMercModelSelect,
        _ => DrawLanding,
    };

    /// <summary>
    /// Resetting the scroll keeps a short list from opening at the offset of a longer one.
    /// </summary>
    private void OpenSubScreen(OptionsMode mode) => (_optionsMode, _optionscroll) = (mode, Vector2.Zero);

    /// <summary>
    /// While a siege room is being edited, closing its mercenary picker leads back to the room. To
    /// leave the room itself, _editRoomInput must be null before this runs.
    /// </summary>
    private void CloseSubScreen() => _optionsMode = _editRoomInput == null ? OptionsMode.NONE : OptionsMode.SIEGE_ROOM_OPTIONS;

    private void DrawBackButton(float width, float height)
    {
        if (DrawButton("Back", width, height, Red))
            CloseSubScreen();
    }

    /// <summary>A scrolling list of buttons. Pressing one picks its item and closes the sub-screen.</summary>
    private void DrawPickList<T>(IEnumerable<T> items, Func<T, string> caption, Action<T> pick, float height, Color color)
    {
        using var scroll = Scroll(ref _optionscroll, X, height);
        foreach (var item in items)
        {
            if (!DrawButton(caption(item), X - X24, Y16, color))
                continue;
            // Picking comes before closing, so a sub-screen opened inside pick would be closed
            // again at once. The loop then goes on and draws the remaining buttons, so pick must
            // not change a list that is being enumerated here.
            pick(item);
            CloseSubScreen();
        }
    }
}

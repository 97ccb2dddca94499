/*
 * Draws the bench's coliseum panel and starts the battle. Each draw call both shows a control and
 * reports whether it was clicked, so the whole panel is redrawn from its fields and changes them
 * on the spot. Enemy rows edit _coliseumMercs in place, and a click on a hero's name goes through
 * EditHero to the hero picker that the roster also uses. Starting stores the enemies, then builds
 * the battle from the player's roster and these enemies.
 */
using static Brask.Sarvik.DevTools.DebugGameSetupHelper;
using static Brask.Sarvik.DevTools.MenuWidgets;

namespace Brask.Sarvik.DevTools;

// The coliseum panel. The enemies start as copies of the roster and wear the talismans of the row they were copied from.
public sealed partial class DebugGameSetupMenu
{
    private TestRoster _coliseumMercs = null!;
    /// <summary>
    /// Empty means that no level was picked: the button then shows its prompt, and the empty text
    /// is handed to BenchBattles.Coliseum as it is.
    /// </summary>
    private string _coliseumLevelOverride = "";
    private bool _coliseumCollapse;

    private void DrawColiseum()
    {
        using (Row())
        {
            DrawTitle("Coliseum Enemies", X - X12, Y24, White);
            _coliseumCollapse = DrawCollapseButton(_coliseumCollapse);
        }
        if (!_coliseumCollapse)
            DrawColiseumEnemies();
        if (DrawButton(_coliseumLevelOverride != "" ? _coliseumLevelOverride : "<Select Coliseum>", X, Y16, Magenta))
            OpenSubScreen(OptionsMode.COLISEUM_LEVEL_OPTIONS);
        if (DrawButton("Start Coliseum", X, Y16, Yellow))
            StartColiseum();
    }

    private void DrawColiseumEnemies()
    {
        using (Row())
        {
            DrawTitle("Mercenaries", X2, Y24, Green);
            DrawTitle("Level", X4, Y24, Yellow);
            DrawTitle("Evo", X4, Y24, Yellow);
        }
        for (int row = 0; row < _coliseumMercs.Heroes.Count; row++)
        {
            using var line = Row();
            var enemy = _coliseumMercs.Heroes[row];
            if (DrawButton(enemy.GID, 3 * X8, Y12, Green))
                EditHero(_coliseumMercs, row, OptionsMode.MERC_OPTIONS);
            // The roster's rows use the same two helpers, so a change to their limits or switches
            // shows up in both panels.
            DrawFormSwitches(_coliseumMercs, row, X8, Y12);
            DrawLevelAndEvolution(enemy, X4, Y12);
        }
    }

    private void StartColiseum()
    {
        // Stored before the battle starts, and only the hero list is written, not the rest of the
        // TestRoster.
        BenchPrefs.SetJson(BenchPrefs.COLISEUM_ENEMIES, _coliseumMercs.Heroes);
        StartBattle(GetColiseumConfig());
    }

    private CombatMode.CombatModeConfig GetColiseumConfig()
    {
        var config = BenchBattles.Coliseum(roster, _coliseumMercs, _coliseumLevelOverride);
        config.SceneName = _sceneName;
        return config;
    }
}

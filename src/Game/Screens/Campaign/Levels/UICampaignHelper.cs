/*
 * Translates a level's data into the input for a battle, with the game mode's text converted to
 * its enum value. No level gives no input.
 */
using Brask.Client.Gamedata;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

public static class UICampaignHelper
{
    public static LevelInput? PrepareForBattle(ChapterLevelData? levelData) => levelData == null ? null : new()
    {
        GameMode = BattleManager.ConvertStringToCombatModeTypes(levelData.GameMode),
        Difficulty = levelData.Difficulty,
        Chapter = levelData.ChapterID,
        Level = levelData.Level,
    };
}

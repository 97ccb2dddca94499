/*
 * Requests one talent cell for each entry of the config through LevelUpCells, which loads it
 * asynchronously, puts it under _Content and then lets it fill itself from its entry.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The castle talents that a level-up unlocks.</summary>
public sealed class UILevelUpCastleUnlocksView : Component
{
    public sealed class Config
    {
        public List<UILevelUpTalentCell.CellElement> Cells = [];
    }

    [Stored] private SceneObject _Content = null!;

    public void Initialize(Config config)
    {
        foreach (var talent in config.Cells)
            LevelUpCells.Add<UILevelUpTalentCell>(Const.SIEGE_LEVEL_UP_POPUP_TALENT_CELL, _Content, cell => cell.Initialize(talent));
    }
}

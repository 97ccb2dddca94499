using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The talent levels and slots that a level-up adds to the castle.</summary>
public sealed class UILevelUpCastleUpgradesView : Component
{
    public enum UpgradeType
    {
        MaxLevelIncrease = 0,
        NewSlot = 1,
        ExtraTalent = 2,
    }

    /// <param name="CellTitle">The text id of the talent's or the room's name.</param>
    public sealed record UpgradeCellData(UpgradeType UpgradeType, string CellTitle, string CellIcon)
    {
        public int PreviousLevel { get; init; }
        public int NewLevel { get; init; }
        public bool IsMercenarySlot { get; init; }
    }

    public sealed class Config
    {
        public List<UpgradeCellData> Upgrades = [];
    }

    [Stored] private SceneObject _Content = null!;

    public void Initialize(Config? config)
    {
        foreach (var upgrade in config?.Upgrades ?? [])
            LevelUpCells.Add<UILevelUpCastleUpgradesCell>(Const.CASTLE_UPGRADE_CELL_PREFAB, _Content, cell => cell.Initialize(upgrade));
    }
}

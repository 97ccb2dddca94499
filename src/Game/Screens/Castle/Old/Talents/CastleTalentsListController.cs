/*
 * Fills a scroll view with talents and acts on the taps in its cells, for which it is both the
 * view's delegate and the cells' listener. Init stores the config that CellCount and SetCell read.
 * A selection only reports the talent's id to the owner, while an upgrade, a purchase and the
 * requirements each open a popup.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The list of talents in the older talent screens: to choose from, or to improve and buy.</summary>
public sealed class CastleTalentsListController : UIComponentBase, IScrollViewDelegate, CastleTalentsListCell.IListener
{
    public sealed class Config
    {
        public List<TalentConfig> TalentList = [];

        /// <summary>Makes it a list to choose from.</summary>
        public Action<string>? OnTalentSelected;
        public Action<string>? OnTalentUpgrade;
        public Func<string, bool>? IsTalentEquipped;
    }

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject? _EmptyObject = null;

    private Config _config = new();

    public void Init(Config config)
    {
        // Stored before the view is marked dirty, so that the cells are drawn from the new list.
        _config = config;
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
        _EmptyObject.SafeSetActive(config.TalentList.Count == 0);
    }

    public int CellCount() => _config.TalentList.Count;

    public string GetCellPath(int index) => Const.CASTLE_MANAGEMENT_SELECT_TALENT_CELL_PREFAB;

    /// <summary>
    /// The cells choose a talent only if the owner gave OnTalentSelected; otherwise their main
    /// button upgrades. A cell of another type is left alone.
    /// </summary>
    public void SetCell(int index, ScrollViewCell cell) => (cell as CastleTalentsListCell)?.Init(new()
    {
        Talent = _config.TalentList[index],
        OnClickListener = this,
        EnableSelect = _config.OnTalentSelected != null,
        IsEquipped = _config.IsTalentEquipped,
    });

    public void OnSelect(CastleTalentsListCell cell, TalentConfig talent) => _config.OnTalentSelected?.Invoke(talent.Id);

    /// <summary>
    /// The owner hears of the upgrade when it has succeeded, not when the popup opens. The config
    /// is read at that moment, so one set by Init in the meantime gets the call.
    /// </summary>
    public void OnUpgrade(CastleTalentsListCell cell, TalentConfig talent) =>
        WindowsManager.Open<CastleTalentUpgradePopupController>(Const.CASTLE_MANAGEMENT_TALENT_UPGRADE_POPUP_PREFAB, UILayer.POPUP)
            ?.Init(talent, () => _config.OnTalentUpgrade?.Invoke(talent.Id));

    /// <summary>
    /// The callback puts the info popup in its selling mode and announces the talent once it is
    /// bought. The null before it hides the replace button.
    /// </summary>
    public void OnUnlock(CastleTalentsListCell cell, TalentConfig talent) =>
        WindowsManager.Open<CastleTalentInfoPopupController>(Const.CASTLE_MANAGEMENT_TALENT_INFO_POPUP_PREFAB, UILayer.POPUP)
            ?.Init(talent, null, () => TalentPlaces.Announce("ID_TALENTS_UNLOCKED", talent.GetGamedata()!), null);

    /// <summary>
    /// Lists what the talent itself asks for, whereas the upgrade popup lists what its next level
    /// asks for. A talent without a row opens nothing.
    /// </summary>
    public void OnRequirements(CastleTalentsListCell cell, TalentConfig talent)
    {
        if (talent.GetGamedata() is not { } row)
            return;
        WindowsManager.Open<CastleRequirementsPopupController>(Const.CASTLE_MANAGEMENT_REQUIREMENTS_POPUP_PREFAB, UILayer.POPUP)
            ?.Init(row.LocName, row.AchievementRequirements);
    }
}

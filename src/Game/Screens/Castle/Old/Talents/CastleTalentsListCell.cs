/*
 * Draws one talent of a list and passes taps on to the listener in its config. EnableSelect
 * decides both what the main button says and whether its tap selects or upgrades. The cell opens
 * no window and changes no talent itself; without a listener a tap does nothing.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talent in the lists of the older talent screens.</summary>
public sealed class CastleTalentsListCell : ScrollViewCell
{
    public interface IListener
    {
        void OnSelect(CastleTalentsListCell cell, TalentConfig talent);

        void OnUpgrade(CastleTalentsListCell cell, TalentConfig talent);

        void OnUnlock(CastleTalentsListCell cell, TalentConfig talent);

        void OnRequirements(CastleTalentsListCell cell, TalentConfig talent);
    }

    public sealed class Config
    {
        public TalentConfig Talent = new();
        public IListener? OnClickListener;

        /// <summary>The list is there to choose a talent from.</summary>
        public bool EnableSelect;
        public Func<string, bool>? IsEquipped;
    }

    [Stored] private CastleTalentInfoWidget? _TalentInfo = null;
    [Stored] private SceneObject? _EquippedLabel = null;
    [Stored] private SceneObject? _MaxLevelNotifier = null;
    [Stored] private Label? _UpgradeAvailableNotifier = null;
    [Stored] private ButtonBaseController _AvailableButton = null!;

    /// <summary>One for each <see cref="TalentConfig.State"/>, in that order.</summary>
    [Stored] private List<SceneObject> _StateObjects = [];

    private Config _config = new();

    public void Init(Config config)
    {
        _config = config;
        var talent = config.Talent;
        _TalentInfo.Live()?.Init(talent);
        SetState(talent.AvailableState);
        // Without a delegate to ask, the talent counts as not equipped.
        bool isEquipped = config.IsEquipped?.Invoke(talent.Id) == true;
        _EquippedLabel.SafeSetActive(isEquipped);
        // Outside a list to choose from, the button offers the upgrade even for an equipped
        // talent. In such a list an equipped talent offers a swap and another one the selection.
        _AvailableButton.SetText(LocalizeText(!config.EnableSelect ? "ID_BUTTON_UPGRADE" : isEquipped ? "ID_SWAP" : "ID_BUTTON_SELECT"));

        // The rest needs the row of the talent; without one the button's state and the notifiers
        // stay as they are.
        if (talent.GetGamedata() is not { } row)
            return;
        bool canUpgrade = TalentUpgrades.CanUpgrade(talent);
        // Where talents are chosen the button stays active whatever the upgrade needs, since its
        // tap selects there.
        _AvailableButton.SetState(canUpgrade || config.EnableSelect ? ButtonState.ACTIVE : ButtonState.DISABLED);
        // The first case that fits wins: an upgrade is possible, the top level is reached, or a
        // level is still required. A missing list of requirements counts as an empty one.
        _UpgradeAvailableNotifier.SafeSetText(canUpgrade ? LocalizeText("ID_UPGRADE_AVAILABLE")
            : row.IsMaxLevel(talent.Level) ? LocalizeText("ID_GLOBAL_MAXLEVELREACHED")
            : LocalizeText("ID_LEVEL_REQUIREMENT", CastleRooms.GetLevelRequirement(row.GetRequirementsForNextLevel(talent.Level) ?? [])));
        _MaxLevelNotifier.SafeSetActive(row.IsMaxLevel(talent.Level));
    }

    public void SetState(TalentConfig.State state)
    {
        // Turns on the object at the state's number and turns off the others: state 1 shows the
        // second object. This also clears what an earlier talent left in the cell.
        foreach (var (index, look) in _StateObjects.Index())
            look.Active = index == (int)state;
    }

    /// <summary>
    /// Follows the same flag as the caption set in Init, so the two have to change together.
    /// </summary>
    [Handler]
    public void OnClickSelect()
    {
        if (_config.EnableSelect)
            _config.OnClickListener?.OnSelect(this, _config.Talent);
        else
            OnClickUpgrade();
    }

    [Handler]
    public void OnClickUpgrade() => _config.OnClickListener?.OnUpgrade(this, _config.Talent);

    [Handler]
    public void OnClickUnlock() => _config.OnClickListener?.OnUnlock(this, _config.Talent);

    [Handler]
    public void OnClickRequirements() => _config.OnClickListener?.OnRequirements(this, _config.Talent);
}

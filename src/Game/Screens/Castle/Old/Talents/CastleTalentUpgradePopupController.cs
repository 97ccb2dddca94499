/*
 * Compares a talent with its next level and buys that level. Init fills one card from the given
 * config and the other from a copy one level higher, then sets the price and the buttons. A tap
 * goes through TalentUpgrades.Buy together with the result of CanUpgrade, and the server call is
 * made from there. After a success the upgrade is announced, the popup closes, and the opener's
 * callback runs last.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talent beside itself at the next level, in the older talent screens.</summary>
public sealed class CastleTalentUpgradePopupController : SarvikWindowController
{
    [Stored] private Label? _HeaderText = null;
    [Stored] private CastleTalentInfoWidget? _CurrentTalentInfo = null;
    [Stored] private CastleTalentInfoWidget? _NextLevelTalentInfo = null;
    [Stored] private ButtonBaseController _UpgradeButton = null!;
    [Stored] private ButtonBaseController _RequirementsButton = null!;
    [Stored] private SceneObject _RequirementsNotifier = null!;

    private TalentConfig _config = new();
    private Action? _onUpgrade;

    private CastleTalentData Talent => _config.GetGamedata()!;

    public void Init(TalentConfig config, Action? onUpgrade)
    {
        (_config, _onUpgrade) = (config, onUpgrade);
        _HeaderText.SafeSetText(LocalizeText("ID_HEADER_TALENT_UPGRADE"));
        _CurrentTalentInfo.Live()?.Init(config);
        // A config of its own, so that the one shared with the opener keeps its level: for a
        // talent at level 3 this card shows level 4.
        _NextLevelTalentInfo.Live()?.Init(new() { Id = config.Id, Level = config.Level + 1, AvailableState = config.AvailableState });
        _UpgradeButton.SetText($"{LocalizeText("ID_BUTTON_UPGRADE")}\n{GameCurrency.GetPriceTextFromCostKeyValueList(Talent.GetCostForNextLevel(config.Level))}");
        _UpgradeButton.SetState(CanUpgrade() ? ButtonState.ACTIVE : ButtonState.DISABLED);
        // A tap tells what is missing.
        _UpgradeButton.Interactable = true;
        // The button and its notifier appear together, just when the upgrade is not possible.
        _RequirementsNotifier.Active = _RequirementsButton.Object.Active = !CanUpgrade();
    }

    /// <summary>
    /// Asked again at each tap and not kept from Init, so that a purchase goes by the answer of
    /// that moment.
    /// </summary>
    public bool CanUpgrade() => TalentUpgrades.CanUpgrade(_config);

    [Handler]
    public void OnClickUpgrade() => TalentUpgrades.Buy(_config, CanUpgrade(), level => CallServer<Castle>(
        done => ServiceLocator.Require<ICastleManager>().LevelUpTalent(Talent.ID, done),
        _ =>
        {
            UISounds.Play("ui_castle_upgrade_talent");
            TalentPlaces.Announce("ID_TALENT_UPGRADED_TEXT", Talent, level);
            // Closes before the callback, which may close the opener in turn: the talent info
            // popup passes its own Close.
            Close();
            _onUpgrade?.Invoke();
        },
        view: LoadingViewType.UI), refusalPosition: _UpgradeButton.Transform.WorldPosition);

    /// <summary>
    /// If the next level has no list of requirements, the popup opens with an empty one.
    /// </summary>
    [Handler]
    public void OnClickRequirements() =>
        WindowsManager.Open<CastleRequirementsPopupController>(Const.CASTLE_MANAGEMENT_REQUIREMENTS_POPUP_PREFAB, UILayer.POPUP)
            ?.Init(Talent.LocName, Talent.GetRequirementsForNextLevel(_config.Level) ?? []);
}

/*
 * Shows one talent and offers what the callbacks given to Init allow. With onUnlock the popup
 * sells the talent for soft currency and hides the upgrade button; without it the upgrade button
 * is there instead. The replace button depends on onReplace alone. A finished upgrade, replacement
 * or purchase closes the popup, for which the upgrade popup gets Close as its callback.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talent of the older castle view: to improve, to replace or to buy.</summary>
public sealed class CastleTalentInfoPopupController : SarvikWindowController
{
    [Stored] private CastleTalentInfoWidget? _TalentInfo = null;
    [Stored] private Label? _HeaderText = null;
    [Stored] private Label _UpgradeNotifier = null!;
    [Stored] private ButtonBaseController _UnlockButton = null!;
    [Stored] private ButtonBaseController _UpgradeButton = null!;
    [Stored] private ButtonBaseController _ReplaceButton = null!;

    private TalentConfig _config = new();
    private Action<string>? _onReplace;
    private Action? _onUnlock;
    private TalentSlotConfig? _slotConfig;

    /// <summary>
    /// Init needs a talent that has a row in the game data, since its level limit and cost are read
    /// from there.
    /// </summary>
    private CastleTalentData Talent => _config.GetGamedata()!;

    /// <param name="onReplace">Gets the talent that is chosen instead. Without it there is no button for that.</param>
    /// <param name="onUnlock">Makes the popup sell the talent, and is called when it is bought.</param>
    public void Init(TalentConfig config, Action<string>? onReplace, Action? onUnlock, TalentSlotConfig? slot)
    {
        _config = config;
        _onReplace = onReplace;
        _onUnlock = onUnlock;
        _slotConfig = slot;
        _HeaderText.SafeSetText(LocalizeText("ID_HEADER_TALENT_INFO"));
        _TalentInfo.Live()?.Init(config);
        bool isAtMaxLevel = Talent.IsMaxLevel(config.Level);
        bool canUpgrade = TalentUpgrades.CanUpgrade(config);
        // One label serves two messages and is hidden when neither applies, as for a talent below
        // its top level that cannot be upgraded yet. At the top level that message wins.
        _UpgradeNotifier.Object.Active = canUpgrade || isAtMaxLevel;
        _UpgradeNotifier.Text = LocalizeText(isAtMaxLevel ? "ID_GLOBAL_MAXLEVELREACHED" : "ID_UPGRADE_AVAILABLE");

        _UnlockButton.Object.Active = onUnlock != null;
        _UnlockButton.SetText($"{LocalizeText("ID_BUTTON_BUY")}\n{GameCurrency.FormatPrice(GameCurrency.Type.Soft, Talent.Cost)}");
        _UpgradeButton.Object.Active = onUnlock == null;
        // Disabled only at the top level. A talent that cannot be upgraded yet keeps an active
        // button, because the upgrade popup behind it leads to the requirements.
        _UpgradeButton.SetState(isAtMaxLevel ? ButtonState.DISABLED : ButtonState.ACTIVE);
        _ReplaceButton.Object.Active = onReplace != null;
    }

    [Handler]
    public void OnClickUpgrade() =>
        WindowsManager.Open<CastleTalentUpgradePopupController>(Const.CASTLE_MANAGEMENT_TALENT_UPGRADE_POPUP_PREFAB, UILayer.POPUP)?.Init(_config, Close);

    /// <summary>
    /// Without a slot, as when the talent list opens this popup, the chooser gets an empty slot
    /// config.
    /// </summary>
    [Handler]
    public void OnClickReplace() =>
        WindowsManager.Open<SelectTalentScreenController>(Const.CASTLE_MANAGEMENT_SELECT_TALENT_SCREEN_PREFAB, UILayer.POPUP)?.Init(_slotConfig ?? new(), talentId =>
        {
            _onReplace?.Invoke(talentId);
            Close();
        });

    [Handler]
    public void OnClickUnlock()
    {
        // Checked before the server is called: a player who cannot pay sees a callout, no request
        // goes out, and the popup stays open.
        if (!GameCurrency.UserCanBuy(GameCurrency.Type.Soft, Talent.Cost))
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_NOT_ENOUGH_CURRENCY"));
            return;
        }
        CallServer<Castle>(
            done => ServiceLocator.Require<ICastleManager>().UnlockTalent(Talent.ID, done),
            _ =>
            {
                // Called only after a successful purchase; a failed one closes the popup without
                // telling the opener.
                _onUnlock?.Invoke();
                Close();
            },
            _ => Close());
    }
}

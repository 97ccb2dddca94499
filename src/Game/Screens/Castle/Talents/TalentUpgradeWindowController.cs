/*
 * Compares a talent with its next level and sells the upgrade. Init fills both info widgets and
 * the price; OnUpgrade leaves the checks to TalentUpgrades.Buy, which calls back with the new
 * level only if nothing is missing. The server call follows, and on success Celebrate opens the
 * animation window and closes this one. State and Talent read through _Config, so they need an
 * Init that got past its first check.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>A talent beside itself at the next level, and what that costs.</summary>
public sealed class TalentUpgradeWindowController : SarvikWindowController
{
    [Stored] private TalentInfoWidget _CurrentTalentInfo = null!;
    [Stored] private TalentInfoWidget _UpgradedTalentInfo = null!;
    [Stored] private Label? _HeaderText = null;
    [Stored] private Label? _ButtonText = null;
    [Stored] private ButtonBaseController _UpgradeButton = null!;

    private TalentWidgetConfig? _Config;
    /// <summary>
    /// Decided by the caller at Init and not worked out again on a click.
    /// </summary>
    private bool _canUpgrade;

    private TalentConfig State => _Config!.TalentData!;

    private CastleTalentData Talent => State.GetGamedata()!;

    /// <param name="canUpgrade">Whether the player has reached what the next level asks for.</param>
    public void Init(TalentWidgetConfig? config, bool canUpgrade)
    {
        if (config?.TalentData?.GetGamedata() == null)
            return;
        (_Config, _canUpgrade) = (config, canUpgrade);
        _HeaderText.SafeSetText(LocalizeText("ID_HEADER_TALENT_UPGRADE"));
        _UpgradeButton.SetText(LocalizeText("ID_BUTTON_UPGRADE"));
        _ButtonText.SafeSetText(GameCurrency.GetPriceTextFromCostKeyValueList(GetCostsForNextLevel()));
        _CurrentTalentInfo.Init(config, isUpgradeScreen: false);
        // A separate config keeps the player's own talent unchanged while the preview shows one
        // level more: at level 3 the right side gets level 4.
        var next = new TalentConfig { Id = State.Id, Level = State.Level + 1, AvailableState = State.AvailableState };
        _UpgradedTalentInfo.Init(
            new() { TalentData = next, AttackConfig = config.AttackConfig, IsDefenseTalent = config.IsDefenseTalent }, isUpgradeScreen: true);
    }

    /// <summary>
    /// The level handed to Celebrate is the one Buy worked out before the call, State.Level + 1;
    /// the castle in the answer is not used here.
    /// </summary>
    [Handler]
    public void OnUpgrade() => TalentUpgrades.Buy(State, _canUpgrade, level => CallServer<Castle>(
        done => ServiceLocator.Require<ICastleManager>().LevelUpTalent(Talent.ID, done), _ => Celebrate(level), view: LoadingViewType.UI));

    /// <summary>Shows the coins first, which the tables name second.</summary>
    private List<GamedataKeyValueStringInteger> GetCostsForNextLevel() =>
        Talent.GetCostForNextLevel(State.Level) is [var first, var second, .. var rest] ? [second, first, .. rest] : Talent.GetCostForNextLevel(State.Level) ?? [];

    private void Celebrate(int level)
    {
        // Kept in a local because the callback below runs after the animation, when this window
        // has already been told to close.
        var talent = Talent;
        string path = talent.IsAttackTalent ? Const.CASTLE_MANAGEMENT_TALENT_ATTACK_UPGRADE_PREFAB : Const.CASTLE_MANAGEMENT_TALENT_DEFENSE_UPGRADE_PREFAB;
        var celebration = WindowsManager.Open<TalentUpgradeAnimationWindowController>(path, UILayer.POPUP);
        // Attack talents name their picture in Icon, the others in TemplateName. The window adds
        // the same icon directory to either.
        celebration?.Init(
            new() { TalentName = talent.LocName, Level = level, ImagePath = talent.IsAttackTalent ? talent.Icon : talent.TemplateName },
            () =>
            {
                TalentPlaces.Announce("ID_TALENT_UPGRADED_TEXT", talent, level);
                // The animation window may be gone by now, so it is closed only if still live.
                celebration.Live()?.Close();
            });
        Close();
    }
}

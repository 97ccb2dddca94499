/*
 * Shows a talisman's next level with its chance and cost, and offers one try or a series. Open
 * creates the window and hands the talisman to Configure, which sets the config, the number of
 * tries and the cost that the click handlers depend on. A click goes to StartUpgrade; after a
 * success the run raises OnTalismanUpgraded, then calls Configure again for the next level or
 * closes the window at the highest one.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Upgrades a talisman by one level. Each try costs coins, whether it works or not.</summary>
public sealed partial class TalismanUpgradeController : SarvikWindowController, IWindowConfigurable
{
    public sealed class Config : WindowConfig
    {
        public Talisman? Talisman;
    }

    /// <summary>Takes the upgraded talisman.</summary>
    public delegate void TalismanUpgraded(Talisman talisman);

    [Stored] private Label _TalismanNameText = null!;
    [Stored] private Transform? _TalismanCardContainer = null;
    [Stored] private Label _LevelText = null!;
    [Stored] private Label _UpgradeCostText = null!;
    [Stored] private Label _MultipleUpgradeCostText = null!;
    [Stored] private ButtonBaseController _UpgradeButton = null!;
    [Stored] private ButtonBaseController _MultipleUpgradeButton = null!;
    [Stored] private SceneObject _MaxLevelButton = null!;
    [Stored] private Label _UpgradeChanceText = null!;

    private Config _config = new();
    private UITalismanCardView? card;
    /// <summary>
    /// Below 1 means not read yet. Configure reads the constant once, with 10 as the default, and
    /// keeps it for later calls.
    /// </summary>
    private int _multipleUpgradeAttempts = -1;
    /// <summary>
    /// The price of one try at the level shown. ShowTexts sets it, and StartUpgrade multiplies it
    /// by the number of tries.
    /// </summary>
    private int _upgradeCost;

    /// <summary>Raised after every successful upgrade. Listeners remove themselves.</summary>
    public static event TalismanUpgraded? OnTalismanUpgraded;

    public WindowConfig WinConfig => _config;

    /// <summary>
    /// Null until Configure has accepted a config.
    /// </summary>
    private Talisman? Talisman => _config.Talisman;

    private int MaxLevel => Gamedata.TalismanLevels.GetMaxLevel();

    public static void Open(Talisman talisman) =>
        WindowsManager.Open<TalismanUpgradeController>(Const.CHARACTER_TALISMAN_UPGRADE_SCREEN_PREFAB, UILayer.POPUP)
            ?.Configure(new Config { Talisman = talisman });

    /// <returns>In whole percent; halves go to the even number.</returns>
    public static int GetChance(Talisman talisman) => (int)Math.Round((TalismanPrices.FindLevel(talisman)?.SuccessChance ?? 0) * 100.0);

    public void Configure(WindowConfig? config)
    {
        // A config of another type or without a talisman leaves the screen as it was.
        if (config is not Config { Talisman: { } talisman } given)
            return;
        // Stored before anything is shown, because ShowButtons and SetComparison take the talisman
        // from here.
        _config = given;
        if (_multipleUpgradeAttempts < 1)
            _multipleUpgradeAttempts = Gamedata.Constants.GetIntConstant(Const.TALISMAN_MULTIPLE_UPGRADE_ATTEMPTS, 10);
        ShowCard(talisman);
        ShowTexts(talisman);
        ShowButtons();
        SetComparison();
    }

    [Handler]
    public void OnUpgradeClicked() => StartUpgrade(1);

    /// <summary>Tries until it works, at most so many times.</summary>
    [Handler]
    public void OnMultipleUpgradeClicked() => StartUpgrade(_multipleUpgradeAttempts);

    private void ShowCard(Talisman talisman)
    {
        // The card is loaded once and filled again on later calls. If loading gave nothing, the
        // next call tries again.
        card ??= UIPrefabsManager.LoadInto<UITalismanCardView>(_TalismanCardContainer, Const.TALISMAN_CARD_PREFAB);
        card?.Init(new() { UserTalisman = talisman, ShowMaxEvoSlots = false, IsInteractible = false }, useDisabled: false);
    }

    private void ShowTexts(Talisman talisman)
    {
        bool isAtMaxLevel = talisman.Level >= MaxLevel;
        _upgradeCost = TalismanPrices.GetUpgradeCost(talisman);
        _TalismanNameText.Text = talisman.GetLocalizedName();
        // Below the highest level the text names the level to be reached: a talisman at 4 shows 5.
        // At the highest level it shows its own.
        _LevelText.Text = isAtMaxLevel
            ? LocalizeText("ID_TALISMAN_LEVEL_PREFIX", talisman.Level)
            : LocalizeText("ID_TALISMAN_LEVEL_UPGRADE_PREFIX", talisman.Level + 1);
        // A SuccessChance of 0.35 shows as 35, and 0.125 as 12, since 12.5 goes to the even
        // number. A level without data counts as 0.
        _UpgradeChanceText.Text = isAtMaxLevel
            ? ""
            : LocalizeText("ID_TALISMAN_UPGRADE_CHANCE_PREFIX", GetChance(talisman));
        _UpgradeButton.SetText(LocalizeText("ID_UPGRADE_1"));
        _MultipleUpgradeButton.SetText(LocalizeText("ID_UPGRADE_10"));
        _UpgradeCostText.Text = TalismanPrices.Format(_upgradeCost);
        // The price of the whole series, the same product that StartUpgrade checks the player's
        // coins against.
        _MultipleUpgradeCostText.Text = TalismanPrices.Format(_upgradeCost * _multipleUpgradeAttempts);
    }

    private void ShowButtons()
    {
        // The comparison is false for a null talisman, so the upgrade buttons are hidden then too.
        // The end of a run also calls this, to bring back the buttons it hid.
        bool canUpgrade = Talisman?.Level < MaxLevel;
        _UpgradeButton.Object.Active = _MultipleUpgradeButton.Object.Active = canUpgrade;
        _MaxLevelButton.Active = !canUpgrade;
    }
}

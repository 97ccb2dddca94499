using Brask.Client.Gamedata;
using Brask.Events;
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Everything about one talent, and all that can be done with it.</summary>
public sealed partial class TalentInformationWindowController : SarvikWindowController
{
    [Stored] private Label? _HeaderText = null;
    [Stored] private TalentInfoWidget _TalentInfo = null!;
    [Stored] private TalentEquippedSlotList _TalentEquippedList = null!;
    [Stored] private SceneObject _AttackGroup = null!;

    private TalentWidgetConfig? _Config;
    private CastleTalentSlotsData? _slotData;
    private Action? _OnEquip;

    private TalentConfig State => _Config!.TalentData!;

    private CastleTalentData Talent => State.GetGamedata()!;

    /// <param name="slot">The slot that a talent is chosen for, or null.</param>
    /// <returns>Null if it can't be opened.</returns>
    public static TalentInformationWindowController? Open(TalentWidgetConfig config, CastleTalentSlotsData? slot, Action? onEquip = null)
    {
        var window = WindowsManager.Open<TalentInformationWindowController>(Const.CASTLE_MANAGEMENT_TALENT_VIEW_WINDOW_PREFAB, UILayer.POPUP);
        window?.Init(config, slot, onEquip);
        return window;
    }

    /// <param name="slot">The slot that a talent is chosen for, or null. For an attack talent only its id counts.</param>
    /// <param name="onEquip">Called when the talent went into the slot or out of it.</param>
    public void Init(TalentWidgetConfig? config, CastleTalentSlotsData? slot, Action? onEquip)
    {
        if (config?.TalentData?.GetGamedata() == null)
            return;
        _Config = config;
        _slotData = slot;
        _OnEquip = onEquip;
        _HeaderText.SafeSetText(LocalizeText(config.IsDefenseTalent ? "ID_TALENT_DEFENSE_INFORMATION_SCREEN_TITLE" : "ID_TALENT_ATTACK_INFORMATION_SCREEN_TITLE"));
        SetUpWindow();
    }

    public void UpdateScreen()
    {
        if (_Config == null)
            return;
        _Config.Update();
        SetUpWindow();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, UpdateScreen);
        Listen(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED, UpdateScreen);
        // Coins for the next level may come while the window is open.
        Listen(GameEventsConstants.USER_STATS_UPDATED, () =>
        {
            if (_Config != null)
                SetUpgradeButtonState();
        });
        // The siege, with what rests, may arrive after the window has opened.
        Listen(GameEventsConstants.ON_SIEGE_UPDATED, UpdateScreen);
        Listen(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED, UpdateScreen);
        // Requests for help and the helpers' answers.
        Listen(GameEventsConstants.ON_GUILD_FEED_UPDATED, UpdateScreen);
    }

    private void SetUpWindow()
    {
        _TalentInfo.Init(_Config, isUpgradeScreen: false);
        _TalentEquippedList.Object.Active = _Config!.IsDefenseTalent;
        _AttackGroup.Active = !_Config.IsDefenseTalent;
        SetUpgradeButtonState();
        SetEquipButtonsStates();
        if (_Config.IsDefenseTalent)
        {
            _TalentEquippedList.Init(State);
            return;
        }
        SetRechargeButtonState();
        SetHelpButtonState();
    }
}

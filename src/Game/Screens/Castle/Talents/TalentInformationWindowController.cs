using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>Everything about one talent, and all that can be done with it.</summary>
public sealed partial class TalentInformationWindowController : SarvikWindowController
{
    [Stored] private TalentInfoWidget _TalentInfo = null!;
    [Stored] private TalentEquippedSlotList _TalentEquippedList = null!;

    private TalentWidgetConfig? _Config;
    private CastleTalentSlotsData? _slotData;
    private Action? _OnEquip;
    private string _headerText = "";

    private TalentConfig State => _Config!.TalentData!;

    private CastleTalentData Talent => State.GetGamedata()!;

    /// <param name="slot">The slot that a talent is chosen for, or null. For an attack talent only its id counts.</param>
    /// <param name="onEquip">Called when the talent went into the slot or out of it.</param>
    public void Init(TalentWidgetConfig? config, CastleTalentSlotsData? slot, Action? onEquip)
    {
        if (config?.TalentData?.GetGamedata() == null)
            return;
        (_Config, _slotData, _OnEquip) = (config, slot, onEquip);
        _headerText = LocalizeText(config.IsDefenseTalent ? "ID_TALENT_DEFENSE_INFORMATION_SCREEN_TITLE" : "ID_TALENT_ATTACK_INFORMATION_SCREEN_TITLE");
        ShowTitle();
        SetUpWindow();
    }

    public void UpdateScreen()
    {
        if (_Config == null)
            return;
        State.UpdateFromCastle(ServiceLocator.Require<ICastleEditManager>().LocalCastle);
        _Config.AttackConfig?.Stats = ServiceLocator.Require<SiegeManager>().FindTalentStat(State.Id);
        SetUpWindow();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTitle();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_CASTLE_UPDATED, UpdateScreen);
        Listen(GameEventsConstants.ON_LOCAL_CASTLE_UPDATED, UpdateScreen);
    }

    private void ShowTitle() => _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Title, _headerText);

    private void SetUpWindow()
    {
        _TalentInfo.Init(_Config, isUpgradeScreen: false);
        _TalentEquippedList.Object.Active = _Config!.IsDefenseTalent;
        if (_Config.IsDefenseTalent)
            _TalentEquippedList.Init(State);
        SetUpgradeButtonState();
        SetEquipButtonsStates();
        SetRechargeButtonState();
        SetHelpButtonState();
    }
}

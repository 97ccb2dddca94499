using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>All talents of the castle: to look at, to buy, or to choose one for a slot.</summary>
public sealed class TalentOverviewWindowController : SarvikWindowController
{
    public sealed class Config
    {
        public TalentOverviewTabController.TabName OpeningTab;

        /// <summary>The slot that a talent is chosen for. For an attack talent only its id counts.</summary>
        public CastleTalentSlotsData? SlotData;

        /// <summary>Only talents of the opening tab can be chosen.</summary>
        public bool Equip;
    }

    [Stored] private SceneObject _NavBar = null!;
    [Stored] private TalentOverviewTabController _talentTabs = null!;

    private readonly List<TalentListWidget.TalentWidgetConfig> _attackCellConfigs = [];
    private readonly List<TalentListWidget.TalentWidgetConfig> _defenseCellConfigs = [];
    private Config _config = new();
    private string _title = "";

    public static void Open(Config config) =>
        WindowsManager.Open<TalentOverviewWindowController>(Const.CASTLE_MANAGEMENT_TALENT_LIST_WINDOW_PREFAB, UILayer.POPUP)?.Init(config);

    public void Init(Config config)
    {
        _config = config;
        _NavBar.Active = !config.Equip;
        _title = LocalizeText(config switch
        {
            { SlotData: null } => "ID_SIEGETALENTS",
            { OpeningTab: TalentOverviewTabController.TabName.Defense } => "ID_EQUIP_DEFENSE_TALENT",
            _ => "ID_EQUIP_ATTACK_TALENT",
        });
        ShowTitle();
        BuildTabs();
        // The charges of attack talents come with the siege. Until it answers they show as full.
        if (ServiceLocator.Require<SiegeManager>() is { Siege: null } sieges)
            sieges.CreateEmptySiege(null);
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTitle();
    }

    private void ShowTitle() => _topBar.Live()?.SetWidgetText(OverlayWidgetConfig.WidgetType.Title, _title);

    private void BuildTabs()
    {
        var castle = ServiceLocator.Require<ICastleEditManager>().LocalCastle;
        foreach (var talent in Gamedata.CastleTalents.Items)
            (talent.IsAttackTalent ? _attackCellConfigs : _defenseCellConfigs).Add(TalentListWidget.TalentWidgetConfig.Create(castle, talent));
        _talentTabs.Init(OnTabChange, _config.OpeningTab);
    }

    private void OnTabChange(TalentOverviewTabController.TabName tab)
    {
        bool isDefense = tab == TalentOverviewTabController.TabName.Defense;
        var talents = TalentSortHelper.BuildTalentSorter(isDefense, _config.SlotData).SortTalents(isDefense ? _defenseCellConfigs : _attackCellConfigs);
        _talentTabs.SetTab(tab, talents, _config.SlotData);
    }
}

/*
 * Sorts all talents by tab and shows those of the current one. OnStart gets the castle provider,
 * listens for its updates and fills the list. A castle update rebuilds the lookup and the badges
 * in RefreshList, while a change of tab only reads the lookup. Both end in SetCurrentTab, which
 * puts the talents into the one list config that this screen reuses.
 */
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>All talents of the older castle view, on a tab for each kind.</summary>
public sealed class CastleTalentsCollectionScreenController : SarvikWindowController, IButtonBaseToggleGroupDelegate
{
    /// <summary>The values are the indices of the buttons. A talent's slot type is one higher.</summary>
    public enum TabName
    {
        Defense = 0,
        Perk = 1,
        LeaderBonus = 2,
    }

    /// <summary>
    /// Has to keep the order of TabName, because RefreshList takes an entry's index as its tab.
    /// </summary>
    private static readonly (NotificationType Type, string Id)[] badges =
    [
        (NotificationType.CASTLE_TALENTS_DEF, "def"), (NotificationType.CASTLE_TALENTS_PAS, "pas"), (NotificationType.CASTLE_TALENTS_LED, "led"),
    ];

    [Stored] private ButtonBaseToggleGroup _NavBar = null!;
    [Stored] private CastleTalentsListController? _TalentsList = null;
    [Stored] private ClipPlayer? _CanvasAnim = null;

    private readonly CastleTalentsListController.Config _listConfig = new();
    /// <summary>
    /// Starts as an empty lookup and not as null. A lookup gives an empty sequence for a key it
    /// does not have, so a tab without talents needs no check.
    /// </summary>
    private ILookup<TabName, TalentConfig> _talentsByTab = Enumerable.Empty<TalentConfig>().ToLookup(_ => TabName.Defense);
    private TabName _currentTab;
    private ICastleConfigProvider castle = null!;

    public void OnCastleUpdated() => RefreshList();

    public void RefreshList()
    {
        // A talent that the castle does not hold is listed at level 1. Slot 1 becomes 0, the
        // Defense tab, and slot 3 becomes 2, LeaderBonus.
        _talentsByTab = Gamedata.CastleTalents.Items
            .Select(talent => castle.Castle.TalentsById.GetValueOrDefault(talent.ID) ?? new(talent.ID, 1))
            .ToLookup(talent => (TabName)(talent.GetGamedata()!.Slot - 1));
        foreach (var (tab, (type, id)) in badges.Index())
        {
            // Removed first and stored again only while the tab has a talent to buy, so badges do
            // not pile up and one goes away with its last such talent.
            NotificationsManager.Instance.RemoveAllNotifications(type);
            if (_talentsByTab[(TabName)tab].Any(talent => talent.AvailableState == TalentConfig.State.Buy))
                NotificationsManager.Instance.StoreNewNotification(type, id, null);
        }
        SetCurrentTab(fade: false);
    }

    public void SetCurrentTab(bool fade)
    {
        _listConfig.TalentList = [.. _talentsByTab[_currentTab]];
        _TalentsList.Live()?.Init(_listConfig);
        if (fade && _CanvasAnim.Live() is { } anim)
            Run(anim.PlayWithCallback());
    }

    public bool ValidateSelection(int index, ButtonBaseController button) => index is >= (int)TabName.Defense and <= (int)TabName.LeaderBonus;

    public void OnButtonSelected(int index, ButtonBaseController button)
    {
        _currentTab = (TabName)index;
        SetCurrentTab(fade: true);
    }

    protected override void OnStart()
    {
        base.OnStart();
        castle = ServiceLocator.Require<ICastleConfigProvider>();
        castle.OnCastleConfigUpdated += OnCastleUpdated;
        // Reads the castle at each call, so the check follows an update without a new list config.
        _listConfig.IsTalentEquipped = id => castle.Castle.IsTalentEquipped(id);
        _NavBar.Init(this, (int)_currentTab);
        RefreshList();
    }

    protected override void OnDestroy()
    {
        // The provider is still null if OnStart has not run. Otherwise it would go on calling this
        // screen after its end.
        castle?.OnCastleConfigUpdated -= OnCastleUpdated;
        base.OnDestroy();
    }
}

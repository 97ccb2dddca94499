/*
 * Fills a container with three attack talent cells and opens the matching window when one is
 * clicked. Initialize switches the widget on; after that RefreshWidget rebuilds the cells from the
 * player's castle, also on the two game events that OnStart listens to. A rebuild first trims the
 * equipped talents held by SiegeManager, then clears the container and adds a cell for each slot.
 * A click on a free slot leads to the choice of a talent, a click on a filled one to that talent's
 * menu.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using TalentWidgetConfig = Brask.Sarvik.UI.TalentListWidget.TalentWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The attack talents that go along to the next siege, in their three slots.</summary>
public sealed partial class UISiegeAttackSkillsController : UIComponentBase
{
    public const int NUMBER_OF_ATTACK_TALENTS = 3;

    [Stored] private Transform? SkillContainer = null;
    /// <summary>
    /// Handed to each cell as it is built, so a change takes effect with the next rebuild.
    /// </summary>
    [Stored] private bool _Interactable = true;

    private bool isInitialized;

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <summary>Opens the choice of a talent for the slot.</summary>
    public static void ChooseTalent(int slot) => OpenTalents(new CastleTalentSlotsData { ID = slot });

    /// <summary>Builds the slots; from then on they follow the game events.</summary>
    public void Initialize()
    {
        isInitialized = true;
        RefreshWidget();
    }

    public void RefreshWidget()
    {
        // An event can arrive before Initialize; nothing is built until then.
        if (isInitialized)
            InitializeSkills(ServiceLocator.Require<ICastleManager>().Castle);
    }

    public void InitializeSkills(Castle castle)
    {
        if (SkillContainer.Live() is not { } container)
            return;
        // Has to run before the cells are made, because FindTalent reads the same EquippedTalents.
        // The other way round, the cells would show talents that are removed right after.
        DropSurplusTalents();
        UIUtility.ClearChildren(container);
        for (int slot = 0; slot < NUMBER_OF_ATTACK_TALENTS; slot++)
            AddCell(container, slot, FindTalent(castle, slot));
    }

    [Handler]
    public void ClickedViewAttackTalents() => OpenTalents(null);

    protected override void OnStart()
    {
        base.OnStart();
        Listen(GameEventsConstants.ON_ATTACK_TALENTS_UPDATED, RefreshWidget);
        Listen(GameEventsConstants.ON_TALENT_UPGRADED, RefreshWidget);
    }

    private static void OpenTalents(CastleTalentSlotsData? slot) =>
        TalentOverviewWindowController.Open(new() { OpeningTab = TalentOverviewTabController.TabName.Attack, SlotData = slot, Equip = true });

    /// <summary>
    /// Taking the slot as a parameter gives each click handler its own number. A handler made
    /// inside the for loop would share the loop variable and see 3 after the last round.
    /// </summary>
    private void AddCell(Transform container, int slot, TalentWidgetConfig? talent)
    {
        if (UIPrefabsManager.Load<AttackTalentCellController>(Const.SIEGE_ATTACK_TALENT_LIST_CELL_PREFAB) is not { } cell)
            return;
        cell.Object.SetParent(container.Object);
        cell.Init(talent ?? new(), () =>
        {
            if (talent == null)
                ChooseTalent(slot);
            else
                AttackTalentMenu.Open(cell, talent, slot);
        }, _Interactable);
    }

    /// <returns>Null for an empty slot.</returns>
    private TalentWidgetConfig? FindTalent(Castle castle, int slot) =>
        Sieges.EquippedTalents.TryGetValue(slot, out string? id) && castle.Talents.Unlocked.ContainsKey(id) && Gamedata.CastleTalents.FindByPK(id) is { } talent
            ? TalentWidgetConfig.Create(castle, talent)
            : null;

    /// <summary>A talent stays in as many slots as it has charges, and in one when it has none.</summary>
    private void DropSurplusTalents()
    {
        var counts = new Dictionary<string, int>();
        // Goes by slot number and not over the collection, so that Remove can't disturb the loop.
        for (int slot = 0; slot < NUMBER_OF_ATTACK_TALENTS; slot++)
        {
            if (!Sieges.EquippedTalents.TryGetValue(slot, out string? id))
                continue;
            // Lower slots win. With 2 charges and one talent in slots 0, 1 and 2, the count before
            // each check is 0, 1 and 2, so the first two stay and slot 2 is emptied. With 0
            // charges only slot 0 stays, through count == 0.
            int count = counts.GetValueOrDefault(id);
            if (count == 0 || count < Sieges.GetCharges(id))
                counts[id] = count + 1;
            else
                Sieges.EquippedTalents.Remove(slot);
        }
    }
}

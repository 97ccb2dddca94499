/*
 * Lists the talents that the chosen slot can take and hands the picked id to the caller. OnCreate
 * fetches the castle provider and subscribes to its updates, which has to happen before Init,
 * because Init builds the list from that provider. Each castle update builds the list again for
 * the same slot. A pick closes the screen first and then runs the callback, if there is one.
 */
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The talents that fit a slot of the older castle view.</summary>
public sealed class SelectTalentScreenController : SarvikWindowController
{
    [Stored] private CastleTalentsListController _TalentsList = null!;

    private readonly CastleTalentsListController.Config _listConfig = new();
    private TalentSlotConfig _selectedSlot = new();
    private Action<string>? _onTalentSelected;
    private ICastleConfigProvider castle = null!;

    /// <param name="onTalentSelected">Gets the talent's id.</param>
    public void Init(TalentSlotConfig slot, Action<string>? onTalentSelected)
    {
        (_selectedSlot, _onTalentSelected) = (slot, onTalentSelected);
        _listConfig.OnTalentSelected = OnTalentSelected;
        // Asks the provider at each call, so the answer follows later changes of the castle.
        _listConfig.IsTalentEquipped = id => castle.Castle.IsTalentEquipped(id);
        SetList();
    }

    /// <summary>The castle's own talents come first, then those for sale and the locked ones.</summary>
    public void SetList()
    {
        var owned = castle.Castle.TalentsById;
        // A slot without game data gives null here, which is not true, so the list stays empty.
        var fitting = Gamedata.CastleTalents.Items.Where(talent => _selectedSlot.GetGamedata()?.CanEquipTalent(talent) == true);
        // Leaves out the owned talent that already sits in this slot. Talents not owned get a
        // temporary config. The sort is stable, so table order holds within each group: locked A,
        // owned B and buyable C come out as B, C, A.
        _listConfig.TalentList =
        [
            .. fitting
                .Where(talent => _selectedSlot.State != TalentSlotConfig.SlotState.Equipped || _selectedSlot.EquippedTalentId != talent.ID || !owned.ContainsKey(talent.ID))
                .Select(talent => owned.GetValueOrDefault(talent.ID) ?? new(talent.ID, 1))
                .OrderBy(talent => owned.ContainsKey(talent.Id) ? 0 : talent.AvailableState == TalentConfig.State.Buy ? 1 : 2),
        ];
        _TalentsList.Init(_listConfig);
    }

    public void OnCastleUpdated() => SetList();

    protected override void OnCreate()
    {
        base.OnCreate();
        castle = ServiceLocator.Require<ICastleConfigProvider>();
        castle.OnCastleConfigUpdated += OnCastleUpdated;
    }

    protected override void OnDestroy()
    {
        // Uses the provider kept since OnCreate, so the handler leaves the same object it was
        // added to, even if another provider is registered by now.
        castle.OnCastleConfigUpdated -= OnCastleUpdated;
        base.OnDestroy();
    }

    private void OnTalentSelected(string talentId)
    {
        Close();
        if (_onTalentSelected == null)
            return;
        UISounds.Play("ui_castle_upgrade_talent");
        _onTalentSelected(talentId);
    }
}

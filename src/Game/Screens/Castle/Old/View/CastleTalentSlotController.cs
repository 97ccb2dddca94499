/*
 * Shows one talent slot: the object for its state, its price, and the icon and level of its
 * talent. Init sets everything but the talent, which the owner passes to SetTalent afterwards, as
 * CastleSlotsController does in Fill. A tap goes to the listener together with the slot config
 * from the latest Init.
 */
using Brask.Client.Gamedata;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A talent slot in the view of a castle.</summary>
public sealed class CastleTalentSlotController : UIComponentBase
{
    public sealed class Config
    {
        public CastleViewMode.ViewMode ViewMode;
        public TalentSlotConfig TalentSlot = new();
        public ICastleTalentSlotControllerListener? Listener;
    }

    [Stored] private Transform? _EquippedContainer = null;

    /// <summary>One for each <see cref="TalentSlotConfig.SlotState"/>, in that order.</summary>
    [Stored] private List<SceneObject> _StateObjects = [];
    [Stored] private Label? _TalentLevel = null;

    private Config _config = new();
    /// <summary>
    /// Made at the first SetTalent and reused for each later talent.
    /// </summary>
    private CastleTalentIcon? icon;

    public ICastleTalentSlotControllerListener? listener => _config.Listener;

    /// <summary>The slots of an opponent's castle can't be tapped.</summary>
    public void Init(Config config)
    {
        _config = config;
        Get<Button>()?.Interactable = config.ViewMode != CastleViewMode.ViewMode.Siege;
        SetState(config.TalentSlot.State);
        if (config.TalentSlot.GetGamedata() is { } slot)
            SetCost(slot);
    }

    /// <param name="talent">Null for a slot without one.</param>
    public void SetTalent(TalentConfig? talent)
    {
        (icon ??= new(_EquippedContainer)).Show(talent);
        // The empty text wipes the level of a talent that was shown here before.
        _TalentLevel.SafeSetText(talent == null ? "" : $"{talent.Level}");
    }

    public void SetState(TalentSlotConfig.SlotState state)
    {
        // The state's number is the index of the one object that stays on, so the list must follow
        // the order of the enum.
        foreach (var (index, look) in _StateObjects.Index())
            look.Active = index == (int)state;
    }

    /// <summary>
    /// Writes the price into the object for Buy whatever the present state is. That object is off
    /// in other states, so the search has to include inactive children.
    /// </summary>
    public void SetCost(CastleTalentSlotsData slot) => _StateObjects.ElementAtOrDefault((int)TalentSlotConfig.SlotState.Buy)
        ?.GetInChildren<Label>(inactive: true).SafeSetText(GameCurrency.FormatPrice(GameCurrency.Type.Soft, slot.Cost));

    [Handler]
    public void OnClick() => listener?.OnSlotClicked(this, _config.TalentSlot);
}

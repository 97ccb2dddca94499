/*
 * Shows one place for a talent in one of three looks: taken, locked until a player level, or
 * empty. Init takes the look from the Config, fills the labels and keeps the slot for a later
 * click. The unequip click then asks the local castle which talent stands in that slot and hands
 * both to TalentPlaces.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One place that a talent has or may have in the castle.</summary>
public sealed class TalentEquippedSlotCell : ScrollViewCell
{
    public sealed class Config
    {
        /// <summary>The slot that the talent stands in, or null.</summary>
        public CastleTalentSlotsData? SlotData;

        /// <summary>The player level that opens the place; 0 when it is open.</summary>
        public int RequiredLevel;
    }

    [Stored] private SceneObject _EquippedGroup = null!;
    [Stored] private SceneObject _LockedGroup = null!;
    [Stored] private SceneObject _EmptyGroup = null!;
    [Stored] private Image? _Image = null;
    [Stored] private Label? _NameText = null;
    [Stored] private Label? _PlacementText = null;
    [Stored] private Label? _LockedText = null;

    private CastleTalentSlotsData? _slotData;

    public void Init(Config config)
    {
        _slotData = config.SlotData;
        // The slot decides first and the level only splits the rest, so exactly one group is
        // active: no slot with level 12 is locked, no slot with 0 is empty.
        _EquippedGroup.Active = _slotData != null;
        _LockedGroup.Active = _slotData == null && config.RequiredLevel > 0;
        _EmptyGroup.Active = _slotData == null && config.RequiredLevel < 1;
        _LockedText.SafeSetText(LocalizeText("ID_TALENT_DEFENSE_UNLOCK_AT", config.RequiredLevel));
        if (_slotData == null)
            return;
        if (Gamedata.CastleSections.FindByPK(_slotData.Section) is { } room)
        {
            _Image.Live()?.Sprite = CastleRooms.LoadIcon(room);
            _NameText.SafeSetText(LocalizeText(room.LocName));
        }
        _PlacementText.SafeSetText(LocalizeText("ID_CASTLE_TALENT_EQUIPPED_SLOT_FORMAT", _slotData.Order));
    }

    [Handler]
    public void ClickedUnequip()
    {
        if (_slotData == null)
            return;
        // The cell remembers the slot but not the talent, so the talent is looked up at the click.
        var equipped = ServiceLocator.Require<ICastleEditManager>().LocalCastle.Talents.Equipped;
        if (Gamedata.CastleTalents.FindByPK(equipped.GetValueOrDefault(_slotData.ID)) is { } talent)
            TalentPlaces.Unequip(talent, _slotData.ID);
    }
}

using Brask.Client.Gamedata;

namespace Brask.Sarvik.UI;

/// <summary>Chooses the rules by which the talent overview lists its talents.</summary>
public static class TalentSortHelper
{
    private static readonly TalentSorter _talentSorter = new();

    /// <param name="slot">The slot that a talent is chosen for, or null to list all by their state.</param>
    public static TalentSorter BuildTalentSorter(bool isDefense, CastleTalentSlotsData? slot)
    {
        _talentSorter.ResetActions();
        if (slot != null)
        {
            _talentSorter.SetSlotData(slot);
            if (isDefense)
            {
                _talentSorter
                    .WithFilterByTalentSlotTypeLocation()
                    .WithFilterOutByRoomLocation()
                    .WithFilterEquippedInThisSlotDefense()
                    .WithFilterEquippedInThisRoom()
                    .WithFilterEquippedDefense();
            }
            else
                _talentSorter.WithFilterOutEspionage().WithFilterEquippedInThisSlotAttack().WithFilterEquippedAttack();
        }
        return _talentSorter.WithFilterByState();
    }
}

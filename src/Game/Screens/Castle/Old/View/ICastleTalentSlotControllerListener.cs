namespace Brask.Sarvik.UI;

/// <summary>Notified when the player taps a talent slot of the castle.</summary>
public interface ICastleTalentSlotControllerListener
{
    void OnSlotClicked(CastleTalentSlotController slot, TalentSlotConfig config);
}

using Brask.Client.Model;

namespace Brask.Sarvik.UI;

/// <summary>Notified when the player taps a defender's place in the castle view.</summary>
public interface ICastleMercenarySlotControllerListener
{
    /// <param name="mercenary">Null for a free place.</param>
    void OnSlotClicked(CastleMercenarySlotController controller, int slot, UserMercenary? mercenary);
}

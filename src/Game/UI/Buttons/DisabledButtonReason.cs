using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells why its button is disabled, when the player presses it all the same.</summary>
public sealed class DisabledButtonReason : UIComponentBase, IPointerClick
{
    [Translated] public string Reason = "";

    public void OnPointerClick(PointerEvent e)
    {
        if (Reason != "" && Get<Button>() is { Interactable: false })
            GlobalCalloutsController.ShowCallout(LocalizeText(Reason));
    }
}

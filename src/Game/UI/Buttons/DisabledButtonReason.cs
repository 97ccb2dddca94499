using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Tells why its button is disabled, when the player presses it all the same.</summary>
public sealed class DisabledButtonReason : UIComponentBase, IPointerDown, IPointerClick
{
    [Translated] public string Reason = "";

    /// <summary>The press itself may disable the button.</summary>
    private bool wasDisabled;

    public void OnPointerDown(PointerEvent e) => wasDisabled = Get<Button>() is { Interactable: false };

    public void OnPointerClick(PointerEvent e)
    {
        if (Reason != "" && wasDisabled)
            GlobalCalloutsController.ShowCallout(LocalizeText(Reason));
    }
}

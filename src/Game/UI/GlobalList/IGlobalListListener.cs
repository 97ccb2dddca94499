namespace Brask.Sarvik.UI;

/// <summary>Notified of what the player selects.</summary>
public interface IGlobalListListener
{
    /// <param name="selectedIds">In the order in which they were selected.</param>
    void OnSelectionChange(List<string> selectedIds);

    /// <summary>Called when the list is empty.</summary>
    void NocardTrigger();
}

namespace Brask.Sarvik.UI;

/// <summary>Hears what the player selects.</summary>
public interface IGlobalListListener
{
    /// <param name="selectedIds">In the order in which they were selected.</param>
    void OnSelectionChange(List<string> selectedIds);

    /// <summary>There is nothing to select from.</summary>
    void NocardTrigger();
}

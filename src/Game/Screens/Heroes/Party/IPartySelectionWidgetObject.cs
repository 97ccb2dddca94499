namespace Brask.Sarvik.UI;

/// <summary>A widget that the party window shows for its opener, such as the enemies of a level.</summary>
public interface IPartySelectionWidgetObject
{
    void InitPartyManagementWidgetObject(object? config, Action loadCompleted);

    void RefreshWidget();
}

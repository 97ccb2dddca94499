/*
 * Passes the localized text of its id to GlobalCalloutsController, with the chosen prefab and a
 * preset position that is worked out at each press from the current view size; an empty id shows
 * nothing.
 */
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Explains something when its button is pressed.</summary>
public sealed class CalloutButtonController : UIComponentBase
{
    /// <summary>A text id.</summary>
    [Stored] private string _CalloutId = "";
    [Stored] private GlobalCalloutsController.PresetPosition _Position = GlobalCalloutsController.PresetPosition.TOP;
    [Stored] private string _CalloutPrefab = GlobalCalloutsController.GLOBAL_CALLOUT_PREFAB;

    [Handler]
    public void ShowCallout()
    {
        if (_CalloutId.Length > 0)
            GlobalCalloutsController.ShowCallout(
                LocalizeText(_CalloutId), GlobalCalloutsController.GetPresetPosition(_Position), _CalloutPrefab);
    }
}

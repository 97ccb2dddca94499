using Engine;

namespace Brask.Sarvik.DevTools;

/// <summary>Lets a visitor start either the demo, from the tutorial on and without earlier settings, or the milestone without the tutorial.</summary>
public sealed class DemoModeSelector : Component
{
    [Stored] private SceneObject _Buttons = null!;
    private Action? _onSelect;

    public void WaitForSelection(Action? onSelect)
    {
        _onSelect = onSelect;
        _Buttons.Active = true;
    }

    [Handler]
    public void OnClickDemo()
    {
        VimoBootParams.FTEEnabled = true;
        DeleteData();
        Complete();
    }

    [Handler]
    public void OnClickMilestone()
    {
        VimoBootParams.FTEEnabled = false;
        Complete();
    }

    public static void DeleteData() => SelectorMenu.DeleteData();

    protected override void OnCreate() => _Buttons.Active = false;

    private void Complete()
    {
        _Buttons.Active = false;
        var selected = _onSelect;
        _onSelect = null;
        selected?.Invoke();
    }
}

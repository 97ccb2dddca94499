using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A group of check boxes of which several can be ticked.</summary>
public sealed class MultipleCheckboxController : Component
{
    [Stored] private List<CheckboxSelectionWidget> _CheckBoxWidgets = [];

    public List<string> GetSelectedOptions() => [.. _CheckBoxWidgets.Where(box => box.IsSelected).Select(box => box.GetSelected())];
}

/*
 * Marks its button as selected when the room's affinity has its name, and hands that name to the
 * callback on a tap. The tap itself changes no mark; that takes another SetState.
 */
using Brask.Simulation;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The button of one affinity.</summary>
public sealed class CastleOverviewRoomAffinityWidget : Component
{
    public SimMercenaryData.AffinityTypes Affinity;

    [Stored] private ButtonBaseController Button = null!;
    [Stored] private SceneObject SelectedMark = null!;

    private Action<string>? onClickCallback;

    /// <summary>
    /// Lower case is the form in which names are compared here and reported.
    /// </summary>
    private string AffinityName => Affinity.ToString().ToLowerInvariant();

    /// <param name="onClick">Gets the affinity's name in lower case.</param>
    public void Init(Action<string> onClick) => onClickCallback = onClick;

    public void SetState(string? selectedAffinity)
    {
        // The comparison is exact, and null matches no name, so a room without an affinity leaves
        // the button active but unmarked.
        bool isSelected = selectedAffinity == AffinityName;
        Button.SetState(isSelected ? ButtonState.SELECTED : ButtonState.ACTIVE);
        SelectedMark.Active = isSelected;
    }

    [Handler]
    public void OnClick() => onClickCallback?.Invoke(AffinityName);
}

namespace Brask.Sarvik.UI;

/// <summary>Decides which button of a group may be selected.</summary>
public interface IButtonBaseToggleGroupDelegate
{
    bool ValidateSelection(int index, ButtonBaseController button);

    /// <summary>Called for every click, even on the selected button or a refused one.</summary>
    void OnButtonSelected(int index, ButtonBaseController button);
}
